import { useDispatch } from '../dispatch/useDispatch'
import { buyMissingGoods, receiveMissingGoods } from '../missingGoods'
import { useFinishOrder } from '../quality-check/useFinishOrder'
import type { TaskRecord } from './api'

export type TaskAction = 'dispatch' | 'finish' | 'purchase'

type GoOn = (() => unknown) | undefined

/** The order of a task, as far as the task knows it. */
const orderOf = (task: TaskRecord) => ({
  id: task.businessId,
  serviceWorkNo: task.businessNo,
  customerPhoneNumber: task.customerPhoneNumber,
  licensePlateNo: task.licensePlateNo,
})

/**
 * What the button of a task does, for `useChange`. `onFinish` is called once a task's order has been
 * finished.
 */
export function useTaskAction(onFinish: () => void) {
  const dispatch = useDispatch()
  const { finish } = useFinishOrder({ onFinished: onFinish })

  const actions: Record<TaskAction, (task: TaskRecord) => Promise<GoOn>> = {
    dispatch: (task) => dispatch(task.businessTypeCode, orderOf(task)),
    finish: (task) => finish(task.businessTypeCode, orderOf(task)),
    /** The order's goods are on order already, or still have to be ordered. */
    purchase:
      async ({ cgdId, businessId, businessTypeCode }) =>
      () =>
        cgdId
          ? receiveMissingGoods(businessTypeCode, { cgdOrderId: cgdId })
          : buyMissingGoods(businessTypeCode, { id: businessId }),
  }

  return (action: TaskAction, task: TaskRecord) => actions[action](task)
}
