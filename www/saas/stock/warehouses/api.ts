import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'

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
  request<Warehouse[] | null>(`${BIZ.STORE_WMS}/web/warehouse/listBySourceIds`, {
    method: 'post',
    data,
  })

export const getLocationList = () =>
  request<WarehouseLocation[] | null>(`${BIZ.STORE_PRODUCT}/product/item/getLocationList`)
