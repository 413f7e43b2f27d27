import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import type { OrderKind } from '../kinds'
import { getMultipleOrderList, getOrderList, getServiceHistory, getSupplementary } from './api'

/** The orders of a kind in a state, named as the tabs and routes name it: each has a list of its own. */
export const useOrderListStore = (serviceOrderTypeCode: OrderKind, status: string) =>
  defineStore(`order/list/${serviceOrderTypeCode}/${status}`, () =>
    usePagedList(getOrderList, {
      search: { serviceOrderTypeCode, status, ...(serviceOrderTypeCode === 'XMD' && { total: 0 }) },
    }),
  )()

/** Orders of all kinds in a state. */
export const useMultipleOrderStore = (status: string) =>
  defineStore(`order/multiple/${status}`, () =>
    usePagedList(getMultipleOrderList, { search: { status: status === 'ALL' ? '' : status } }),
  )()

/** Orders whose goods still have to be bought or received. */
export const useSupplementaryStore = defineStore('order/supplementary', () =>
  usePagedList(getSupplementary, { firstPage: 1, rowKey: 'serviceOrderNo' }),
)

/** What was done for a car or a customer. */
export const useServiceHistoryStore = defineStore('order/serviceHistory', () =>
  usePagedList(getServiceHistory, { rowKey: 'serviceOrderNo' }),
)
