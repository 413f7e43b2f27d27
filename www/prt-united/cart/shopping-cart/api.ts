import { getChannel, isOlvaneHost } from '@mall/host/ua'
import { apis } from '../../frame/apis'
import { http, noLoading, silent } from '../../frame/http'
import type { CartLineId } from '../settlement/settleInfo'
import { hostCart } from './hostCart'

/** Goods or a quote in the cart. Prices are in yuan. */
export interface CartLine {
  /** By which requests name the line; only price answers say `cartId`. */
  id: CartLineId
  cartId: CartLineId
  /** A code of `enums.productStatus`: whether it can be bought, or why not. */
  productStatus: number
  /** A code of `enums.productSource`. */
  productSource: number
  productName: string
  /** The picture's address. */
  images?: string
  tireSpecification?: string
  /** A remark. */
  productDesc?: string
  productIconList?: { iconType: string; identifyId: string; desc?: string }[] | null
  /** The goods, whatever car they are for. */
  metaPid?: number | string
  userSku?: string
  /** The cart's owner. */
  cartUserInfo?: { userName?: string } | null

  productCount: number
  /** The most that one can buy. Null: as many as there are. */
  limitMaxNum?: number | null
  /** In the small warehouse, in the shop, and to be bought elsewhere. */
  cartStockInfo?: {
    inventoryAmount?: number
    distributionAmount?: number
    outerAmount?: number
  } | null

  cartProductPriceInfo?: {
    /** What the shop pays. */
    price?: number
    /** What the shop asks of its customer; 0 is a price. */
    shopPrice?: number | null
    /** The customer's price by the number of tyres. */
    tireTakePriceModuleTypeList?: { num: number; takePrice?: number }[] | null
  } | null
  deliveryMethodInfo?: {
    /** 1: in stock; 2: to be ordered. */
    itemArrivalAging?: number
    /** Where the goods are sent from. */
    cityName?: string
    /** How long the supplier needs before that. */
    prepareGoodTimespan?: number
    prepareGoodTimespanUnit?: 'HOUR' | 'DAY' | 'MINUTE' | (string & {})
    /** Minutes until they arrive. */
    aging?: number
    /** In metres. */
    tripDistance?: number
  } | null
}

/** Lines for one car, or the quotes of one demand. */
export interface CartGroup {
  id: number | string
  type: 'car' | 'enquiry' | (string & {})
  /** The car's model. */
  tid?: string
  brandLogo?: string
  modelDisplayName?: string
  enquiryNo?: string
  /** Nothing of it can be ordered any more. */
  disabled?: boolean
  itemInfos?: CartLine[] | null
}

/** What the cart holds of a store. */
export interface CartSection {
  id: number | string
  name?: string
  itemInfos?: CartGroup[] | null
}

export async function getCartSections() {
  const path = isOlvaneHost() ? apis.getCartOlvaneList : apis.getCartDravikList
  const data = await http.ask<{ cartInfos?: CartSection[] | null } | null>(
    path,
    hostCart().id,
    silent,
  )
  return data?.cartInfos ?? []
}

/** When a line arrives if it is ordered with the others. */
export interface Arrival {
  cartId: CartLineId
  /** In minutes. */
  expectedArrivedTime?: number
  /** In km. */
  ridingDistance?: number
}

/** What lines cost together, in yuan. */
interface CartPrice {
  productPriceInfo: {
    finalProductTotalPrice?: number
    /** Delivery before the discount, and the discount. */
    orgDeliveryTotalPrice?: number
    finalDiscountDeliveryPrice?: number
  }
  cartDeliveryAgingInfo?: Arrival[] | null
}

export const calcPrice = (cartIds: CartLineId[]) =>
  http.ask<Partial<CartPrice> | null>(
    apis.calcProductPriceForDravik,
    { ...hostCart().id, cartIds },
    noLoading,
  )

/** False when the backend keeps the old count. */
export const updateCount = (cartId: CartLineId, productCount: number) =>
  http.ask<boolean | null>(apis.updateCartCountById, { ...hostCart().id, productCount, cartId })

export const deleteLines = (cartIds: CartLineId[]) =>
  http.ask(apis.deleteCart, { ...hostCart().id, cartIds })

/** Whether the lines may be ordered as they are now. */
export const checkCanBuy = (cartIds: CartLineId[]) =>
  http.post<{ result?: boolean; errorMsg?: string }>(apis.cartCheckCanBuy, {
    ...hostCart().id,
    cartIds,
  })

/** Whether the shop orders on the new settlement page; nothing when the backend doesn't say. */
export async function hasNewSettlement() {
  // The answer goes by place; the first switch decides nothing any more.
  const switches = await http.ask<{ opened?: boolean }[] | null>(
    apis.getGreyFunctions,
    {
      functionCodes: ['function_switch_prt_shopping_cart', 'dravik-olvane-fulfillment-model-code'],
      channel: getChannel(),
    },
    noLoading,
  )
  return switches && !!switches[1]?.opened
}
