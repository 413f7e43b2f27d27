import { core } from '@saas/frame/core'
import { associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { getConstruction } from '../construction/api'
import { useDispatch } from '../dispatch/useDispatch'
import { withArrival } from '../order'
import { useFinishOrder } from '../quality-check/useFinishOrder'
import { getPlainWashOrder } from '../wash/api'
import { getWorkOrder } from '../work/api'
import type { WorkshopOrder } from '../workshopOrder'
import type { TaskRecord } from './api'

export type TaskAction = 'dispatch' | 'finish' | 'purchase'

type GoOn = (() => unknown) | undefined

const orders: Record<string, (task: TaskRecord) => Promise<WorkshopOrder>> = {
  GD: ({ businessId }) => getWorkOrder(businessId),
  XMD: async ({ businessId }) => withArrival(await getPlainWashOrder(businessId)),
  MID: async ({ businessNo }) => (await getConstruction(businessNo)).order,
}

/**
 * What the button of a task does, for `useChange`. `isShown` tells whether the user still sees it:
 * nothing is asked of who has left. `onFinish` is called once a task's order has been finished.
 */
export function useTaskAction(isShown: () => boolean, onFinish: () => void) {
  const dispatch = useDispatch()
  const { finish } = useFinishOrder({ onFinished: onFinish })

  const actions: Record<TaskAction, (task: TaskRecord) => Promise<GoOn>> = {
    async dispatch({ businessTypeCode, businessId: id, businessNo: serviceWorkNo, ...task }) {
      const arrival = await associateByOrderId({ orderId: id }).catch(() => null)
      if (!isShown()) return undefined
      return dispatch(businessTypeCode, { ...task, ...arrival, id, serviceWorkNo })
    },

    async finish(task) {
      const order = await orders[task.businessTypeCode]?.(task)
      return order && isShown() ? finish(task.businessTypeCode, order) : undefined
    },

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
