import type { Id } from '@saas/frame/types'
import type { HourHundredths } from '@saas/frame/utils/hours'
import type { Fen, Yuan } from '@saas/frame/utils/money'

/** The use of a count card that pays for a line. */
export interface CardUse {
  cardId?: Id
  cardName?: string
  cardNo?: string
  customerId?: Id
  customerName?: string
  usedQuantity: 1
}

/** A technician of a service. */
export interface Assignee {
  assigneeId: Id
  assigneeName: string
  /** 1: in charge of it. */
  orderNumber: 0 | 1
}

/** The backend tells them in any order. */
export const inChargeFirst = (assignees?: readonly Assignee[] | null) =>
  [...(assignees ?? [])].sort((one, other) => other.orderNumber - one.orderNumber)

/** A service or goods on an order. Forms edit it in the very shape in which it is saved. */
interface OrderLine {
  /** Only saved lines have one. */
  id?: Id
  goodsId?: Id
  goodsCode?: string
  name: string
  /** What one of it, or an hour, costs here. */
  price: Fen
  /** What it costs by the shop's list. */
  sellPrice?: Fen
  discountAmount?: Fen
  /** As they were saved; a form computes them anew. */
  amount?: Fen
  actualAmount?: Fen
  /** Who sold it. */
  adviserId?: Id
  adviserName?: string
  /** Picked by hand, taken from a member card, or found to fit the car. */
  inputSource?: 'MANUAL' | 'CARD' | 'ADAPT'
  /** Until the line is saved, its card stands in these. */
  cardId?: Id
  cardName?: string
  cardNo?: string
  /** One use of the card is worth this. */
  cardPrice?: Yuan
  cardConsumptionReq?: CardUse | null
  /** The line stands in the place of another item of the card, which these name. */
  isReplaced?: boolean
  replaceGoodsId?: Id
  replaceGoodsCode?: string
  replaceName?: string
  /** The same item as the shop offers it today. */
  replaceItemInfo?: object
}

/** `price` is for an hour. */
export interface OrderServiceLine extends OrderLine {
  quantity: HourHundredths
  /** On lines just picked, and in wash orders. */
  serviceCode?: string
  productTypeCode?: string
  /** "CLOUD": offered by the platform. */
  goodsSource?: string
  /** Who does it. */
  assigneeId?: Id
  assigneeName?: string
  assignees?: Assignee[] | null
  assigneeNames?: string[] | null
}

/** What the line's goods are, and where they come from. */
interface Goods {
  goodsBrand?: string
  goodsModel?: string
  goodsSpecification?: string
  unit?: string
  /** "prt": held for the shop by the parts mall; its own otherwise. */
  cargoSource?: 'saas' | 'prt'
  /** The shop's own stock. */
  usedNum?: number
  /** What the parts mall holds for the shop. */
  zelvoAvailableNum?: number
}

export interface OrderGoodsLine extends OrderLine, Goods {
  quantity: number
  /** Taken out of stock for the order so far. */
  requisitionedQuantity?: number
}

/** A line of a sale order. */
export interface SaleGoodsLine extends OrderLine, Goods {
  quantity: number
  model?: string
  wholesalePrice?: Fen | null
  /** Sold at the retail price, 0, or at the wholesale price, 1. */
  priceType?: 0 | 1
}

/** The card that pays for a line, if any. */
export const cardIdOf = ({ cardId, cardConsumptionReq }: Partial<OrderLine>) =>
  String(cardConsumptionReq?.cardId || cardId || '')

export const isCardLine = ({ cardId, cardConsumptionReq }: Partial<OrderLine>) =>
  Boolean(cardId || cardConsumptionReq)

/** Lines for a form to write into: a saved order keeps its own. */
export const copied = <Line extends object>(lines?: readonly Line[] | null): Line[] =>
  (lines ?? []).map((line) => ({ ...line }))

/** Saved lines that a form has dropped: the backend deletes what comes with its id alone. */
export function removedLines(
  now: readonly { id?: Id }[],
  saved: readonly { id?: Id }[] | null | undefined,
) {
  const kept = new Set(now.map(({ id }) => String(id)))
  return (saved ?? []).filter(({ id }) => !kept.has(String(id))).map(({ id }) => ({ id }))
}
