import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'

/** A province, a city or a county, with the regions it consists of. */
export interface AreaNode {
  value: number
  label: string
  children?: AreaNode[]
}

export const getAreaTree = () =>
  request<AreaNode[] | null>(`${BIZ.STORE_CRM}/crm/area/queryAreaTree`)
