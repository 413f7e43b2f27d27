import type { Id } from '@saas/frame/types'
import type { ArriveAssociate } from '@saas/partner-reception/arrivals/bindingApi'
import type { OrderServiceLine } from './lines/line'
import type { CarOrder } from './order'

/** How the pages of the workshop call the kinds of orders: work and wash orders, and the platform's. */
export type WorkshopType = 'work' | 'wash' | 'construction'

const types: Record<string, WorkshopType> = { GD: 'work', XMD: 'wash' }

export const workshopTypeOf = (kind: string): WorkshopType => types[kind] ?? 'construction'

/** A service as the workshop does it. */
export type WorkshopService = Pick<
  OrderServiceLine,
  'id' | 'goodsId' | 'name' | 'productTypeCode' | 'assignees' | 'assigneeNames'
>

/** An order as far as the workshop needs it. Work and wash orders are such as they are loaded. */
export interface WorkshopOrder extends Partial<
  Pick<
    CarOrder,
    | 'assignStatus'
    | 'recId'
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
  serviceOrderItemResps?: WorkshopService[] | null
}

/** What binds the order to an arrival record. */
export const arrivalOf = (kind: string, order: WorkshopOrder): ArriveAssociate => ({
  orderId: order.id,
  userTel: order.customerPhoneNumber,
  carPlate: order.licensePlateNo,
  recId: order.recId,
  type: workshopTypeOf(kind),
})
