import { BIZ } from '@saas/frame/apiPrefixes'
import { createRequest, dataOf, post, request } from '@saas/frame/request/requestFactory'
import { storeHeaders } from '@saas/frame/request/storeHeaders'
import { appConfig } from '@saas/frame/settings'
import type { PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Assignee } from '../lines/line'
import type { AssignStatus } from '../order'
import type { WorkshopOrder } from '../workshopOrder'

/** The workshop's record of the services of one order. */
export interface ConstructionOrder {
  /** The construction's number. */
  serviceWorkNo: string
  /** A code of `CONSTRUCTION_ORDER_STATUS`. */
  status: number
  /** A code of `WORK_ORDER_STATUS`. */
  orderStatus?: string
  /** The order that it was made for, as far as the workshop knows it. */
  order: WorkshopOrder & { serviceOrderNo?: string; serviceOrderTypeCode: string }
}

/** A construction in a list. */
export interface ConstructionRow {
  id: Id
  workOrderCode: string
  shopOrderCode?: string
  carNumber?: string
  customerName?: string
  flowStatus: number
  /** When it got its technicians. */
  assignTime?: string
  flowFinishTime?: string
}

/** The same record as the workshop service names its fields. */
interface WorkshopRecord extends ConstructionRow {
  shopOrderId: Id
  sourceOrderTypeCode: string
  shopOrderStatus?: string
  workerAssignStatusCode: AssignStatus
  customerPhone?: string
  itemList?: WorkshopItem[] | null
}

interface WorkshopItem {
  itemOuterItemPid?: Id
  itemOuterOrderItemId: Id
  itemName: string
  workerNames?: string[] | null
  workerList?: { workerId: Id; workerName: string }[] | null
}

export type ConstructionQuery = PageQuery & {
  status: number
  condition?: string
}

/** The workshop service is on the platform's server, but knows the store's own token. */
const constructionRequest = dataOf(
  createRequest(appConfig.zelvoApiServer, () => ({ ...storeHeaders(), channel: 'SAAS-H5' })),
)

const WORK_SHOP = `${BIZ.WORK_SHOP}/workOrder`
const STORE_WORK = `${BIZ.STORE_ORDER}/order/service/work`

/** The workshop service counts its pages from 1. */
export const getConstructionList = (query: ConstructionQuery) =>
  constructionRequest<{ results?: ConstructionRow[] | null; total?: number }>(
    `${WORK_SHOP}/queryPageWithCondition`,
    {
      method: 'post',
      data: { ...query, page: query.pageNum + 1 },
      codes: { flowStatus: Number },
    },
  )

/** How many constructions are in each state. */
export async function getConstructionCounts(data: { condition: string }) {
  const counts = await constructionRequest<{
    waitAssignCount?: number
    editingCount?: number
    finishCount?: number
  } | null>(`${WORK_SHOP}/getStatusStatistics`, { method: 'post', data })
  return {
    INIT: counts?.waitAssignCount,
    EDITING: counts?.editingCount,
    FINISH: counts?.finishCount,
  }
}

/** Of an order of the platform the shop has only the construction. */
function orderStatusOf({ sourceOrderTypeCode, shopOrderStatus, flowStatus }: WorkshopRecord) {
  if (sourceOrderTypeCode !== 'MID') return shopOrderStatus
  return flowStatus === 2 ? 'FINISH' : 'EDITING'
}

/** Whatever is saved of a service goes to the order: its id is that of the order's line. */
const serviceOf = (item: WorkshopItem) => ({
  id: item.itemOuterOrderItemId,
  goodsId: item.itemOuterItemPid,
  name: item.itemName,
  productTypeCode: 'SERVICE',
  assigneeNames: item.workerNames,
  assignees: item.workerList?.map((worker, place): Assignee => ({
    orderNumber: place ? 0 : 1,
    ...worker,
    assigneeId: worker.workerId,
    assigneeName: worker.workerName,
  })),
})

export async function getConstruction(workOrderCode: string): Promise<ConstructionOrder> {
  const record = await constructionRequest<WorkshopRecord>(`${WORK_SHOP}/getInfoAndWorkers`, {
    method: 'post',
    data: { workOrderCode, ignoreGoods: 1 },
    codes: { flowStatus: Number },
  })
  if (!record) return record
  const serviceWorkNo = record.workOrderCode
  return {
    serviceWorkNo,
    status: record.flowStatus,
    orderStatus: record.shopOrderStatus,
    order: {
      id: record.shopOrderId,
      serviceWorkNo,
      serviceOrderNo: record.shopOrderCode,
      serviceOrderTypeCode: record.sourceOrderTypeCode,
      status: orderStatusOf(record),
      assignStatus: record.workerAssignStatusCode,
      customerName: record.customerName,
      customerPhoneNumber: record.customerPhone,
      licensePlateNo: record.carNumber,
      serviceOrderItemResps: (record.itemList ?? []).map(serviceOf),
    },
  }
}

/** Begins the construction of an order of the platform. */
export const addConstruct = (data: {
  orderId: Id
  orderNo: string
  customerName?: string
  customerPhoneNumber?: string
  licensePlateNo?: string
  orderItems: { pid: Id; name: string }[]
}) => post<{ serviceWorkNo: string; serviceOrderId: Id }>(`${STORE_WORK}/midAdd`, data)

/** When the platform's order is cancelled; of a failure nobody is told. */
export const deleteConstruct = (data: { serviceWorkNo: string }) =>
  request(`${STORE_WORK}/delete`, { method: 'post', data }, false)

/** For orders of the platform: the shop's own are finished by their quality check. */
export const finishConstruction = (data: { serviceWorkNo: string }) =>
  post(`${STORE_WORK}/finish`, data)
