import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { parseTime2Date, type Time } from '@saas/frame/utils/timeUtils'
import type { MemberCard } from '../api'
import type { CardLine } from '../cardLines'

export type CardPayment = 'PAYMENT_OK' | 'PAYMENT_NOT'

export type SoldCardQuery = PageQuery & {
  paymentStatus: CardPayment
  /** A customer's name or phone. */
  condition: string
  customerId?: Id
}

const MARKETING = `${BIZ.STORE_MARKETING}/mini`

export const getSoldCards = (data: SoldCardQuery) =>
  post<PageData<MemberCard>>(`${MARKETING}/cardOrder/list`, data)

/** A card that is being sold, as its template has it but for the bonus and the end. */
export interface CardSale {
  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
  salesmanId?: Id
  salesmanName?: string
  cardTemplateId?: Id
  cardName?: string
  cardTemplateItemModelList: CardLine[]
  rechargeAmount: Yuan
  presentAmount: Yuan
  /** The template's. */
  originFaceAmount: Yuan
  originPresentAmount: Yuan
  faceAmount: Yuan
  actualAmount: Yuan | ''
  forever: boolean
  /** Its last second. */
  expiryDate?: Time
}

/** Gives the id of the order by which the card is paid. */
export const sellCard = ({ expiryDate, ...sale }: CardSale) =>
  post<Id>(`${MARKETING}/cardOrder/add`, {
    ...sale,
    isForever: sale.forever ? 1 : 0,
    expiryDate: expiryDate && parseTime2Date(expiryDate).getTime(),
  })

/** What an order has taken from a card. */
export interface CardUse {
  time: string
  serviceOrderId: Id
  serviceOrderTypeCode?: string
  item?: { serviceItemName: string; usedQuantity: number }[] | null
}

export const getCardUses = async (cardId: Id) =>
  (await request<CardUse[] | null>(`${MARKETING}/card/consumptionHistory`, {
    params: { cardId },
  })) ?? []

/** The customer's work and wash orders that aren't settled yet. */
export const getUnsettledOrders = (customerPhone: string) =>
  post<unknown[] | null>(`${BIZ.STORE_ORDER}/order/mini/workOrder/unsettlementlist`, {
    customerPhone,
  })

/** A sold card with what the shop changes on it. */
export interface EditedCard extends Omit<MemberCard, 'forever'> {
  forever: boolean
  operatorId?: Id
  operatorName?: string
  cardServiceItem: CardLine[]
  cardGoodsItem: CardLine[]
}

/** What is added to a card that was sold already has no price on it: nobody has paid for it. */
const withoutPrice = (line: CardLine) => (line.id ? line : { ...line, cardPrice: undefined })

export const saveCard = (card: EditedCard) =>
  post(`${MARKETING}/card/UpdateCrdCard`, {
    cardTypeCode: 'COUNTING_CARD',
    isShow: 1,
    ...card,
    forever: card.forever ? 1 : 0,
    expiryDate: card.expiryDate || null,
    cardServiceItem: card.cardServiceItem.map(withoutPrice),
    cardGoodsItem: card.cardGoodsItem.map(withoutPrice),
  })
