import { BIZ } from '@saas/frame/apiPrefixes'
import { orderMonitorRequest } from '@saas/frame/request/monitoredRequest'
import { post, request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'
import { getGoodsList, getServiceGoodsByCode } from '@saas/goods/offer'
import type { OrderGoodsLine, OrderServiceLine } from '../lines/line'
import { withReplacedItems } from '../lines/replacedItems'
import {
  type CarOrder,
  getOrderAfterObsolete,
  loadCarOrder,
  type RequisitionStatus,
} from '../order'
import type { WorkOrderSubmission } from './submission'

export interface WorkOrder extends CarOrder {
  status: 'INIT' | 'EDITING' | 'FINISH' | 'RECEIPT' | 'OBSOLETE'
  requisitionStatus: RequisitionStatus
  businessCategoryCode?: string
  businessCategoryName?: string

  /** The car's model. */
  brand?: string
  brandType?: string
  paiLiang?: string
  nian?: string
  salesName?: string
  tid?: Id
  avgPrice?: number
  /** In km. */
  mileage?: number
  insuranceCompanyName?: string
  insuranceExpiryDate?: string
  nextMaintainDate?: Time
  nextMaintainMileageDate?: string
  /** Who brought it. */
  delegaterName?: string
  delegaterPhoneNumber?: string
  /** How full the tank is: a code of `OIL_MASS`. */
  oilMass?: string
  /** What becomes of the old parts: "MDHS" the shop keeps them, "KHDZ" the customer. */
  oldProcess?: string

  goodsTotalDiscounts?: Fen
  serviceOrderItemResps: OrderServiceLine[]
  goodsItemResps: OrderGoodsLine[]
  /** Of an order whose cargo-rights sheet was voided: the lines that went with the sheet. */
  zelvoMdCargoRightsItemList?: { srvServiceOrderItemId: Id }[] | null
}

const WORK_ORDER = `${BIZ.STORE_ORDER}/order/mini/workOrder`

const everything = { pageNum: 0, pageSize: 9999 }

export async function getWorkOrder(id: Id): Promise<WorkOrder> {
  const whole = { serviceOrderItemResps: [], goodsItemResps: [] }
  const order = await loadCarOrder<WorkOrder>(`${WORK_ORDER}/detail`, id, whole)
  if (!order) return order
  const { vehicleType, serviceOrderItemResps: services, goodsItemResps: goods } = order
  const [serviceOrderItemResps, goodsItemResps] = await Promise.all([
    withReplacedItems(
      services,
      (replaced) =>
        getServiceGoodsByCode({
          ...everything,
          vehicleType,
          codeList: replaced.map((line) => line.replaceGoodsCode),
        }),
      (line, { serviceCode }) => serviceCode === line.replaceGoodsCode,
    ),
    withReplacedItems(
      goods,
      async (replaced) => {
        const goodsIdList = replaced.map((line) => line.replaceGoodsId)
        return (await getGoodsList({ ...everything, goodsIdList })).list
      },
      (line, { goodsId }) => String(goodsId) === String(line.replaceGoodsId),
    ),
  ])
  return { ...order, serviceOrderItemResps, goodsItemResps }
}

export async function getWorkOrderAfterObsolete(cargoRightsId: Id): Promise<WorkOrder | undefined> {
  const { orderDetail, zelvoMdCargoRight } =
    (await getOrderAfterObsolete<WorkOrder>(cargoRightsId)) ?? {}
  const { zelvoMdCargoRightsItemList } = zelvoMdCargoRight ?? {}
  if (!orderDetail) return undefined
  return { ...orderDetail, zelvoMdCargoRightsItemList, adviserId: '', adviserName: '' }
}

/** Saves a new order, or the changes of one that has an id. Gives the order's id. */
export async function saveWorkOrder(data: WorkOrderSubmission): Promise<Id> {
  const { id } = data.serviceOrderReq
  if (!id) return orderMonitorRequest<Id>(`${WORK_ORDER}/add`, { method: 'post', data })
  await orderMonitorRequest(`${WORK_ORDER}/update`, { method: 'post', data })
  return id
}

/** Voids the order. */
export const cancelWorkOrder = (id: Id) => post(`${WORK_ORDER}/obsolete`, { id })

/** The finished order is under construction again. */
export const resumeWorkOrder = (id: Id) => request(`${WORK_ORDER}/cancelQc`, { params: { id } })
