import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { changeList, queryDetailList } from './api'

export const useAccountsStore = defineStore('deposit', () =>
  usePagedList(queryDetailList, {
    firstPage: 1,
    rowKey: 'customerId',
    search: { sortType: 0, search: '' },
  }),
)

/** All that has changed one customer's stored value. */
export const useValueChangesStore = defineStore('deposit/changes', () =>
  usePagedList(changeList, { firstPage: 1, search: { pageSize: 10 } }),
)
