import type { SaleGoodsLine } from './line'

/** What the goods cost by the list that the line goes by: for customers, or for dealers. */
const listPrice = ({ priceType, sellPrice, wholesalePrice }: SaleGoodsLine) =>
  (priceType ? wholesalePrice : sellPrice) || 0

export const listPriceOf = (line: SaleGoodsLine) => ({
  label: line.priceType ? '批发价' : '零售价',
  price: listPrice(line),
})

/** Goes by the other list. A saved price, and one that the user has typed, stay. */
export function switchPriceType(line: SaleGoodsLine) {
  const isListed = line.price === listPrice(line)
  line.priceType = line.priceType ? 0 : 1
  if (isListed && !line.id) line.price = listPrice(line)
}
