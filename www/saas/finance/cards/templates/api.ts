import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'
import { CARD_EXPIRY_TYPES } from '../../values'
import type { CardLine } from '../cardLines'

export const COUNT_CARD = 1
/** Made for an activity: the shop can only switch it on and off. */
export const ACTIVITY_CARD = 2

export const templateTypes = [
  { value: COUNT_CARD, label: '次卡' },
  { value: ACTIVITY_CARD, label: '活动' },
]

/** How long a card is valid: see `CARD_EXPIRY_TYPES`. */
export const MONTHS = 0
export const FOREVER = 1
export const DAYS = 2
export const UNTIL = 3

/** What cards are sold from. */
export interface CardTemplate {
  /** A new one has none yet. */
  id?: Id
  cardName: string
  type: number
  cardTypeCode: 'COUNTING_CARD'
  status: 'ENABLE' | 'DISABLE'
  /** 1: car owners see it. */
  isShow: number
  expiryType: number
  expiryTypeDesc?: string
  /** Months. A stored 0 is forever too. */
  expiryPeriod?: number | ''
  expiryDay?: number | ''
  expiryDate?: Time
  forever?: boolean | null
  /** With all that comes with it, at its usual price. */
  faceAmount: Yuan
  /** What it is sold for. */
  actualAmount: Yuan
  rechargeAmount: Yuan
  /** The bonus on stored value. */
  presentAmount: Yuan
  updateTime?: string
  cardTemplateItemModelList: CardLine[]
}

export type TemplateQuery = PageQuery & {
  /** A part of the name. */
  query: string
  status: CardTemplate['status']
  type: number
}

/** The picker hands over a whole template, with its lines. */
export const CARD_TEMPLATE_SELECTED = eventName<CardTemplate>('cardManage_selectCard')

const CARD = `${BIZ.STORE_MARKETING}/card`

export const getCardTemplates = (data: TemplateQuery) =>
  post<PageData<Omit<CardTemplate, 'cardTemplateItemModelList'> & { id: Id }>>(
    `${CARD}/getCardTemplateList`,
    data,
  )

const codes = {
  type: Number,
  isShow: Number,
  expiryType: Number,
  expiryPeriod: Number,
  expiryDay: Number,
  measuredQuantity: Number,
  actualAmount: Number,
}

export async function getCardTemplate(id: Id) {
  const template = await request<CardTemplate | null>(`${CARD}/getCardTemplateInfoById`, {
    params: { id },
    codes,
    whole: { cardTemplateItemModelList: [] },
  })
  const expiryTypeDesc = CARD_EXPIRY_TYPES[template?.expiryType ?? -1]
  return template && { ...template, ...(expiryTypeDesc && { expiryTypeDesc }) }
}

/** Takes the whole record; one without an id is new. */
export const saveCardTemplate = (data: CardTemplate) => post(`${CARD}/saveCardTemplate`, data)
