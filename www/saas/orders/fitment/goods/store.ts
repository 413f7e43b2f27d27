/*
 * Keeps the goods that fit a car model as one paged list by `skuId`.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getModelGoods } from './api'

export const useModelGoodsStore = defineStore('vehicleAdapt', () =>
  usePagedList(getModelGoods, { rowKey: 'skuId' }),
)
