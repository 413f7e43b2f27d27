import { sumOf } from '@shared/sumOf'
import type { Id } from '@saas/frame/types'
import { formatPrice } from '@saas/frame/utils/money'
import { multiply } from '@saas/frame/utils/numberUtils'
import type { CardLine } from '../cardLines'
import { type CardTemplate, COUNT_CARD, getCardTemplate, MONTHS } from './api'

/** A template in its form. */
export interface TemplateDraft extends Omit<CardTemplate, 'cardTemplateItemModelList'> {
  services: CardLine[]
  goods: CardLine[]
}

const newTemplate = (): TemplateDraft => ({
  cardName: '',
  type: COUNT_CARD,
  cardTypeCode: 'COUNTING_CARD',
  status: 'ENABLE',
  isShow: 1,
  expiryType: MONTHS,
  expiryTypeDesc: '有效月数',
  expiryPeriod: '',
  forever: false,
  faceAmount: 0,
  actualAmount: 0,
  rechargeAmount: 0,
  presentAmount: 0,
  services: [],
  goods: [],
})

export async function beginTemplate({ id }: { id?: Id }) {
  if (!id) return newTemplate()
  const stored = await getCardTemplate(id)
  if (!stored) return undefined
  const { cardTemplateItemModelList: lines, ...template } = stored
  return {
    ...template,
    services: lines.filter(({ type }) => type === 1),
    goods: lines.filter(({ type }) => type !== 1),
  }
}

/** What one of it costs without a card: the whole work, or a piece. */
const usualPrice = ({ type, originalPrice, price }: CardLine) =>
  (type === 1 ? originalPrice : price) ?? 0

/** "工费 ￥102.00" */
export const usualPriceText = (line: CardLine) =>
  `${line.type === 1 ? '工费' : '原单价'} ${formatPrice(usualPrice(line), 1)}`

/** The bonus on stored value is worth something, but isn't sold. */
export function totalsOf({ services, goods, rechargeAmount, presentAmount }: TemplateDraft) {
  const lines = [...services, ...goods]
  const totalOf = (priceOf: (line: CardLine) => number | '' | undefined) =>
    sumOf(lines, (line) => multiply(priceOf(line) || 0, line.measuredQuantity || 0))
  const sum = (...amounts: unknown[]) => sumOf(amounts, Number)
  return {
    faceAmount: sum(totalOf(usualPrice), rechargeAmount, presentAmount),
    actualAmount: sum(
      totalOf(({ cardPrice }) => cardPrice),
      rechargeAmount,
    ),
  }
}

export const templateOf = ({ services, goods, ...template }: TemplateDraft): CardTemplate => ({
  ...template,
  cardTemplateItemModelList: [...services, ...goods],
})
