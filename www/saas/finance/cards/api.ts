import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen, Yuan } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { GoodsItem, ServiceItem } from '@saas/goods/offer'
import type { CardLine } from './cardLines'

/** What a sold card entitles to, and what of it is left. */
export interface SoldCardLine extends CardLine {
  usedQuantity: number
  remainQuantity: number
}

/** A count card that a customer has bought. */
export interface MemberCard {
  /** Of the card's order; among a customer's usable cards it is the card's own. */
  id: Id
  /** The card's own. */
  cardId?: Id
  cardNo?: string
  cardName?: string
  /** A word for the user. */
  cardStatus?: string
  /** "FINISHED": nothing is left on it. */
  cardStatusCode?: 'ACTIVATED' | 'EXPIRED' | 'FINISHED'
  paymentStatus?: 'PAYMENT_OK' | 'PAYMENT_NOT'
  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
  salesmanName?: string
  /** When it was sold. */
  createTime?: Time
  /** It never expires. */
  forever?: boolean | number | null
  expiryDate?: Time
}

/** With what is on it. */
export interface CardDetail extends MemberCard {
  /** The stored value that came with it, and the bonus. */
  rechargeAmount?: Yuan | null
  presentAmount?: Yuan | null
  cardServiceItem: SoldCardLine[]
  cardGoodsItem: SoldCardLine[]
}

type Filed = {
  businessCategoryCode?: string
  businessCategoryName?: string
  originalPrice?: Fen
  cardPrice?: Yuan | null
}

/** Where the goods lie. */
type Stocked = {
  goodsCode?: string
  productId?: Id
  warehouseId?: Id
  warehouseName?: string
  locationId?: Id
  locationCode?: string
}

/** A service or goods that can be taken from cards. */
export interface CardItem {
  id?: Id
  /** Services and goods share their ids. */
  goodsId: Id
  /** How often it can still be taken. */
  remainQuantity: number
  /** What the card counts for one. */
  cardPrice?: Yuan | null
  service?: (ServiceItem & Filed) | null
  goods?: (GoodsItem & Filed & Stocked) | null
}

/** An item that a card pays for, once. */
export interface CardItemUse extends Omit<CardItem, 'remainQuantity'> {
  cardId: Id
  cardName?: string
  cardNo?: string
}

export const SERVICES = 1
export const GOODS = 2
export type CardItemType = typeof SERVICES | typeof GOODS

const CARD = `${BIZ.STORE_MARKETING}/mini/card`
const WORK_ORDER = `${BIZ.STORE_ORDER}/order/mini/workOrder`

const codes = {
  forever: Number,
  rechargeAmount: Number,
  presentAmount: Number,
  measuredQuantity: Number,
  usedQuantity: Number,
  remainQuantity: Number,
}

/** By the id of the card's order. */
export const getCardDetail = (cardOrderId: Id) =>
  post<CardDetail | null>(
    `${BIZ.STORE_MARKETING}/mini/cardOrder/query`,
    { cardOrderId },
    { codes, whole: { cardServiceItem: [], cardGoodsItem: [] } },
  )

/** The cards that the customer can use. */
export async function getUserCardList(data: {
  customerId: Id
  customerPhoneNumber?: string
}): Promise<MemberCard[]> {
  const cards = await post<(MemberCard & { date?: Time })[] | null>(`${CARD}/query`, {
    ...data,
    cardStatus: 'ACTIVATED',
  })
  return (cards ?? []).map(({ date, ...card }) => ({ ...card, expiryDate: date }))
}

const itemOptions = { codes, whole: [{ remainQuantity: 0 }] }

/** What is on one card. Some items have their price on it only beside the service or goods. */
export async function getCardServiceGoods(data: {
  search: string
  cardId: Id
  type: CardItemType
}) {
  const items = await post<CardItem[]>(`${CARD}/queryCardItem`, data, itemOptions)
  return items.map((item) => ({
    ...item,
    cardPrice: item.cardPrice ?? item.service?.cardPrice ?? item.goods?.cardPrice,
  }))
}

/** What is on all cards of a customer, for a car of that class. */
export const queryCardItemByCustomer = (data: {
  search: string
  customerId: Id
  vehicleType: string
  type: CardItemType
}) => post<CardItem[]>(`${CARD}/queryCardItemByCustomer`, data, itemOptions)

/** Finds the cards that pay for so many of each item: first those that expire first. */
export const allotCardItem = (data: {
  goodsNumMap: Record<string, number>
  customerId: Id
  vehicleType: string
}) => post<CardItemUse[] | null>(`${CARD}/allotCardItem`, data)

/** What a write-off takes from the card. */
export interface WrittenOffItem extends Filed, Stocked {
  goodsId: Id
  goodsName: string
  goodsBrand?: string
  goodsSpecification?: string
  unit?: string
  productTypeCode: 'SERVICE' | 'GOODS'
  price?: Fen | null
  sellPrice: Fen | null
  cardPrice?: Yuan | null
  /** Pieces, or the hundredths of an hour that the service takes. */
  quantity: number
  usedNum: 1 | null
}

/** Takes items from a card at once. Gives the order that the backend makes for it. */
export const directappliedcard = (
  { cardId, cardName, cardNo, customerId, customerName, customerPhoneNumber }: MemberCard,
  items: WrittenOffItem[],
) =>
  post<{ serviceOrderId: Id }>(`${WORK_ORDER}/directappliedcard`, {
    cardId,
    cardName,
    cardNo,
    customerId,
    customerName,
    customerPhone: customerPhoneNumber,
    items,
    platformSource: 'H5',
  })

export interface WriteOffResult {
  /** How many were taken this time, by the items' `goodsId`. */
  applyResult?: Record<string, number> | null
  /** The goods have no cost yet: their purchase is still to be entered. */
  needPurchase?: boolean
}

export const cardconsumption = (data: { cardId: Id; serviceOrderId: Id }) =>
  post<WriteOffResult>(`${WORK_ORDER}/cardconsumption/num`, data)
