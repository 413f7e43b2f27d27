/*
 * Lists the customers whom the shop is to call, reads one of these tasks with its orders, and puts
 * the next call off. The list and the delay options go through `read`, which fills up an empty
 * answer; the detail asks the gateway itself and can be null. Its orders are reshaped here, so
 * that pages get the same `ReservableOrderGroup` as elsewhere.
 */
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { ProcessRecord, ReservableOrder, ReservableOrderGroup } from '../api'
import { channel, read, RESERVE, send } from '../gateway'

/** A customer whom the shop is to call. */
export interface WaitReserveTask {
  taskId: Id
  carPlate?: string
  userName?: string
  phone?: string
  carType?: string
}

export interface WaitReserveDetail {
  userId?: Id
  userName?: string
  phone?: string
  waitingReservedOrder: ReservableOrderGroup
  historyProcessList: ProcessRecord[]
}

/** An answer of a customer who doesn't come for now. */
export interface DelayOption {
  text: string
  /** Days until the next call. */
  value: number
  enable?: boolean
  defaultChoosed?: boolean
}

export type InviteQuery = PageQuery & { waitReserveStatus: string; mobile?: string }

/** `optionList` are the states that the list can be narrowed to. */
export async function queryInviteWaitList(params: InviteQuery) {
  // The answer's `datas` goes on as `list`; the total and the options pass through beside it.
  const { datas: list, ...rest } = await read<{
    datas: WaitReserveTask[]
    total?: number
    optionList: { name: string; value: string }[]
  }>('wait-reserve-list', params, { datas: [], optionList: [] }, { total: Number })
  return { list, ...rest }
}

/** Its orders come in a form of their own. */
interface WaitingTask extends Omit<WaitReserveDetail, 'waitingReservedOrder'> {
  waitingReservedOrder: Omit<ReservableOrderGroup, 'waitReserveOrderList'> & {
    waitingReservedList: (ReservableOrder & { tags: { properties?: { text?: string } | null }[] })[]
  }
}

export async function getWaitReserveDetail({ taskId }: { taskId: Id }) {
  const task = await gatewayRequest<WaitingTask>(`${RESERVE}/wait-reserve-detail`, {
    params: { taskId },
    whole: {
      waitingReservedOrder: { waitingReservedList: [{ orderNo: '', tags: [], productList: [] }] },
      historyProcessList: [{ detail: [] }],
    },
  })
  // Without a task there is no group to take apart, so callers have to expect null.
  if (!task) return null
  const { waitingReservedList, ...group } = task.waitingReservedOrder
  // Tags count by their position: the first holds the status, the second the order type, and a
  // missing one leaves its field undefined. The number "ZL20270188004" gives the id "20270188004",
  // which is what `create-reserve` is sent.
  const orders = waitingReservedList.map(({ tags, ...order }) => ({
    ...order,
    // The number begins with two letters.
    orderId: order.orderNo.slice(2),
    status: tags[0]?.properties?.text,
    orderType: tags[1]?.properties?.text,
  }))
  const waitingReservedOrder = { ...group, waitReserveOrderList: orders }
  return { ...task, waitingReservedOrder } satisfies WaitReserveDetail
}

export const getDelayReverseOptions = (taskId: Id) =>
  read<DelayOption[]>('wait-reserve-delay-option-list', { taskId, channel }, [])

export const delayReserve = (data: { taskId: Id; delayDays: number; remark: string }) =>
  send('wait-reserve-delay', data)
