/*
 * Holds the customer list page by page, counted from 1, together with its search.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCustomerList } from './api'

export const useCustomersStore = defineStore('customer', () =>
  usePagedList(getCustomerList, { firstPage: 1, search: { search: '', type: 'all' } }),
)
