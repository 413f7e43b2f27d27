import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import { formatDate, parseTime2Str } from '@saas/frame/utils/timeUtils'
import type { PurchaseGoodsLine, PurchaseOrder } from './api'
import { FROM_MALL } from './states'

/** Goods of a purchase order that go back to the supplier. */
export interface PurchaseReturnOrder {
  /** Until it is saved it has its purchase order's `id`, `orderCode` and states. */
  id: Id
  orderCode: string
  /** The purchase order. */
  sourceId: Id
  sourceCode: string
  /** The purchase order's. */
  type: number
  orderStatus: string
  /** Codes, where orders have words: see `stateWord`. */
  inventoryStatus: string
  amountStatus: string
  supplierId?: Id
  supplierName?: string
  orderDate?: string | null
  /** Who sends the goods back. */
  operatorId?: Id
  operatorName?: string
  description?: string
  /** What the supplier pays back. */
  amountRelease?: Fen
  modifyProductReqList: PurchaseReturnLine[]
}

export interface PurchaseReturnLine extends PurchaseGoodsLine {
  /** Of a saved line. */
  id?: Id
  /** How many go back; `quantityLimit` is the most. */
  quantityExpect: number | ''
  quantityLimit: number
  /** Received on the purchase order. */
  cgdQuantityRelease?: number
  /** Went back before. */
  quantityReturned?: number
}

const RETURN = `${BIZ.STORE_PRODUCT}/purchase/return`

const post = <Answer>(path: string, data: object) =>
  request<Answer>(`${RETURN}/${path}`, { method: 'post', data })

/** A new return. What came from the parts mall goes back as a whole. */
export function returnOf(order: PurchaseOrder): PurchaseReturnOrder {
  return {
    ...order,
    sourceId: order.id,
    sourceCode: order.orderCode,
    orderDate: '',
    operatorId: '',
    operatorName: '',
    description: '',
    amountRelease: order.refundableAmount,
    modifyProductReqList: order.goodsList.map(({ quantityLimit = 0, ...line }) => ({
      ...line,
      quantityLimit,
      quantityExpect: order.type === FROM_MALL ? quantityLimit : 0,
      cgdQuantityRelease: line.quantityRelease,
    })),
  }
}

type StoredLine = Omit<PurchaseReturnLine, 'quantityLimit'> & { quantityLimit?: number | null }

const withLimit = (line: StoredLine): PurchaseReturnLine => ({
  ...line,
  quantityLimit:
    line.quantityLimit ??
    (line.cgdQuantityRelease ? line.cgdQuantityRelease - (line.quantityReturned ?? 0) : 0),
})

export async function getReturnDetail(id: Id): Promise<PurchaseReturnOrder | null> {
  const order = await request<
    (PurchaseReturnOrder & { purchaseReturnGoodsDetailRespList?: StoredLine[] | null }) | null
  >(`${RETURN}/toEdit`, { params: { id }, codes: { type: Number } })
  if (!order) return null
  const lines = order.purchaseReturnGoodsDetailRespList ?? []
  return {
    ...order,
    orderDate: formatDate(order.orderDate),
    modifyProductReqList: lines.filter((line) => line.quantityExpect).map(withLimit),
  }
}

/** Gives the new return. */
export const returnAdd = (order: PurchaseReturnOrder) =>
  post<PurchaseReturnOrder>('mini/add', {
    ...order,
    orderDate: parseTime2Str(order.orderDate),
    purchaseProductReqs: order.modifyProductReqList,
  })

/** A saved return as it is sent. A state that isn't the first one counts as the last. */
const sent = (order: PurchaseReturnOrder) => ({
  ...order,
  orderDate: parseTime2Str(order.orderDate),
  inventoryStatus: order.inventoryStatus === 'NOT_OUTBOUND' ? 'NOT_OUTBOUND' : 'OUTBOUND_FINISH',
  amountStatus: order.amountStatus === 'NOT_REFUND' ? 'NOT_REFUND' : 'REFUND_FINISH',
  purchaseReturnGoodsDetailRespList: order.modifyProductReqList,
})

export const returnEdit = (order: PurchaseReturnOrder) => post('edit', sent(order))

/** Voids a return. */
export const returnObsolete = (order: PurchaseReturnOrder) => post('obsolete', sent(order))

/** Takes the goods out of stock. */
export const outbound = (
  order: PurchaseReturnOrder,
  operator: { operatorId?: Id; operatorName?: string },
) => post('outStock', { ...sent(order), ...operator, cgOrderCode: order.orderCode })
