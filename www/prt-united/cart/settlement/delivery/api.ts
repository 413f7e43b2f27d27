import { isDraVikHost } from '@mall/host/ua'
import { apis } from '../../../frame/apis'
import { http, noLoading, silent } from '../../../frame/http'
import type { CartLineId, OrderSource } from '../settleInfo'

/** One of the goods to be ordered. */
export interface ConfirmProduct {
  cartId?: CartLineId
  productName?: string
  productImage?: string
  /** In yuan, a piece. */
  listPrice?: number
  productCount?: number
  tireSpecification?: string
  oe?: string
  /** Tells the warranty. */
  spotDesc?: string
  /** A used part, taken from another car. */
  dismantled?: boolean
  /** With "rebateActivity" the goods count towards a rebate, whose activity `identifyId` names. */
  productIconList?: { iconType: string; desc?: string; identifyId: string }[] | null

  // What the delivery service wants to know of them.
  commodityType?: unknown
  deliveryAging?: unknown
  supplierId?: unknown
  supplierReadyTime?: unknown
  userProductId?: unknown
  userSku?: string
  warehouseId?: number | string
}

export interface GroupCarInfo {
  carBrandIcon?: string
  carBrand?: string
  carSeries?: string
  carNo?: string
  year?: number | string
  carType?: string
}

/** When and how goods arrive, or can be picked up, and what that costs. */
export interface DeliveryDetail {
  /** In ms. */
  expectedArrivedDate?: number
  timeType?: 'EXPRESS' | (string & {})
  /** 3 in either: only the day is known. */
  sendType?: number
  deliverySubdivideType?: number
  /** In yuan, as all that follow: to pay, before the discount, and the discount. */
  reallyDeliveryFee?: number
  originalDeliveryFee?: number
  discountDeliveryFee?: number
  deliveryDiscountDesc?: string
  deliveryTemplateDesc?: string
  /** In km. */
  ridingDistance?: number
  fulfillmentGroupCode?: string
}

export const SELF_PICK_UP = 'SELF_PICK_UP'

/** One of the ways in which a group of goods can get to the shop. */
export interface DeliveryTypeOption {
  subdivideDeliveryType: number | typeof SELF_PICK_UP
  subdivideDeliveryTypeDesc: string
  deliveryDetail?: DeliveryDetail | null
}

/** Names the group that an option belongs to. */
interface GroupKeys {
  fulfillmentGroupRealCode?: string
  fulfillmentSendType?: number | string
}

export interface OfferedOption extends DeliveryTypeOption, GroupKeys {
  subdivideDeliveryType: number
}

/** Goods that are sent together. */
export interface FulfillmentGroup extends GroupKeys {
  groupName?: string
  groupCarTypeInfo?: GroupCarInfo | null
  productList: ConfirmProduct[]
  totalProductCount?: number
  /** In yuan. */
  totalProductPrice?: number
  logisticTypeList?: { subdivideDeliveryType: number }[] | null
  deliverySendTypeList?: { deliverySendType: string }[] | null
  /** 2: on order, which only tells the day. */
  itemArrivalAging?: number
}

/** Where the goods go. What the backend tells beyond these fields goes back to it with the order. */
export interface DeliveryAddress {
  provinceId?: string
  provinceName?: string
  cityId?: string
  cityName?: string
  townName?: string
  streetName?: string
  address?: string
  latitude?: number | string
  longitude?: number | string
}

/** The chosen goods as they would be sent. */
export interface OrderConfirmInfo<Group = FulfillmentGroup> {
  orderSource?: OrderSource
  productCount?: number
  /** In yuan. */
  totalProductPrice?: number
  productGroups: Group[]
  userAddressInfo?: DeliveryAddress | null
  traderId?: number | string
  userId?: number | string
  /** Some of the goods can't be had any more. */
  partiallyInvalidHint?: string
}

/** How delivery requests name the host. */
export const platformType = () => (isDraVikHost() ? '3' : '5')

/** The ways in which the groups can be delivered, all of them in one list. */
export function getDeliveryAging(order: OrderConfirmInfo) {
  const { cityId, cityName, latitude, longitude, provinceId, provinceName } =
    order.userAddressInfo ?? {}
  return http.ask<OfferedOption[]>(
    apis.getDeliveryAging,
    {
      addressInfo: { cityId, cityName, lat: latitude, lon: longitude, provinceId, provinceName },
      orderSource: order.orderSource,
      platformType: platformType(),
      traderId: order.traderId,
      deliveryProductList: order.productGroups.map((group) => ({
        fulfillmentGroupRealCode: group.fulfillmentGroupRealCode,
        fulfillmentSendType: group.fulfillmentSendType,
        subdivideDeliveryTypeList: (group.logisticTypeList ?? []).map(
          ({ subdivideDeliveryType }) => subdivideDeliveryType,
        ),
        productList: group.productList.map((product) => ({
          commodityType: product.commodityType,
          deliveryAging: product.deliveryAging,
          price: product.listPrice,
          productCount: product.productCount,
          supplierId: product.supplierId,
          supplierReadyTime: product.supplierReadyTime,
          userProductId: product.userProductId,
          userSku: product.userSku,
          warehouseId: product.warehouseId,
        })),
      })),
    },
    noLoading,
  )
}

/** When the shop can pick the group up. */
export const getPickUpTimes = (
  { fulfillmentSendType, productList }: FulfillmentGroup,
  traderId: OrderConfirmInfo['traderId'],
) =>
  http.ask<DeliveryDetail[]>(
    apis.getTraderSelfPickUpInfo,
    {
      fulfillmentSendType,
      traderId,
      selfPickUpProductReqList: productList.map(
        ({ supplierReadyTime, userProductId, userSku, warehouseId }) => ({
          supplierReadyTime,
          userProductId,
          userSku,
          warehouseId,
        }),
      ),
    },
    noLoading,
  )

/** The warehouse where goods are picked up. */
export interface PickupSite {
  regionName?: string
  repositoryProvinceName?: string
  repositoryCityName?: string
  repositoryTownName?: string
  repositoryStreetName?: string
  repositoryAddress?: string
  repositoryPerson?: string
  repositoryPhone?: string
}

export const getPickupSite = (wareHouseId: number | string) =>
  http.ask<PickupSite>(apis.getWareHouseInfoByUid, { wareHouseId }, silent)
