import type { Id } from '@saas/frame/types'
import type { ArriveAssociate } from '@saas/partner-reception/arrivals/bindingApi'
import type { Technicians } from './dispatch/technicians'
import { kinds } from './kinds'
import type { OrderServiceLine } from './lines/line'
import type { CarOrder } from './order'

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

/** Whether there is still something to finish; of an unknown state the backend decides. */
export const isUnderWay = ({ status }: Pick<WorkshopOrder, 'status'>) =>
  !status || status === 'INIT' || status === 'EDITING'

/** What binds the order to an arrival record. */
export const arrivalOf = (kind: string, order: WorkshopOrder): ArriveAssociate => ({
  orderId: order.id,
  userTel: order.customerPhoneNumber,
  carPlate: order.licensePlateNo,
  type: workshopTypeOf(kind),
})
