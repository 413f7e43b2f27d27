import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

/** Goods that have been bought, with the price at which the shop sells them. */
export interface GoodsRetailPrice {
  goodsId: Id
  goodsName: string
  goodsUnit?: string
  goodsSpecification?: string
  purchasePrice?: Fen | null
  /** Missing until somebody sets it; empty while it is typed. */
  sellPrice?: Fen | '' | null
}

type OrderKey = {
  cgdOrderId: Id
  orderCode: string
}

const ORDER = `${BIZ.STORE_PRODUCT}/purchase/mini/order`

export async function getCgdGoodsRetailPrice(data: OrderKey): Promise<GoodsRetailPrice[]> {
  const order = await post<{ goodsList?: GoodsRetailPrice[] | null } | null>(
    `${ORDER}/getCgdGoodsRetailPrice`,
    data,
  )
  return order?.goodsList ?? []
}

/** Takes all goods of the order. */
export const saveCgdGoodsRetailPrice = (order: OrderKey, goods: GoodsRetailPrice[]) =>
  post(`${ORDER}/saveCgdGoodsRetailPrice`, {
    ...order,
    goodsHasRetailPriceList: goods.map((item) => ({
      ...item,
      sellPrice: item.sellPrice === '' ? 0 : item.sellPrice,
    })),
  })
