import type { GoodsItem, ServiceItem } from '@saas/goods/offer'
import type { OrderGoodsLine, OrderServiceLine } from './line'

// A line keeps all that the backend tells of its item, except the id: that would pass for the line's.
// It is emptied, not left out, for pickers lay the line over the item.

/** A service that was picked: for its usual hours, at the shop's price. */
export function serviceLineOf({ id, ...item }: ServiceItem): OrderServiceLine {
  const price = item.hourPrice ?? 0
  return {
    ...item,
    id: undefined,
    goodsId: id,
    goodsCode: item.serviceCode,
    name: item.serviceName,
    price,
    sellPrice: price,
    quantity: item.costHour ?? 0,
    discountAmount: 0,
    inputSource: 'MANUAL',
  }
}

/** Goods that were picked, at the shop's price. */
export const goodsLineOf = ({ id, ...item }: GoodsItem, quantity = 1): OrderGoodsLine => ({
  ...item,
  id: undefined,
  goodsId: id,
  name: item.goodsName,
  goodsBrand: item.brandName,
  goodsSpecification: item.specification,
  price: item.sellPrice,
  quantity,
  discountAmount: 0,
  inputSource: 'MANUAL',
})
