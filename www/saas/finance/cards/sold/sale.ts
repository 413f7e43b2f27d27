import { sumOf } from '@shared/sumOf'
import { END_OF_DAY, parseTime2Str } from '@saas/frame/utils/timeUtils'
import type { CardTemplate } from '../templates/api'
import type { CardSale } from './api'

export const newSale = (): CardSale => ({
  cardTemplateItemModelList: [],
  rechargeAmount: 0,
  presentAmount: 0,
  originFaceAmount: 0,
  originPresentAmount: 0,
  faceAmount: 0,
  actualAmount: 0,
  forever: false,
})

/** What a sale takes from its template: all of it, whatever was typed for another one. */
export function ofTemplate(template: CardTemplate): Partial<CardSale> {
  const { id, cardName, cardTemplateItemModelList, rechargeAmount, presentAmount } = template
  const { faceAmount, actualAmount, forever, expiryDate } = template
  const end = expiryDate ? parseTime2Str(expiryDate, END_OF_DAY) : null
  return {
    cardTemplateId: id,
    cardName,
    cardTemplateItemModelList,
    rechargeAmount,
    presentAmount,
    originFaceAmount: faceAmount,
    originPresentAmount: presentAmount,
    actualAmount,
    forever: !!forever,
    // Nobody buys a card that has ended.
    expiryDate: end && end >= parseTime2Str() ? end : null,
  }
}

/** The usual price, with the bonus of this sale. */
export const listPriceOf = ({ originFaceAmount, originPresentAmount, presentAmount }: CardSale) =>
  sumOf([originFaceAmount, -originPresentAmount, presentAmount], Number)
