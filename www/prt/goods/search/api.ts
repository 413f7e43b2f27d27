import type { ChosenFacets, GoodsPage, GoodsQuery } from '@mall/goods/goods'
import type { FacetRequests } from '@mall/goods/useFacets'
import { apis } from '../../frame/apis'
import { http, noLoading, silent } from '../../frame/http'

/** What the search page looks for, besides what its filter bar holds. */
export interface GoodsSearch extends GoodsQuery {
  searchWord?: string
  /** Only in this trader's shop. */
  traderId?: string
  filterCondition: GoodsQuery['filterCondition'] & { pids: string[] }
  queryCondition: ChosenFacets & {
    /** The model of the car that the goods are to fit. */
    tid: string | null
  }
}

export const searchGoods = (query: GoodsSearch) =>
  http.ask<GoodsPage | null>(
    query.traderId ? apis.searchProductByTrader : apis.searchProduct,
    query,
    silent,
  )

export const goodsFacets: FacetRequests = {
  categories: (query) => http.ask(apis.getProductCategory, query, noLoading),
  brands: (query) => http.ask(apis.getProductBrand, query, noLoading),
  attributes: (query) => http.ask(apis.getProductCategoryAttrs, query, noLoading),
}

export const traderFacets: FacetRequests = {
  categories: (query) => http.ask(apis.getProductCategoryByTrader, query, noLoading),
  brands: (query) => http.ask(apis.getProductBrandByTrader, query, noLoading),
  attributes: (query) => http.ask(apis.getProductCategoryAttrsByTrader, query, noLoading),
}

/** The word by which the backend finds more; none when the given one is best. */
export async function getSynonym(searchWord: string) {
  const suggested = await http.ask<{ synonym?: string | null } | null>(
    apis.getSuggestBySearchWord,
    { searchWord },
  )
  return suggested?.synonym === searchWord ? '' : (suggested?.synonym ?? '')
}
