import { API_PATHS, BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'

/** A business category of the first level, with those under it. */
export interface BusinessCategoryNode {
  code: string
  name: string
  subNodeList: { code: string; name: string }[]
}

/** A node of the tenant's goods-category tree. */
export interface GoodsCategoryNode {
  categoryId: number
  categoryName: string
  isLeaf?: boolean
  /** Final nodes have none. */
  childList?: GoodsCategoryNode[] | null
}

/** The categories that the shop is authorised for. */
export const getBusinessCategories = () =>
  request<BusinessCategoryNode[]>(`${BIZ.STORE_ORDER}/order/businessCategory/show/authenticated`, {
    whole: [{ subNodeList: [{}] }],
  })

export const getCommodityCate = () =>
  post<GoodsCategoryNode[] | null>(`${API_PATHS.COMMODITY_CATE}?type=good`, {})
