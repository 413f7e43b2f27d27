import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'
import {
  getPurchaseDetail,
  getWarehouseList,
  type PurchaseGoodsLine,
  type PurchaseOrder,
  type Receipt,
  type ReceivingWarehouse,
  type StoreLocation,
} from './api'

/** Goods of which not all have come; `quantityRelease` is how many come in now. */
export interface InboundLine extends Omit<PurchaseGoodsLine, 'quantityRelease'> {
  oldRelease: number
  quantityRelease: number | ''
}

/** A receipt as the shop fills it in: everything goes to one place. */
export interface ReceiptDraft {
  order: PurchaseOrder
  warehouses: ReceivingWarehouse[]
  warehouseId?: Id
  location?: Pick<StoreLocation, 'id' | 'code'>
  /** Today, until another day is chosen. */
  operateTime?: string
  operatorId?: Id
  operatorName?: string
  lines: InboundLine[]
}

/** Where a warehouse's goods go unless the shop says otherwise. */
export const usualLocation = (locations: StoreLocation[] = []) =>
  locations.find(({ type }) => type === 0)

/** Of the chosen warehouse. */
export const locationsOf = ({ warehouses, warehouseId }: ReceiptDraft) =>
  warehouses.find((warehouse) => warehouse.warehouseId === warehouseId)?.storeLocationRespList ?? []

/** Where the order's goods are to lie, whatever type the location is of. */
function placeOf({ goodsList: [first] }: PurchaseOrder, warehouses: ReceivingWarehouse[]) {
  const { warehouseLocationId: id, locationCode: code } = first ?? {}
  for (const { warehouseId, storeLocationRespList: locations } of warehouses) {
    const location = locations.find((one) => String(one.id) === String(id))
    if (location) return { warehouseId, location }
  }
  const { warehouseId, storeLocationRespList: locations } = warehouses[0] ?? {}
  return { warehouseId, location: id && code ? { id, code } : usualLocation(locations) }
}

export const awaitedOf = ({ quantityExpect, oldRelease }: InboundLine) =>
  Number(quantityExpect) - oldRelease

function inboundLine({ quantityRelease, ...line }: PurchaseGoodsLine): InboundLine {
  const oldRelease = quantityRelease ?? 0
  return { ...line, oldRelease, quantityRelease: Number(line.quantityExpect) - oldRelease }
}

/** Proposes to take in all that is still to come. */
export async function beginReceipt(orderId: Id): Promise<ReceiptDraft | undefined> {
  const [order, warehouses] = await Promise.all([getPurchaseDetail(orderId), getWarehouseList()])
  if (!order) return undefined
  const { id: operatorId, name: operatorName } = useUserStore().profile
  return {
    order,
    warehouses,
    ...placeOf(order, warehouses),
    operatorId,
    operatorName,
    lines: order.goodsList.map(inboundLine).filter((line) => awaitedOf(line) > 0),
  }
}

/** What has come meanwhile doesn't come once more; what was missing still is. */
export function learnReceived(draft: ReceiptDraft, order: PurchaseOrder) {
  draft.order = order
  for (const line of draft.lines) {
    const missing = awaitedOf(line) - Number(line.quantityRelease)
    const now = order.goodsList.find(({ cgdGoodsId }) => cgdGoodsId === line.cgdGoodsId)
    line.oldRelease = now?.quantityRelease ?? 0
    line.quantityRelease &&= Math.max(0, awaitedOf(line) - missing)
  }
}

export const receiptOf = (draft: ReceiptDraft): Receipt => ({
  cgdOrderId: draft.order.id,
  orderCode: draft.order.orderCode,
  operatorId: draft.operatorId,
  operatorName: draft.operatorName,
  operateTime: parseTime2Str(draft.operateTime, 'YYYY-MM-DD 00:00:00'),
  // Also what doesn't come now.
  inInventoryVOList: draft.lines.map((line) => ({
    ...line,
    quantityRelease: line.quantityRelease || 0,
    warehouseId: draft.warehouseId!,
    warehouseLocationId: draft.location!.id,
  })),
})
