import { core } from '@saas/frame/core'
import { eventName } from '@saas/frame/eventNames'
import type { Id } from '@saas/frame/types'
import type { OrderGoodsLine, OrderServiceLine } from '@saas/orders/lines/line'

/** The lines of an order, or those of them that cards pay for. */
export interface OrderLines {
  services: OrderServiceLine[]
  /** Wash orders have none. */
  goods?: OrderGoodsLine[]
}

export type CardLineGroups = [
  services: { title: string; items: OrderServiceLine[] },
  goods: { title: string; items: OrderGoodsLine[] },
]

/** All that count cards pay for on an order, from now on; see `withCardItems`. */
export const CARD_ITEMS_SELECTED = eventName<[CardLineGroups, 'card']>(
  'cardServiceGoodsSelectSubmit',
)

/** Lets the user choose what the customer's count cards pay for on an order. */
export const openOrderItems = ({
  inForm,
  ...order
}: {
  customerId: Id
  /** The class of the order's car. */
  vehicleType?: string
  orderId?: Id
  /** The lines as they stand in the form. */
  inForm: OrderLines
  /** The lines of the saved order. */
  saved?: OrderLines
}) =>
  core.router.push({
    name: 'selectDetailCardService',
    params: {
      ...order,
      vehicleType: order.vehicleType || 'A',
      onlyService: String(!inForm.goods),
      inForm,
    },
  })
