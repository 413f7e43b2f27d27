/*
 * Keeps the paged list of receivables; the search holds `vip: false`, the one value its query type
 * allows.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getList } from './api'

export const useRevenueStore = defineStore('revenue', () =>
  usePagedList(getList, {
    search: { search: '', businessCategory: '', receiveStatus: '', vip: false },
  }),
)
