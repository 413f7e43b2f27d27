import type { SelectionCartGroup } from '@saas/components/cart/selectionCart'
import { eventName } from '@saas/frame/eventNames'
import type { Yuan } from '@saas/frame/utils/money'
import { serviceSums } from '@saas/orders/amounts/prices'
import type { OrderGoodsLine, OrderServiceLine } from '@saas/orders/lines/line'
import { goodsLineOf, serviceLineOf } from '@saas/orders/lines/newLine'
import type { GoodsItem, ServiceItem } from '../offer'

/** A service that was picked: a line for an order, with what the cart needs of it. */
export type PickedService = OrderServiceLine &
  Omit<ServiceItem, 'id'> & {
    type: 1
    count: number
    /** The work on a car of the class asked for. */
    originalPrice: Yuan
  }

export type PickedGoods = OrderGoodsLine &
  Omit<GoodsItem, 'id'> & {
    type: 2
    count: number
    stepper: true
    min: number
    max?: number
  }

/** The choice as its opener gets it: services first. */
export type ServiceGoodsGroups = [
  services: SelectionCartGroup<PickedService>,
  goods: SelectionCartGroup<PickedGoods>,
]

/** Services and goods that were picked for an order, a card or an activity. */
export const SERVICE_GOODS_SELECTED = eventName<ServiceGoodsGroups>('serviceGoodsSelectSubmit')

/** Goods that were picked for a sale order. */
export const SALE_GOODS_SELECTED = eventName<PickedGoods[]>('selectSaleGood')

/** Services of the shop that were picked; receivers go by their codes. */
export const SERVICES_SELECTED = eventName<{ code: string; name: string }[]>('selectService')

export function pickedService(item: ServiceItem): PickedService {
  const line = serviceLineOf(item)
  return { ...item, ...line, type: 1, count: 1, originalPrice: serviceSums(line).amount / 100 }
}

export const pickedGoods = (item: GoodsItem): PickedGoods => ({
  ...item,
  ...goodsLineOf(item),
  type: 2,
  count: 1,
  stepper: true,
  min: 1,
})

/** Orders know what the cart counts as their lines' quantity. */
export const counted = (lines: PickedGoods[]) =>
  lines.map((line) => ({ ...line, quantity: line.count }))
