import {
  type Goods,
  type GoodsActivity,
  stockCounted,
  type WarehouseOffer,
} from '@mall/goods/goods'
import type { MallAddressInfo } from '@mall/store'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import type { TraderInfo } from '../trader'

/** What a warehouse has of the goods, and which kind of it sends them. */
export interface DetailOffer extends WarehouseOffer {
  sourceType?: string
}

export interface DetailActivity extends GoodsActivity {
  description?: string
}

/** A piece of the description: 0 is a text, 1 a picture, 2 a video. */
export interface Description {
  type: number | string
  /** The text, or the address. */
  content?: string
  /** A video's first picture. */
  poster?: string
}

export interface GoodsDetail extends Goods {
  /** The product that the trader offers here; cars fit products. */
  pid?: string | null
  traderId?: string
  images?: (string | null)[] | null
  /** JSON of a list of `Warranty`. */
  warrantyPeriod?: string | null
  traderInfo?: TraderInfo | null
  warehousePerformances?: DetailOffer[] | null
  marketingActivities?: DetailActivity[] | null
  specifications?: { codeName: string; codeValue?: string }[] | null
  productDescribes?: Description[] | null
}

/** Goods as they are to be had at a delivery address. */
export async function getGoods(asked: { uid: string; addressId?: string }) {
  const goods = await http.ask<GoodsDetail | null>(apis.getProductInfo, asked, {
    preventDefaultErrorHandler: true,
  })
  return goods && stockCounted(goods)
}

export const getCoupons = async (uid: string) =>
  (await http.ask<{ couponName: string }[] | null>(
    apis.getBusinessCouponsByProductId,
    { uid },
    silent,
  )) ?? []

/** A brand with cars that a product fits. */
export interface FittedBrand {
  brandName: string
  brandLogo?: string | null
  /** How many series of its cars. */
  vehicleNum?: number | string | null
}

export const getFittedBrands = async (pid: string) =>
  (await http.ask<FittedBrand[] | null>(apis.getVehicleBrandByPId, { pid }, silent)) ?? []

/** What the host's dialog for the cart answers: the user may have chosen other goods in it. */
export interface AddingToCartResult {
  productInfo?: { uid?: string; count?: number }
  /** When the user has changed it. */
  addressInfo?: MallAddressInfo | null
  inventory?: number | string | null
  /** 1: from a front warehouse. */
  deliveryType?: { fulfillmentSendType?: number | string }
  deliveryInfo?: {
    /** In minutes. */
    expectedArrivedTime?: number | string | null
    /** In km. */
    ridingDistance?: number | string | null
  }
}
