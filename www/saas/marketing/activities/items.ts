import { sumOf } from '@shared/sumOf'
import type { Fen } from '@saas/frame/utils/money'
import { multiply } from '@saas/frame/utils/numberUtils'
import type { PickedGoods, PickedService, ServiceGoodsGroups } from '@saas/goods/pickers/picked'
import type { ActivityItem } from './api'

/** What an activity offers. The same service may stand there twice: items are told apart as records. */
export interface ActivityItems {
  services: ActivityItem[]
  goods: ActivityItem[]
}

/** Its price in the activity is still to be typed. */
const itemOfPick = (pick: PickedService | PickedGoods): ActivityItem => ({
  goodsId: pick.goodsId!,
  goodsCode: pick.goodsCode,
  goodsName: pick.name,
  goodsType: pick.type === 1 ? 1 : 0,
  itemQuantity: pick.count,
  originalPrice: pick.price,
  actualPrice: '',
})

export const pickedItems = ([services, goods]: ServiceGoodsGroups): ActivityItems => ({
  services: services.items.map(itemOfPick),
  goods: goods.items.map(itemOfPick),
})

/** Those of the picked that don't stand in the form yet. */
export function newAmong(picked: ActivityItem[], items: readonly ActivityItem[]) {
  const known = new Set(items.map(({ goodsId }) => String(goodsId)))
  return picked.filter(({ goodsId }) => !known.has(String(goodsId)))
}

/** What customers pay for it: the price of a service is that of the whole work. */
export const amountOf = ({ goodsType, actualPrice, itemQuantity }: ActivityItem): Fen =>
  Number(multiply(actualPrice || 0, goodsType === 0 ? itemQuantity || 0 : 1))

export function totalsOf({ services, goods }: ActivityItems) {
  const items = [...services, ...goods]
  return {
    price: sumOf(items, amountOf),
    listPrice: sumOf(items, (item) => multiply(item.originalPrice || 0, item.itemQuantity || 0)),
  }
}
