import type { Whole } from '@shared/makeWhole'
import { recordName } from '@shared/recordName'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen, Yuan } from '@saas/frame/utils/money'
import type { OrderKind } from './kinds'

/** Whether the services of an order have their technicians. */
export type AssignStatus = 'ASSIGN_NOT' | 'ASSIGN_SOME' | 'ASSIGN_OK'
/** Whether its goods have been taken out of stock. */
export type RequisitionStatus = 'REQUISITION_NOT' | 'REQUISITION_SOME' | 'REQUISITION_OK'
export type PaymentStatus = 'PAYMENT_NOT' | 'PAYMENT_SOME' | 'PAYMENT_OK'

/** Goods that an order lacks, for the purchase order that brings them. */
export interface GoodsToPurchase {
  goodsId: Id
  unit?: string
  specification?: string
  /** The same two as orders are sent. */
  goodsUnit?: string
  goodsSpecification?: string
}

/** What every order tells, of whichever kind. */
export interface Order {
  id: Id
  serviceOrderNo: string
  paymentStatus: PaymentStatus
  createUserName?: string
  arrivalTime?: string
  description?: string

  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
  vehicleId?: Id

  /** The line discounts together. */
  discountAmount?: Fen
  /** 整单优惠 */
  reduceAmount?: Fen
  /** 其他费用 */
  extraAmount?: Fen
  /** 应收 */
  actualAmount?: Fen
  /** Collected so far. */
  payedAmount?: Fen
  /** Paid from stored value: all of it, what the customer had paid in, and what was a gift. */
  cardPaymentAmount?: Yuan
  cardPaymentCostAmount?: Yuan
  cardPaymentPresentAmount?: Yuan

  /** 1: goods of the order still have to be bought. */
  purchaseGoodsBut?: 0 | 1
  /** 1: they have been bought, by the purchase order `cgdOrderId`, and have to be received. */
  receiveGoodsBut?: 0 | 1
  purchaseGoodsInfoResps?: GoodsToPurchase[] | null
  cgdOrderId?: Id
  /** How many cargo-rights sheets of the parts mall belong to it. */
  cargoNum?: number
}

/** What orders with services, done on a car, tell beside that. */
export interface CarOrder extends Order {
  /** Its word for the user. */
  xmdStatus?: string
  assignStatus: AssignStatus
  createTime?: string
  estimatedDeliveryTime?: string
  /** The adviser that a form gives to all new lines; a loaded order has none. */
  adviserId?: Id
  adviserName?: string

  licensePlateNo?: string
  vehicleModel?: string
  /** The car's class, by which services are priced. */
  vehicleType?: string
  carPhoto?: string

  /** Before any discount, with other fees. */
  amount?: Fen
  /** 次卡抵扣 */
  cardDeductedAmount?: Fen
  serivceTotalDiscounts?: Fen
}

/**
 * The name of an order in a form, for `useChange`. A new one goes by its car or its customer: while it is
 * being saved, the next can be written.
 */
export const changeName = (kind: OrderKind, order: Partial<CarOrder> = {}) =>
  recordName('order', order.id ?? [kind, order.licensePlateNo || order.customerId].join('/'))

/** The goods to buy, named as purchase orders name them. */
export function withPurchase<Loaded extends Order>(order: Loaded): Loaded {
  const { purchaseGoodsBut, purchaseGoodsInfoResps: goods } = order
  if (purchaseGoodsBut !== 1 || !goods) return order
  return {
    ...order,
    purchaseGoodsInfoResps: goods.map(({ goodsUnit: unit, goodsSpecification, ...line }) => ({
      ...line,
      unit,
      specification: goodsSpecification,
    })),
  }
}

/** What orders and their lines are counted and compared by. */
const codes = {
  purchaseGoodsBut: Number,
  receiveGoodsBut: Number,
  quantity: Number,
  requisitionedQuantity: Number,
  usedNum: Number,
  zelvoAvailableNum: Number,
}

/** `whole` are the lists of lines that such an order has. */
export const loadOrder = <Loaded extends Order>(url: string, id: Id, whole: Whole) =>
  post<Loaded>(url, { id }, { codes, whole })

/** The adviser of a form is for the lines to come: a loaded order begins without one. */
export async function loadCarOrder<Loaded extends CarOrder>(url: string, id: Id, whole: Whole) {
  const order = await loadOrder<Loaded>(url, id, whole)
  return order && { ...withPurchase(order), adviserId: '', adviserName: '' }
}

/** An order whose cargo-rights sheet was voided, by the sheet's id: it has to be edited anew. */
export const getOrderAfterObsolete = <Loaded extends Order>(id: Id) =>
  post<{
    orderDetail?: Loaded | null
    /** The voided sheet, with the order's lines that went with it. */
    zelvoMdCargoRight?: {
      zelvoMdCargoRightsItemList?: { srvServiceOrderItemId: Id }[] | null
    } | null
  } | null>(`${BIZ.STORE_ORDER}/cargoRights/getObsoleteCargoDetialById`, { id }, { codes })
