import type { GoodsPage, GoodsQuery } from '@mall/goods/goods'
import type { FacetRequests } from '@mall/goods/useFacets'
import { apis } from '../../frame/apis'
import { http, noLoading, silent } from '../../frame/http'
import type { SpecAttribute, SpecGroup } from './specification'

/** A category of maintenance goods; there are three levels. */
export interface FittedCategory {
  id: string
  categoryName: string
  image?: string | null
  childrenList?: FittedCategory[] | null
}

export interface FittedQuery extends GoodsQuery {
  /** The model of the car. */
  tid: string
  adaptationCategoryId: string | null
  adaptationAttributeReqs: SpecAttribute[]
}

interface FittedAnswer {
  /** Asked for before any goods are found. */
  adaptationCategoryV2?: SpecGroup[] | null
  searchProducts?: GoodsPage | null
}

export const getFittedCategories = async () =>
  (await http.ask<FittedCategory[] | null>(apis.getAdaptationCategory, {}, silent)) ?? []

export const searchFittedGoods = (query: FittedQuery) =>
  http.ask<FittedAnswer | null>(apis.searchProductByAdaptation, query, silent)

export const fittedFacets: FacetRequests = {
  categories: (query) => http.ask(apis.getProductCategoryByAdaptation, query, noLoading),
  brands: (query) => http.ask(apis.getProductBrandByAdaptation, query, noLoading),
  attributes: (query) => http.ask(apis.getProductCategoryAttrsByAdaptation, query, noLoading),
}
