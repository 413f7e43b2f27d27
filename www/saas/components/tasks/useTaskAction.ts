import { showFailToast, showSuccessToast } from 'vant'
import 'vant/es/toast/style'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/session/shops/api'
import { useUserStore } from '@saas/frame/session/user/store'
import { useOrderConstructionStore } from '@saas/orders/construction/store'
import type { TaskRecord } from '@saas/orders/tasks/api'
import { finishOrder } from '@saas/orders/wash/api'
import { useWashStore } from '@saas/orders/wash/store'
import type { AssignStatus } from '@saas/orders/work/api'
import { useOrderWorkStore } from '@saas/orders/work/store'
import { associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { useArriveBind } from '@saas/partner-reception/arrivals/useArriveBind'
import { confirmed } from '../sheets/confirmed'

export type TaskAction = 'dispatch' | 'finish' | 'purchase'

const orderTypes = { GD: 'work', XMD: 'wash', MID: 'construction' } as const

type ServiceOrderCode = keyof typeof orderTypes

/** What the button of a task does. `onFinish` is called once a task's order has been finished. */
export function useTaskAction(onFinish: () => void) {
  const { bindStoreRecord } = useArriveBind()

  const bind = (task: TaskRecord, recId: Id | undefined, label: string) =>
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

  async function mayFinish(task: TaskRecord, order: { assignStatus?: AssignStatus; recId?: Id }) {
    if (order.assignStatus !== 'ASSIGN_SOME') return bind(task, order.recId, '完工')
    showFailToast('还有服务项目未派工')
    return false
  }

  function finished(text: string) {
    onFinish()
    showSuccessToast(text)
  }

  const finish: Record<string, (task: TaskRecord) => Promise<void>> = {
    /** The quality check finishes it. */
    async GD(task) {
      const id = task.businessId
      const work = useOrderWorkStore()
      await work.getById({ id })
      if (!(await mayFinish(task, work.byId[id]!))) return
      await core.router.push({ name: 'orderQc', params: { id } })
    },

    /** Every service passes its check, in the name of the user. */
    async XMD(task) {
      const wash = useWashStore()
      await wash.getWashOrderDetail({ id: task.businessId })
      const { id, serviceOrderItemResps: lines = [], ...order } = wash.orderDetail
      if (id === undefined || String(id) !== String(task.businessId)) return
      if (!(await mayFinish(task, order))) return
      if (!(await confirmed({ title: '确定该洗车单已完工吗？' }))) return
      const { profile } = useUserStore()
      await finishOrder({
        serviceOrderId: id,
        qcV0List: lines.map((line) => ({
          serviceOrderItemId: line.id,
          goodsId: line.goodsId,
          name: line.name,
          productTypeCode: line.productTypeCode,
          inspectorId: profile.id,
          inspectorName: profile.name,
          status: 'OK',
        })),
      })
      finished('洗车单已完工')
    },

    async MID(task) {
      const number = task.businessNo
      const construction = useOrderConstructionStore()
      await construction.getById({ workOrderCode: number })
      if (!(await mayFinish(task, construction.byId[number]!))) return
      if (!(await confirmed({ title: '确定该订单已完工吗？' }))) return
      await construction.finishZelvoConstruct({ serviceWorkNo: number })
      finished('订单已完工')
    },
  }

  const actions: Record<TaskAction, (task: TaskRecord) => Promise<unknown> | undefined> = {
    async dispatch(task) {
      const recId = await associateByOrderId({ orderId: task.businessId }).then(
        ({ data }) => data?.recId,
        () => undefined,
      )
      if (!(await bind(task, recId, '派工'))) return
      await core.router.push({
        name: 'dispathTransfer',
        params: {
          type: orderTypes[task.businessTypeCode as ServiceOrderCode],
          id: task.businessId,
        },
        query: { operate: 'self', cId: task.businessNo },
      })
    },

    finish: (task) => finish[task.businessTypeCode]?.(task),

    /** The order's goods are on order already, or still have to be ordered. */
    purchase({ cgdId, businessId, businessTypeCode }) {
      const type = businessTypeCode === 'GD' ? 'workOrder' : 'saleOrder'
      return core.router.push(
        cgdId
          ? { name: 'purchaseWarehouse', params: { id: cgdId }, query: { type } }
          : { name: 'purchaseDetail_add', query: { type, otherOrderId: businessId } },
      )
    },
  }

  return (action: TaskAction, task: TaskRecord) => actions[action](task)
}
