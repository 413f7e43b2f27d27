import { price } from '@mall/filters'
import { isDraVikHost, isOlvaneHost } from '@mall/host/ua'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { scTrack } from '../../frame/scTrack'
import { orderedCart } from '../shopping-cart/hostCart'
import type { OrderAmounts } from './amounts'
import { type OrderConfirmInfo, platformType } from './delivery/api'
import { deliveryDetailOf, type OrderGroup } from './delivery/useOrderGroups'
import { isOnline, type PaymentType } from './payment'
import { sentTo, technicianOf } from './receiver'
import type { CartLineId, OrderSource, Receiver } from './settleInfo'

/** The cart lines to be ordered, and whose cart it is. */
export interface Selection {
  cartIdList: CartLineId[]
  orderSource?: OrderSource
  userName?: string
}

export interface Order extends OrderConfirmInfo<OrderGroup> {
  supportPaymentTypes?: PaymentType[] | null
}

export async function getOrder(selection: Selection): Promise<Order> {
  const path = isOlvaneHost() ? apis.getOrderConfirmPageForOlvane : apis.getOrderConfirmPageForH5
  const body = { ...selection, platformType: platformType() }
  const order = await http.ask<Partial<Order> | null>(path, body, silent)
  return {
    ...order,
    orderSource: selection.orderSource,
    productGroups: order?.productGroups ?? [],
  }
}

export interface Submission {
  selection: Selection
  order: Order
  amounts: OrderAmounts
  receiver: Receiver
  payment?: PaymentType
}

const isFromDemand = ({ orderSource }: Selection) => orderSource === 'ENQUIRY_SOURCE'

function hostCodes(selection: Selection) {
  const { platformType: platFormType, cartType } = orderedCart()
  const [ofDemand, ofGoods] = isDraVikHost() ? [99, 22] : [98, 25]
  return { platFormType, cartType, orderChannel: isFromDemand(selection) ? ofDemand : ofGoods }
}

export const requestOf = ({ selection, order, amounts, receiver, payment }: Submission) => ({
  ...hostCodes(selection),
  addressInfo: sentTo(order.userAddressInfo, receiver),
  orderType: isFromDemand(selection) ? 2 : 1,
  cartItemIds: selection.cartIdList,
  discountPrice: 0,
  originalFinalPrice: price(amounts.total),
  submitOrderGroups: [
    {
      traderId: order.traderId,
      deliveryDtoList: order.productGroups.map((group) => ({
        productInfoDtoList: group.productList.map(({ warehouseId, cartId }) => ({
          warehouseId,
          cartId,
        })),
        leaveMessage: group.notes ?? '',
        deliveryDetailInfo: deliveryDetailOf(group),
      })),
    },
  ],
  userId: order.userId,
  technicianInfo: technicianOf(receiver),
  orderDeliverPrice: price(amounts.freight),
  paymentMethod: payment?.paymentMethodId,
  commission: 0,
  totalFinalPrice: price(amounts.total),
})

interface Outcome {
  orderNos?: string[]
  message?: string
}

function track(submission: Submission, { orderNos, message }: Outcome) {
  const { cartItemIds, platFormType, totalFinalPrice } = requestOf(submission)
  scTrack(orderNos ? '订单提交成功' : '订单提交失败', {
    event_position: 'Settlement',
    paramsStr: JSON.stringify({
      orderType: isFromDemand(submission.selection) ? '询价订单' : '普通订单',
      cartItemIds,
      platFormType,
      totalFinalPrice,
      orderNos,
      paymentMethod: isOnline(submission.payment) ? '在线支付' : '货到付款',
      message,
    }),
  })
}

/** Orders the goods; gives the orders' numbers. */
export async function submitOrder(submission: Submission) {
  const path = isDraVikHost() ? apis.submitForDravik : apis.submitForOlvane
  let outcome: Outcome = {}
  try {
    outcome = (await http.ask<Outcome | null>(path, requestOf(submission))) ?? {}
    return outcome.orderNos
  } catch (failure) {
    outcome = failure as Outcome
    throw failure
  } finally {
    track(submission, outcome)
  }
}
