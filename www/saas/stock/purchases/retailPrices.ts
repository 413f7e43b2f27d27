import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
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
  const order = await request<{ goodsList?: GoodsRetailPrice[] | null } | null>(
    `${ORDER}/getCgdGoodsRetailPrice`,
    { method: 'post', data },
  )
  return order?.goodsList ?? []
}

/** Takes all goods of the order. */
export const saveCgdGoodsRetailPrice = (order: OrderKey, goods: GoodsRetailPrice[]) =>
  request(`${ORDER}/saveCgdGoodsRetailPrice`, {
    method: 'post',
    data: {
      ...order,
      goodsHasRetailPriceList: goods.map((item) => ({
        ...item,
        sellPrice: item.sellPrice === '' ? 0 : item.sellPrice,
      })),
    },
  })
