import { API_PATHS } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

/** A car model as the addresses of these pages name it. */
export interface TyreCar {
  Tid?: string
  /** The catalogue's id of the series. */
  VehicleId?: string
  BrandType?: string
  PaiLiang?: string
  LogoUrl?: string
}

const TYRES = `${API_PATHS.TIREADAPTER}/tiresAdapter`
const category = ['Tires']

/** The tyre sizes that fit a car model. */
export async function getTyreSizes({ Tid: tid, VehicleId: vehicleId }: TyreCar) {
  const answer = await post<{ tireSize?: { filterName: string }[] | null } | null>(
    `${TYRES}/getTireSelectFilter`,
    {
      request: {
        tid,
        vehicleId,
        justAdpter: true,
        parameters: { category },
        currentPage: 1,
        pageSize: 2000,
      },
      filterPropertys: ['CP_Tire_Size'],
    },
  )
  return (answer?.tireSize ?? []).map(({ filterName }) => filterName)
}

export interface TyreGoods {
  productId: Id
  goodsName: string
  image?: string | null
  /** The shop's stock. */
  usedNum?: number | null
}

export type TyreQuery = PageQuery & {
  tid?: string
  vehicleId: string
  tireSize: string
}

/** Tyres of one size that fit a car model. */
export const getTyres = ({ pageNum, pageSize, tid, vehicleId, tireSize }: TyreQuery) =>
  post<PageData<TyreGoods>>(`${TYRES}/tiresList`, {
    tid,
    vehicleId,
    justAdpter: true,
    pageNum,
    pageCount: pageSize,
    parameters: { category, tireSize: [tireSize] },
  })
