/*
 * Builds the order request for the two kinds of older settlement and sends it. Goods from a
 * purchase demand are ordered group by group, each with its own delivery and note. Goods from the
 * shop's cart have one delivery and one note for the whole order, while their lines keep the
 * warehouses they come from. Both kinds end in the same tracking of success or failure.
 */
import { apis } from '../../../frame/apis'
import { http } from '../../../frame/http'
import { scTrack } from '../../../frame/scTrack'
import type { PaymentType } from '../payment'
import { sentTo, technicianOf } from '../receiver'
import type { Receiver, SettleInfo } from '../settleInfo'
import type { OlderOrder } from './api'

/**
 * All that a request is built from; the builders read it without changing it.
 */
export interface OlderSubmission {
  handedOver: SettleInfo
  order: OlderOrder
  receiver: Receiver
  payment?: PaymentType
}

/** Of quotes from a purchase demand. */
export const demandOrderOf = ({ handedOver, order, receiver, payment }: OlderSubmission) => ({
  addressInfo: sentTo(order.userAddressInfo, receiver),
  leaveMessage: '',
  noPasswordPay: false,
  paymentMethod: payment?.paymentMethodId,
  productGroups: order.productGroups.map((group) => ({
    deliveryDetail: group.deliveryDetail,
    deliveryType: group.curDeliveryTypeInfo?.deliveryType || 9,
    deliveryTypeDesc: group.curDeliveryTypeInfo?.deliveryDesc,
    items: group.productList.map(({ productCount, quoteItemId, metaPid, cartId }) => ({
      amount: productCount,
      quoteItemId,
      metaPid,
      cartId,
    })),
    leaveMessage: group.notes ?? '',
    warehouseId: group.warehouseId,
  })),
  salesId: '',
  technicianId: receiver.uid,
  userName: handedOver.dm,
  cartItemList: handedOver.chooseIds,
  businessSign: order.commission === 1 ? ['commission'] : [],
})

/** Of goods from the shop's own cart, which are shown as one group. */
export function goodsOrderOf({ handedOver, order, receiver, payment }: OlderSubmission) {
  // The merged group carries the user's choices. It is undefined for an order without groups,
  // hence the optional access below.
  const [group] = order.productGroups
  // Choices come from the shown group, but the lines come from the sent groups, because merging
  // keeps just the first group's warehouse. An unchosen delivery is sent as null here, not as the
  // default type that a demand order uses.
  return {
    addressInfo: sentTo(order.userAddressInfo, receiver),
    paymentMethod: payment?.paymentMethodId,
    leaveMessage: group?.notes,
    deliveryInfo: group?.deliveryDetail,
    cartItemIds: handedOver.chooseIds,
    shoppingDetails: order.sentGroups.flatMap(({ productList, warehouseId }) =>
      productList.map(({ userProductId, productCount }) => ({
        userProductId,
        quantity: productCount,
        groupId: '',
        group: false,
        warehouseId,
      })),
    ),
    technicianInfo: technicianOf(receiver),
    deliveryType: group?.curDeliveryTypeInfo?.deliveryType || null,
    deliveryTypeDesc: group?.curDeliveryTypeInfo?.deliveryDesc ?? null,
    orderChannel: 25,
    orderSubType: 1,
    noPasswordPay: false,
    uesRegisterAddressId: false,
    cartType: 'assist_adaptation_olvane_car',
  }
}

async function submitGoods(submission: OlderSubmission) {
  const path = apis.submitOrderForQuintel
  const placed = await http.ask<{ orderIds?: string[]; orderNos?: string[] } | null>(
    path,
    goodsOrderOf(submission),
  )
  // Without order ids the result is falsy, which counts as a failure. With ids but no numbers it
  // is an empty list, which is truthy and still counts as placed.
  return placed?.orderIds && (placed.orderNos ?? [])
}

/** Orders the goods; gives the orders' numbers. */
export async function submitOlderOrder(submission: OlderSubmission) {
  // The source also decided whether the groups were merged when the order was loaded, so it has to
  // pick the matching request here.
  const isFromDemand = submission.order.orderSource === 'ENQUIRY_SOURCE'
  const kind = isFromDemand ? '询价订单' : '普通订单'
  const track = (outcome: string, paramsStr?: string) =>
    scTrack(kind + outcome, { event_position: 'SettlementOld', paramsStr })
  try {
    const orderNos = isFromDemand
      ? await http.ask<string[] | undefined>(apis.createEnquiryOrder, demandOrderOf(submission))
      : await submitGoods(submission)
    // An answer without orders is tracked as failed but not thrown, so callers have to check for a
    // missing result.
    track(orderNos ? '提交成功' : '提交失败')
    return orderNos
  } catch (failure) {
    // The failure is tracked with its message and passed on, so that the caller can still react to
    // it.
    track('提交失败', (failure as { message?: string }).message)
    throw failure
  }
}
