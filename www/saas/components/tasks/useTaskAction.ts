/*
 * Turns a tap on a task's button into the checks, questions and requests that its order needs, and
 * gives back the step to take afterwards. A handler runs in two stages: its promise settles with a
 * function that navigates or reports success, or with undefined when the action stops early.
 * Dispatching and finishing both pass through `bind`, which links the order with an arrival, and
 * go no further when that gives nothing truthy.
 */
import { showFailToast, showSuccessToast } from 'vant'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { useUserStore } from '@saas/frame/session/user/store'
import { finishConstruction, getConstruction } from '@saas/orders/construction/api'
import { type AssignStatus, withArrival } from '@saas/orders/order'
import type { TaskRecord } from '@saas/orders/tasks/api'
import { finishOrder, getPlainWashOrder } from '@saas/orders/wash/api'
import { getWorkOrder } from '@saas/orders/work/api'
import { associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { useArriveBind } from '@saas/partner-reception/arrivals/useArriveBind'
import { confirmed } from '../sheets/confirmed'

export type TaskAction = 'dispatch' | 'finish' | 'purchase'

/**
 * Keyed by the type code that a task carries; the values serve both as the type of a binding and
 * as a route parameter.
 */
const orderTypes = { GD: 'work', XMD: 'wash', MID: 'construction' } as const

type ServiceOrderCode = keyof typeof orderTypes

/**
 * What is left to do once an action has succeeded, run by the caller; undefined means that there
 * is nothing to go on with.
 */
type GoOn = (() => unknown) | undefined

/**
 * What the button of a task does, for `useChange`. `isShown` tells whether the user still sees it:
 * nothing is asked of who has left. `onFinish` is called once a task's order has been finished.
 */
export function useTaskAction(isShown: () => boolean, onFinish: () => void) {
  const { bindStoreRecord } = useArriveBind()

  // Gives false without asking anything once the user has left, so callers stop just as they do
  // when the binding itself gives a falsy result.
  const bind = async (task: TaskRecord, recId: Id | undefined, label: string) =>
    isShown() &&
    bindStoreRecord(
      {
        orderId: task.businessId,
        userTel: task.customerPhoneNumber,
        carPlate: task.licensePlateNo,
        recId,
        type: orderTypes[task.businessTypeCode as ServiceOrderCode],
      },
      label,
    )

  // An order with services that are only partly assigned is turned down before any binding. Every
  // other status, a missing one too, leaves the decision to `bind`.
  async function mayFinish(task: TaskRecord, order: { assignStatus?: AssignStatus; recId?: Id }) {
    if (order.assignStatus !== 'ASSIGN_SOME') return bind(task, order.recId, '完工')
    if (isShown()) showFailToast('还有服务项目未派工')
    return false
  }

  // Builds the later step without running it: `onFinish` and the toast wait until the caller
  // invokes the inner function.
  const finished = (text: string) => () => {
    onFinish()
    showSuccessToast(text)
  }

  // By type code. Each entry loads the order afresh, because its `assignStatus` and `recId` decide
  // whether it may be finished.
  const finish: Record<string, (task: TaskRecord) => Promise<GoOn>> = {
    /** The quality check finishes it. */
    async GD(task) {
      const id = task.businessId
      if (!(await mayFinish(task, await getWorkOrder(id)))) return undefined
      return () => core.router.push({ name: 'orderQc', params: { id } })
    },

    /** Every service passes its check, in the name of the user. */
    async XMD(task) {
      const order = await withArrival(await getPlainWashOrder(task.businessId))
      if (!(await mayFinish(task, order))) return undefined
      // Asked after the checks and before the request, so declining leaves the order unfinished.
      if (!(await confirmed({ title: '确定该洗车单已完工吗？' }))) return undefined
      const { profile } = useUserStore()
      await finishOrder({
        serviceOrderId: order.id,
        qcV0List: (order.serviceOrderItemResps ?? []).map((line) => ({
          serviceOrderItemId: line.id,
          goodsId: line.goodsId,
          name: line.name,
          productTypeCode: line.productTypeCode,
          inspectorId: profile.id,
          inspectorName: profile.name,
          status: 'OK',
        })),
      })
      return finished('洗车单已完工')
    },

    async MID(task) {
      // This kind of order is read and finished by its business number, where the other two are
      // read by `businessId`.
      const serviceWorkNo = task.businessNo
      if (!(await mayFinish(task, await getConstruction(serviceWorkNo)))) return undefined
      if (!(await confirmed({ title: '确定该订单已完工吗？' }))) return undefined
      await finishConstruction({ serviceWorkNo })
      return finished('订单已完工')
    },
  }

  const actions: Record<TaskAction, (task: TaskRecord) => Promise<GoOn> | undefined> = {
    async dispatch(task) {
      // A failed lookup counts as no arrival: `recId` stays undefined and `bind` is still called,
      // so the error doesn't end the dispatch.
      const recId = await associateByOrderId({ orderId: task.businessId }).then(
        (arrival) => arrival?.recId,
        () => undefined,
      )
      if (!(await bind(task, recId, '派工'))) return undefined
      const type = orderTypes[task.businessTypeCode as ServiceOrderCode]
      return () =>
        core.router.push({
          name: 'dispathTransfer',
          params: { type, id: task.businessId },
          query: { operate: 'self', cId: task.businessNo },
        })
    },

    // A type code without an entry gives undefined at once instead of a promise, so nothing
    // happens for it.
    finish: (task) => finish[task.businessTypeCode]?.(task),

    /** The order's goods are on order already, or still have to be ordered. */
    async purchase({ cgdId, businessId, businessTypeCode }) {
      const type = businessTypeCode === 'GD' ? 'workOrder' : 'saleOrder'
      return () =>
        core.router.push(
          cgdId
            ? { name: 'purchaseWarehouse', params: { id: cgdId }, query: { type } }
            : { name: 'purchaseDetail_add', query: { type, otherOrderId: businessId } },
        )
    },
  }

  return (action: TaskAction, task: TaskRecord) => actions[action](task)
}
