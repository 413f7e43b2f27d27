import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { brandQuery, getGoodList, getSpuPageList } from './api'

/** The shop's own goods. */
export const useGoodsStore = defineStore('goods/list', () => usePagedList(getGoodList))

const cloudGoods = () =>
  usePagedList(getSpuPageList, {
    firstPage: 1,
    pageKey: 'pageIndex',
    sizeKey: 'pageNum',
    rowKey: 'pid',
  })

/** Those of the cloud catalogue. */
export const useSpuStore = defineStore('goods/spuList', cloudGoods)

/** What the search page has found: the list behind it stays as it is. */
export const useFoundGoodsStore = defineStore('goods/found', () => usePagedList(getGoodList))
export const useFoundSpuStore = defineStore('goods/foundSpu', cloudGoods)

export const useBrandsStore = defineStore('goods/brands', () =>
  usePagedList(brandQuery, { rowKey: 'brandName' }),
)
