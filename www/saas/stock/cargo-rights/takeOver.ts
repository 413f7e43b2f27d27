import type { GoodsItem } from '@saas/goods/offer'
import type { TakenGoods } from './api'

/** What can be taken over of some goods, whatever has been typed. */
export const possibleCount = (count: number, { zelvoAvailableNum }: GoodsItem) =>
  Math.max(1, Math.min(count, zelvoAvailableNum))

/** Goods picked again add to what the sheet has, up to what the suppliers have left. */
export function takeOver(sheet: TakenGoods[], picked: TakenGoods[]): TakenGoods[] {
  const goods = new Map(sheet.map((line) => [String(line.goodsId), line]))
  for (const line of picked) {
    const known = goods.get(String(line.goodsId))?.quantity ?? 0
    const quantity = possibleCount(known + line.quantity, line)
    goods.set(String(line.goodsId), { ...line, quantity })
  }
  return [...goods.values()]
}
