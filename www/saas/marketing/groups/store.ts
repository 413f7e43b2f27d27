/*
 * Holds the paged list of customer groups, loaded through getCustomerGroups, in a Pinia store.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCustomerGroups } from './api'

export const useCustomerGroupsStore = defineStore('customerGroup', () =>
  usePagedList(getCustomerGroups),
)
