import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'

export interface Warehouse {
  /** Its id in the warehouse service. */
  id: number | string
  name: string
  /** Its id in the product service. */
  sourceId: number | string
}

/** A place on a shelf. */
export interface WarehouseLocation {
  id: number | string
}

export const getWarehouse = (data: object = {}) =>
  post<Warehouse[] | null>(`${BIZ.STORE_WMS}/web/warehouse/listBySourceIds`, data)

export const getLocationList = () =>
  request<WarehouseLocation[] | null>(`${BIZ.STORE_PRODUCT}/product/item/getLocationList`)
