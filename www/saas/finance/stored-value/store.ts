import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { queryDetailList } from './api'

export const useAccountsStore = defineStore('deposit', () =>
  usePagedList(queryDetailList, {
    firstPage: 1,
    rowKey: 'customerId',
    search: { sortType: 0, search: '' },
  }),
)
