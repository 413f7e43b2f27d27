import { stateOf } from '@shared/stateOf'
import type { Id } from '@saas/frame/types'
import type { ArriveAssociate } from '@saas/partner-reception/arrivals/bindingApi'
import type { Technicians } from './dispatch/technicians'
import { kinds } from './kinds'
import type { OrderServiceLine } from './lines/line'
import type { CarOrder } from './order'
import { SALE_ORDER_STATUS, WORK_ORDER_STATUS } from './values'

/** How the pages of the workshop call the kinds of orders: work and wash orders, and the platform's. */
export type WorkshopType = 'work' | 'wash' | 'construction'

export const workshopTypeOf = (kind: string): WorkshopType =>
  kind === 'GD' || kind === 'XMD' ? kinds[kind].workshop : 'construction'

/** A service as the workshop does it. */
export type WorkshopService = Pick<
  OrderServiceLine,
  'id' | 'goodsId' | 'name' | 'productTypeCode' | keyof Technicians
>

/** An order as far as the workshop needs it. Work and wash orders are such as they are loaded. */
export interface WorkshopOrder extends Partial<
  Pick<
    CarOrder,
    | 'assignStatus'
    | 'customerId'
    | 'customerName'
    | 'customerPhoneNumber'
    | 'vehicleId'
    | 'licensePlateNo'
  >
> {
  id: Id
  /** The number of its construction. */
  serviceWorkNo?: string
  /** A code of `WORK_ORDER_STATUS`. */
  status?: string
  serviceOrderItemResps?: WorkshopService[] | null
}

/** Whether there is still something to do for it; without a state the backend decides. */
export const isUnderWay = (order?: Pick<WorkshopOrder, 'status'> | null) =>
  !!order && (!order.status || ['INIT', 'EDITING'].includes(order.status))

const states = [...WORK_ORDER_STATUS, ...SALE_ORDER_STATUS]

/** What is told of an order that has been finished, settled or voided meanwhile, or that is gone. */
export const closedNotice = (order?: Pick<WorkshopOrder, 'status'> | null) =>
  `该订单${stateOf(states, order?.status).label || '状态已变更'}`

/** What binds the order to an arrival record. */
export const arrivalOf = (kind: string, order: WorkshopOrder): ArriveAssociate => ({
  orderId: order.id,
  userTel: order.customerPhoneNumber,
  carPlate: order.licensePlateNo,
  type: workshopTypeOf(kind),
})
