import { BIZ } from '@saas/frame/apiPrefixes'
import type { CarModelChoice } from '@saas/frame/host/carPicker'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

/** What is changed regularly, by the backend's codes. */
export const wearingGoods = {
  Oil: '机油',
  OilFilter: '机油滤清器',
  AirFilter: '空气滤清器',
  CabinFilter: '空调滤清器',
  FuelFilter: '燃油滤清器',
}

/** A model in words, as far as it is known. */
export const modelName = ({ Brand, CarName, PaiLiang, Nian, SalesName }: CarModelChoice) =>
  [Brand, CarName, PaiLiang, Nian, SalesName].filter(Boolean).join(' ')

export type ModelGoodsQuery = PageQuery & {
  category: string
  tid: string
  vehicleId?: string
}

/** The goods of a kind that fit a car model. They come all at once. */
export async function getModelGoods({
  category,
  tid,
  vehicleId,
}: ModelGoodsQuery): Promise<PageData<{ skuId: Id; name: string }>> {
  const answer = await post<PageData<{ skuId: Id; name: string }> | null>(
    `${BIZ.STORE_PRODUCT}/product/maintenance/getAdaptationProduct`,
    { categories: [category], tid, vehicleId },
  )
  const list = answer?.list ?? []
  return { list, total: list.length }
}
