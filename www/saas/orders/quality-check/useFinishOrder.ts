import { showFailToast } from 'vant'
import { confirmThenSend } from '@shared/confirmThenSend'
import { beforehand } from '@shared/useChange'
import { core } from '@saas/frame/core'
import { useUserStore } from '@saas/frame/session/user/store'
import { pageLeft } from '@saas/partner-reception/arrivals/newArrival'
import { useArriveBind } from '@saas/partner-reception/arrivals/useArriveBind'
import { finishConstruction } from '../construction/api'
import { getWorkshopOrder } from '../getWorkshopOrder'
import {
  arrivalOf,
  closedNotice,
  isUnderWay,
  type WorkshopOrder,
  workshopTypeOf,
} from '../workshopOrder'
import { finishOrder, type QcItem } from './api'

type GoOn = (() => unknown) | undefined

const headerOf = (order: WorkshopOrder) => {
  const { id: serviceOrderId, customerId, customerName, licensePlateNo, vehicleId } = order
  return { serviceOrderId, customerId, customerName, licensePlateNo, vehicleId }
}

/** Every service passes its check, in the name of the user. */
function passedByUser({ serviceOrderItemResps: services }: WorkshopOrder) {
  const { id: inspectorId, name: inspectorName } = useUserStore().profile
  return (services ?? []).map(
    ({ id: serviceOrderItemId, goodsId, name, productTypeCode }): QcItem => ({
      serviceOrderItemId,
      goodsId,
      name,
      productTypeCode,
      inspectorId,
      inspectorName,
      status: 'OK',
    }),
  )
}

/**
 * Finishes orders, for `useChange` and `useActions`:
 *
 *     const { finish } = useFinishOrder({ onFinished: loading.reload, onBound: loading.refresh })
 *
 *     finish: (order) => finish('GD', order),
 *
 * The order is loaded anew before. Whether its goods have been taken out of stock is the affair of
 * pages that show them.
 */
export function useFinishOrder({
  onFinished,
  onBound,
}: {
  onFinished: () => unknown
  /** The order has been bound to an arrival record on the way. */
  onBound?: () => unknown
}) {
  const { bindStoreRecord } = useArriveBind(onBound)

  const bind = (kind: string, order: WorkshopOrder, label: string) =>
    bindStoreRecord(arrivalOf(kind, order), label)

  const finishWork = (order: WorkshopOrder, qcV0List: QcItem[]): Promise<GoOn> =>
    confirmThenSend({
      question: '工单完工',
      message: '确认完工吗？',
      send: () => finishOrder({ ...headerOf(order), qcV0List }),
      toast: '工单已完工',
      goOn: onFinished,
    })

  const finishers: Record<string, (order: WorkshopOrder) => Promise<GoOn>> = {
    /** Each service has to be checked first. */
    async GD(order) {
      if (!order.serviceOrderItemResps?.length) return finishWork(order, [])
      return () => core.router.push({ name: 'orderQc', params: { id: order.id } })
    },
    XMD: (order) =>
      confirmThenSend({
        question: '确定该洗车单已完工吗？',
        send: () => finishOrder({ ...headerOf(order), qcV0List: passedByUser(order) }),
        toast: '洗车单已完工',
        goOn: onFinished,
      }),
    MID: ({ serviceWorkNo }) =>
      confirmThenSend({
        question: '确定该订单已完工吗？',
        send: () => finishConstruction({ serviceWorkNo: serviceWorkNo! }),
        toast: '订单已完工',
        goOn: onFinished,
      }),
  }

  /** Finished once more, a settled order would have to be collected again. */
  const refuse =
    (order: WorkshopOrder): GoOn =>
    () => {
      showFailToast(closedNotice(order))
      return onFinished()
    }

  return {
    async finish(kind: string, { id, serviceWorkNo }: WorkshopOrder): Promise<GoOn> {
      // Pages and tasks may have been opened long ago.
      const hasLeft = pageLeft()
      const order = await beforehand(getWorkshopOrder(workshopTypeOf(kind), { id, serviceWorkNo }))
      if (hasLeft()) return undefined
      if (!isUnderWay(order)) return refuse(order)
      if (order.assignStatus === 'ASSIGN_SOME') return void showFailToast('还有服务项目未派工')
      if (!(await bind(kind, order, '完工'))) return undefined
      return finishers[kind]?.(order)
    },

    /** Finishes a work order whose services have been checked. */
    async finishChecked(checked: WorkshopOrder, lines: QcItem[]): Promise<GoOn> {
      const hasLeft = pageLeft()
      const order = await beforehand(getWorkshopOrder('work', checked))
      if (hasLeft()) return undefined
      if (!isUnderWay(order)) return refuse(order)
      return (await bind('GD', order, '质检完工')) ? finishWork(order, lines) : undefined
    },
  }
}
