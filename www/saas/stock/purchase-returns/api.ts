import type { Payment } from '@saas/components/money-form/payment'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import { formatDate, parseTime2Str } from '@saas/frame/utils/timeUtils'
import type { MallAmounts, PurchaseGoodsLine } from '../purchases/api'

/** Goods of a purchase order that go back to the supplier. */
export interface PurchaseReturnOrder extends MallAmounts {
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
  /** Of a saved line, which is sent with its id under both names. */
  id?: Id
  thdGoodsId?: Id
  /** How many go back; `quantityLimit` is the most. */
  quantityExpect: number | ''
  quantityLimit: number
  /** Received on the purchase order. */
  cgdQuantityRelease?: number
  /** Went back before. */
  quantityReturned?: number
}

const RETURN = `${BIZ.STORE_PRODUCT}/purchase/return`

const codes = {
  type: Number,
  goodsPrice: Number,
  amountRelease: Number,
  amountExpect: Number,
  orderAmount: Number,
  allGoodsAmount: Number,
  freginhtAmount: Number,
  discountAmount: Number,
  couponAmount: Number,
  quantityExpect: Number,
  quantityLimit: Number,
  cgdQuantityRelease: Number,
  quantityReturned: Number,
}

type StoredLine = Omit<PurchaseReturnLine, 'quantityLimit'> & { quantityLimit?: number | null }

const lineOf = (line: StoredLine): PurchaseReturnLine => ({
  ...line,
  thdGoodsId: line.id,
  quantityLimit:
    line.quantityLimit ??
    (line.cgdQuantityRelease ? line.cgdQuantityRelease - (line.quantityReturned ?? 0) : 0),
  cgdQuantityRelease: line.cgdQuantityRelease ?? line.quantityRelease,
})

export async function getReturnDetail(id: Id): Promise<PurchaseReturnOrder | null> {
  const order = await request<
    (PurchaseReturnOrder & { purchaseReturnGoodsDetailRespList: StoredLine[] }) | null
  >(`${RETURN}/toEdit`, {
    params: { id },
    codes,
    whole: { purchaseReturnGoodsDetailRespList: [] },
  })
  if (!order) return null
  const lines = order.purchaseReturnGoodsDetailRespList
  return {
    ...order,
    orderDate: formatDate(order.orderDate),
    modifyProductReqList: lines.filter((line) => line.quantityExpect).map(lineOf),
  }
}

const linesToSend = ({ modifyProductReqList }: PurchaseReturnOrder) =>
  modifyProductReqList.map((line) => ({ ...line, quantityExpect: line.quantityExpect || 0 }))

/** Gives the new return. */
export const returnAdd = (order: PurchaseReturnOrder) =>
  post<PurchaseReturnOrder>(`${RETURN}/mini/add`, {
    ...order,
    orderDate: parseTime2Str(order.orderDate),
    purchaseProductReqs: linesToSend(order),
  })

/** A saved return as it is sent. A state that isn't the first one counts as the last. */
const sent = (order: PurchaseReturnOrder) => ({
  ...order,
  orderDate: parseTime2Str(order.orderDate),
  inventoryStatus: order.inventoryStatus === 'NOT_OUTBOUND' ? 'NOT_OUTBOUND' : 'OUTBOUND_FINISH',
  amountStatus: order.amountStatus === 'NOT_REFUND' ? 'NOT_REFUND' : 'REFUND_FINISH',
  purchaseReturnGoodsDetailRespList: linesToSend(order),
})

export const returnEdit = (order: PurchaseReturnOrder) => post(`${RETURN}/edit`, sent(order))

/** Voids a return. */
export const returnObsolete = (order: PurchaseReturnOrder) =>
  post(`${RETURN}/obsolete`, sent(order))

/** Takes the goods out of stock. */
export const outbound = (
  order: PurchaseReturnOrder,
  operator: { operatorId?: Id; operatorName?: string },
) => post(`${RETURN}/outStock`, { ...sent(order), ...operator, cgOrderCode: order.orderCode })

/** Records what the supplier has paid back for a return. */
export const receiveMoney = (
  { orderCode: orderNo, supplierId: traderId, supplierName: traderName }: PurchaseReturnOrder,
  payment: Payment,
) =>
  post(`${BIZ.STORE_ORDER}/finance/mini/receiving/receive`, {
    ...payment,
    orderNo,
    traderId,
    traderName,
  })
