import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import type { OrderKind } from '../order'
import { getOrderList } from './api'

/** The orders of a kind in a state, named as the tabs and routes name it: each has a list of its own. */
export const useOrderListStore = (serviceOrderTypeCode: OrderKind, status: string) =>
  defineStore(`order/list/${serviceOrderTypeCode}/${status}`, () =>
    usePagedList(getOrderList, { search: { serviceOrderTypeCode, status } }),
  )()

/** What the lists of work, wash and sale orders search for: the user changes tabs and goes on with it. */
export const useOrderSearchStore = defineStore('order', { state: () => ({ condition: '' }) })
