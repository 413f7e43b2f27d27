import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { brandQuery, getGoodList, getSpuPageList } from './api'

/** The shop's own goods. */
export const useGoodsStore = defineStore('goods/list', () => usePagedList(getGoodList))

/** Those of the cloud catalogue. */
export const useSpuStore = defineStore('goods/spuList', () =>
  usePagedList(getSpuPageList, {
    firstPage: 1,
    pageKey: 'pageIndex',
    sizeKey: 'pageNum',
    rowKey: 'pid',
  }),
)

export const useBrandsStore = defineStore('goods/brands', () =>
  usePagedList(brandQuery, { rowKey: 'brandName' }),
)
