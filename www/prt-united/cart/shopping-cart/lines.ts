import { enums } from '../../frame/enums'
import type { CartGroup, CartLine, CartSection } from './api'

const { cartGroupType, productSource, productStatus, selfProductSource } = enums

/** Groups of lines that stand together: all of a store, or the quotes of one demand. */
export interface CartCard {
  storeId: CartSection['id']
  /** Only goods for cars stand under their store's name. */
  storeName?: string
  groups: CartGroup[]
}

/** The first group tells what a store's section is; of some kinds the cart shows nothing. */
export const cardsOf = (sections: CartSection[]): CartCard[] =>
  sections.flatMap(({ id: storeId, name: storeName, itemInfos }) => {
    const groups = itemInfos ?? []
    if (groups[0]?.type === cartGroupType.Car) return [{ storeId, storeName, groups }]
    const isQuoted = groups[0]?.type === cartGroupType.Enquiry
    return isQuoted ? groups.map((group) => ({ storeId, groups: [group] })) : []
  })

/** The mall's own goods, of which it knows the stock. */
export const isOwn = (line: CartLine) => selfProductSource.includes(line.productSource)

export const stockOf = (line: CartLine) => line.cartStockInfo?.inventoryAmount ?? 0

const isAvailable = (line: CartLine) =>
  line.productStatus === productStatus.Normal && (!isOwn(line) || stockOf(line) !== 0)

export const isInvalid = (line: CartLine) => line.productStatus === productStatus.ProductInvalid

/** Why the line can't be bought, where its picture tells it. */
export function faultOf(line: CartLine) {
  if (isInvalid(line)) return '已失效'
  return line.productStatus === productStatus.ProductOffShelf ? '已下架' : undefined
}

/** The most pieces of the line that the cart takes. */
export function mostOf(line: CartLine) {
  if (line.limitMaxNum === undefined) return 99
  return line.limitMaxNum ?? (stockOf(line) || 999)
}

/** A line with what it stands in. */
export interface PlacedLine {
  line: CartLine
  group: CartGroup
  storeId: CartSection['id']
}

export const linesOf = (cards: CartCard[]): PlacedLine[] =>
  cards.flatMap(({ storeId, groups }) =>
    groups.flatMap((group) => (group.itemInfos ?? []).map((line) => ({ line, group, storeId }))),
  )

/** The lines of the group that can be ordered; the others can only be taken out. */
export const choosableIn = ({ disabled, itemInfos }: CartGroup) =>
  disabled ? [] : (itemInfos ?? []).filter(isAvailable)

const kindsOf = <Value>(values: Value[]) => new Set(values).size

/** Why these lines can't be ordered together. */
export function whyNotTogether(lines: PlacedLine[]): string | undefined {
  const forCars = lines.filter(({ group }) => group.type === cartGroupType.Car)
  const quotes = lines.filter(({ group }) => group.type === cartGroupType.Enquiry)
  const goods = forCars.flatMap(({ line }) => line.metaPid ?? [])
  if (forCars.length && quotes.length) return '适配商品和询报价商品不支持同时下单'
  if (kindsOf(forCars.map(({ storeId }) => storeId)) > 1) return '不支持跨门店同时下单'
  if (kindsOf(quotes.map(({ group }) => group.id)) > 1) return '不同需求单不支持同时下单'
  if (kindsOf(goods) < goods.length) return '暂不支持不同车型的相同商品合并下单'
  return undefined
}

/** The cards without these lines, and without what they leave empty. */
export const without = (cards: CartCard[], ids: CartLine['id'][]): CartCard[] =>
  cards
    .map((card) => ({
      ...card,
      groups: card.groups
        .map((group) => ({
          ...group,
          itemInfos: (group.itemInfos ?? []).filter(({ id }) => !ids.includes(id)),
        }))
        .filter(({ itemInfos }) => itemInfos.length),
    }))
    .filter(({ groups }) => groups.length)

/** By `enums.productSource`: a supplier's goods, and the mall's own in a demand. */
export const isFromSupplier = (line: CartLine) => line.productSource === productSource.EnquiryOut
export const isOwnQuote = (line: CartLine) => line.productSource === productSource.EnquirySelf
