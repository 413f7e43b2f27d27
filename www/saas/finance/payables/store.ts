/*
 * Keeps the paged list of payables, searched by order number and settlement status.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getList } from './api'

export const usePaymentsStore = defineStore('payments', () =>
  usePagedList(getList, { search: { orderNo: '', settlementStatus: '' } }),
)
