import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'

/** A class of cars by their price, in units of 10,000 yuan. */
export interface VehicleClass {
  /** "A" to "F". */
  code: string
  name: string
  inclusiveRangePrice: number
  exclusiveRangePrice: number
}

export const classificationList = () =>
  request<VehicleClass[] | null>(`${BIZ.STORE_CRM}/crm/mini/local/classification/list`)
