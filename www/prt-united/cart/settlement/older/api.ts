import Big from 'big.js'
import { sumOf } from '@shared/sumOf'
import { apis } from '../../../frame/apis'
import type { enums } from '../../../frame/enums'
import { http, silent } from '../../../frame/http'
import type { DeliveryAddress, GroupCarInfo } from '../delivery/api'
import type { PaymentType } from '../payment'
import type { CartLineId, OrderSource, SettleInfo } from '../settleInfo'

export interface OlderProduct {
  productName?: string
  productImage?: string
  oe?: string
  spotDesc?: string
  /** In yuan, a piece. */
  listPrice?: number
  productCount?: number
  quoteItemId?: number | string
  metaPid?: number | string
  cartId?: CartLineId
  userProductId?: number | string
}

export interface FreightActivity {
  activityId?: number | string
  activityType?: keyof typeof enums.activityType
  ruleDesc?: string
  activityStart?: number | string
  activityEnd?: number | string
}

/** How a freight is worked out. Distances are in km, charges in yuan. */
export interface CalculateRule {
  /** By pieces, else by distance. */
  chargeType?: 'BY_COUNT' | (string & {})
  start?: number
  end?: number
  count?: number
  fee?: number
  addCount?: number
  addDistance?: number
  unitAddFee?: number
  ridingDistance?: number
}

/** A time at which goods can arrive, with its freight. */
export interface DeliveryTimeOption {
  deliveryTimeType?:
    | keyof typeof enums.deliveryTimeType
    | 'FAST_SEND_IMMEDIATELY'
    | 'SLOW_COMMON_DELIVERY'
    | 'EXPRESS_DELIVERY'
  timeType?: keyof typeof enums.deliveryTimeType
  /** Of an immediate delivery, whether its time may be told. */
  displayTime?: boolean
  expectedArrivedTime?: number | string
  sendType?: number
  deliverySubdivideType?: number
  /** In yuan: to pay, before the discount, its first and its additional part, and the discount. */
  deliveryReallyAmount?: number
  deliveryOriginAmount?: number
  fee?: number
  addFee?: number
  deliveryDiscountAmount?: number
  deliveryAmountDesc?: string
  activityInfo?: FreightActivity | null
}

export interface DeliveryTypeInfo {
  deliveryType?: number
  /** "SELF_DELIVERY": the shop fetches the goods. */
  deliveryDesc: string
  deliveryName: string
}

/** Goods that are sent together, with the chosen delivery. */
export interface OlderGroup {
  groupName?: string
  groupCarTypeInfo?: GroupCarInfo | null
  productList: OlderProduct[]
  totalProductCount?: number
  /** In yuan. */
  totalProductPrice?: number
  /** 2: on order. */
  itemArrivalAging?: number
  warehouseId?: number | string
  /** Tells of the freight's activity. */
  hint?: string

  deliveryTypeInfo?: DeliveryTypeInfo[]
  curDeliveryTypeInfo?: DeliveryTypeInfo
  deliveryDetail?: DeliveryTimeOption
  activityInfo?: FreightActivity | null
  canPickUp?: boolean
  /** In km. */
  ridingDistance?: number
  deliveryCalculateRule?: CalculateRule | null
  isAgreeProtocol?: boolean
  notes?: string
}

export interface OlderOrder {
  orderSource: OrderSource
  productCount?: number
  /** In yuan. */
  totalProductPrice?: number
  /** As the user sees them. */
  productGroups: OlderGroup[]
  /** As they are sent: goods from several warehouses may be shown as one group. */
  sentGroups: OlderGroup[]
  userAddressInfo?: DeliveryAddress | null
  traderId?: number | string
  userId?: number | string
  supportPaymentTypes?: PaymentType[] | null
  partiallyInvalidHint?: string
  /** 1: the order earns one. */
  commission?: number
}

export const isPickedUp = ({ curDeliveryTypeInfo }: OlderGroup) =>
  curDeliveryTypeInfo?.deliveryDesc === 'SELF_DELIVERY'

const requestOf = ({ orderSource, dm, goods, chooseIds }: SettleInfo) => ({
  orderSource,
  platformType: 5,
  userName: dm,
  cartIdList: chooseIds,
  ...(orderSource === 'ENQUIRY_SOURCE'
    ? { quoteItems: goods.map(({ id, count }) => ({ quoteItemId: id, amount: count })) }
    : {
        cartItemList: chooseIds,
        productItems: goods.map(({ count, userSku }) => ({
          amount: count,
          cartItemId: '',
          userSku,
        })),
      }),
})

/** Goods of the shop's own cart are one group, wherever they come from. */
export function merged(groups: OlderGroup[]): OlderGroup[] {
  const productList = groups.flatMap((group) => group.productList)
  return groups.slice(0, 1).map((first) => ({
    ...first,
    productList,
    totalProductCount: sumOf(productList, ({ productCount }) => productCount),
    totalProductPrice: sumOf(productList, ({ listPrice, productCount }) =>
      new Big(listPrice ?? 0).times(productCount ?? 0),
    ),
  }))
}

export async function getOlderOrder(info: SettleInfo): Promise<OlderOrder | null> {
  const isFromDemand = info.orderSource === 'ENQUIRY_SOURCE'
  const path = isFromDemand ? apis.dravikEnquiry : apis.customer
  const order = await http.ask<Partial<OlderOrder> | null>(path, requestOf(info), silent)
  const groups = order?.productGroups ?? []
  return (
    order && {
      ...order,
      orderSource: info.orderSource,
      sentGroups: groups,
      productGroups: isFromDemand ? groups : merged(groups),
    }
  )
}
