import { BIZ } from '@saas/frame/apiPrefixes'
import { orderMonitorRequest } from '@saas/frame/request/monitoredRequest'
import { post, request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import { getServiceGoodsByCode, type ServiceItem } from '@saas/goods/offer'
import type { OrderServiceLine } from '../lines/line'
import { withReplacedItems } from '../lines/replacedItems'
import { type CarOrder, loadCarOrder } from '../order'
import type { WashOrderSubmission } from './submission'

/** Washing and care: services alone, in fen and hundredths of an hour as on any order. */
export interface WashOrder extends CarOrder {
  status: 'INIT' | 'EDITING' | 'FINISH' | 'RECEIPT' | 'OBSOLETE'
  vin?: string
  /** A changed order names its plate in two parts as well: the province's character, and the rest. */
  licensePlateFlag?: string
  licensePlateNumber?: string
  assigneeId?: Id
  assigneeName?: string
  /** The services before any discount, without other fees. */
  totalAmount?: Fen
  serviceOrderItemResps: OrderServiceLine[]
}

const WASH_ORDER = `${BIZ.STORE_ORDER}/order/mini/carWash`

export async function getWashOrder(id: Id): Promise<WashOrder> {
  const whole = { serviceOrderItemResps: [] }
  const order = await loadCarOrder<WashOrder>(`${WASH_ORDER}/queryDetail`, id, whole)
  if (!order) return order
  const serviceOrderItemResps = await withReplacedItems(
    order.serviceOrderItemResps,
    async (replaced) => {
      const items = await getServiceGoodsByCode({
        pageSize: 999,
        pageNum: 0,
        vehicleType: order.vehicleType,
        codeList: replaced.map((line) => line.replaceGoodsCode),
      })
      return items?.length ? items : undefined
    },
    (line, { serviceCode }) => serviceCode === line.replaceGoodsCode,
  )
  return { ...order, serviceOrderItemResps }
}

/** Saves a new order, or the changes of one that has an id. Gives the order's id. */
export async function saveWashOrder(data: WashOrderSubmission): Promise<Id> {
  const { id } = data.carWashServiceOrderReq
  if (!id) return orderMonitorRequest<Id>(`${WASH_ORDER}/addNew`, { method: 'post', data })
  await orderMonitorRequest(`${WASH_ORDER}/update`, { method: 'post', data })
  return id
}

/** Voids the order. */
export const cancelWashOrder = (id: Id) => post(`${WASH_ORDER}/obsolete`, { id })

/** The finished order is under construction again. */
export const resumeWashOrder = (id: Id) => post(`${WASH_ORDER}/cancelQc`, { id })

/** What the shop's customers usually ask for, priced for a car of that class. */
export const getHotServices = async (params: { vehicleType?: string } = {}) =>
  (await request<ServiceItem[] | null>(
    `${BIZ.STORE_PRODUCT}/product/item/washOrder/getHotServices`,
    { params },
  )) ?? []
