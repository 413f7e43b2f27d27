import { price } from '@mall/filters'
import { toChineseNumber } from '@mall/utils/chineseNumber'
import { arrivalText, joined, preparationText } from '../../frame/arrivalTexts'
import type { QuoteItem } from './api'

/** How long the supplier needs to get goods that aren't in stock. */
export function orderingText(quote: QuoteItem) {
  const { itemTimeArrivalMin = 0 } = quote
  return preparationText(quote) || `${Math.floor(itemTimeArrivalMin / (24 * 60))}天`
}

/** From where the goods come, when, and how far that is: "上海发货 | (预计45分钟达 | 8.2km)". */
export function deliveryText(quote: QuoteItem) {
  const { itemSrc, pointOfOrigin, distributionTime, distanceStr } = quote
  const way = joined(distributionTime && `预计${arrivalText(distributionTime)}`, distanceStr)
  return joined(itemSrc !== 1 && pointOfOrigin && `${pointOfOrigin}发货`, way && `(${way})`)
}

const cut = (text: string) => (text.length > 8 ? `${text.slice(0, 8)}...` : text)

const brandTags: Record<string, string> = {
  Factory: '原厂',
  InternationalBrand: '国际品牌',
  DetachedPart: '拆车件',
  DomesticBrand: '国内品牌',
}

interface QuoteTag {
  text: string
  look?: 'accent' | 'recommended' | 'warning'
}

/** What speaks for a quote, or against it, in a few words each. */
export function quoteTags(quote: QuoteItem): QuoteTag[] {
  const { marketingLabel, brandTag = '', warrantyItemList, cpTireRof, productionCycle } = quote
  const warranties = (warrantyItemList ?? []).filter(({ value, unit }) => value && unit).slice(0, 3)
  const tags: (QuoteTag | false)[] = [
    !!marketingLabel && { text: marketingLabel, look: 'accent' },
    !!quote.hotSellBrand && { text: '热销品牌', look: 'accent' },
    !!quote.suggestProduct && { text: '甄选强推', look: 'recommended' },
    brandTag in brandTags && { text: brandTags[brandTag]! },
    ...warranties.map(({ value, unit }) => ({ text: `质保${cut(`${value}${unit}`)}` })),
    quote.courierWay === 'PrtWay' && { text: 'Partora快送', look: 'accent' },
    cpTireRof === true && { text: '缺气保用(防爆)', look: 'accent' },
    cpTireRof === false && { text: '非缺气保用', look: 'accent' },
    !!productionCycle && { text: `周期${productionCycle}`, look: 'warning' },
  ]
  return tags.filter((tag) => !!tag)
}

/** What a tyre costs when one buys more of them: "二条价：¥545.00". */
export const tyrePrices = ({ tireTakePriceModuleTypeList }: QuoteItem) =>
  (tireTakePriceModuleTypeList ?? []).flatMap(({ num, takePrice }) =>
    num ? [`${toChineseNumber(num)}条价：¥${price(takePrice)}`] : [],
  )
