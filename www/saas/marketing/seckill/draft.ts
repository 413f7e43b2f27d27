import type { Id } from '@saas/frame/types'
import { END_OF_DAY, parseTime2Str } from '@saas/frame/utils/timeUtils'
import { getSeckill, getSeckillTemplate, type SeckillDraft } from './api'
import { listPriceOf } from './items'

/** A flash sale in its form; what its lines cost is worked out of them. */
export type SeckillForm = Omit<SeckillDraft, 'originalPrice' | 'templateId'>

/** What is written: a new sale, also by a template, or the one of that id, or a copy of it. */
export interface SeckillTask {
  id?: string
  /** "onShelf" sells again what is off the shelf, as a new sale. */
  type?: string
  tempId?: string
}

export const isEdit = ({ id, type }: SeckillTask) => !!id && type !== 'onShelf'

const newSeckill = (): SeckillForm => ({
  activityTitle: '',
  headImage: '',
  startTime: '',
  endTime: '',
  newPrice: '',
  cadCardExpiryDateType: 3,
  cadCardExpiryDateDay: 365,
  cadCardExpiryDateTime: parseTime2Str(undefined, END_OF_DAY),
  sellNumberType: 2,
  sellNumber: '',
  soloSellNumberType: 1,
  soloSellNumber: 1,
  rulesInfo: '',
  storeInfo: '',
  serviceItems: [],
  goodsItems: [],
})

async function storedSeckill(id: Id): Promise<SeckillForm | undefined> {
  const stored = await getSeckill(id)
  if (!stored) return undefined
  const { cadCardExpiryDateDay, cadCardExpiryDateTime, soloSellNumber } = newSeckill()
  return {
    ...stored,
    cadCardExpiryDateDay: stored.cadCardExpiryDateDay || cadCardExpiryDateDay,
    cadCardExpiryDateTime: stored.cadCardExpiryDateTime || cadCardExpiryDateTime,
    soloSellNumber: stored.soloSellNumber || soloSellNumber,
  }
}

async function templateSeckill(tempId: Id): Promise<SeckillForm | undefined> {
  const template = await getSeckillTemplate(tempId)
  if (!template) return undefined
  const suggested = template.tempItemList.map((suggestItem) => ({ suggestItem }))
  return {
    ...newSeckill(),
    activityTitle: template.activityTitle,
    headImage: template.picUrl,
    rulesInfo: template.activityIntroduce ?? '',
    serviceItems: suggested.filter(({ suggestItem }) => suggestItem.goodsType !== 0),
    goodsItems: suggested.filter(({ suggestItem }) => suggestItem.goodsType === 0),
  }
}

export async function beginSeckill({ id, type, tempId }: SeckillTask) {
  if (tempId) return templateSeckill(tempId)
  if (!id) return newSeckill()
  const stored = await storedSeckill(id)
  if (!stored || isEdit({ id, type })) return stored
  const { id: _id, status: _status, ...copy } = stored
  return { ...copy, startTime: '', endTime: '' }
}

export const seckillOf = (form: SeckillForm): SeckillDraft => ({
  ...form,
  originalPrice: listPriceOf(form),
})

/** The limits that don't count are saved empty. The form keeps them: the backend may refuse. */
export const withoutIdleLimits = (sale: SeckillDraft): SeckillDraft => ({
  ...sale,
  cadCardExpiryDateDay: sale.cadCardExpiryDateType === 3 ? sale.cadCardExpiryDateDay : '',
  cadCardExpiryDateTime: sale.cadCardExpiryDateType === 2 ? sale.cadCardExpiryDateTime : '',
  sellNumber: sale.sellNumberType === 1 ? sale.sellNumber : '',
  soloSellNumber: sale.soloSellNumberType === 1 ? sale.soloSellNumber : '',
})
