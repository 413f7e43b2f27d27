/*
 * Keeps the paged lists of order accounts, bills and bill lines in Pinia stores. The id of a store
 * decides what is shared: each account list and each tab of the bills has its own, while the lines
 * of all bills use a single one.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { inPages } from '../inPages'
import { type AccountQuery, getBillLines, getBills, getOrderAccounts } from './api'

/**
 * Returns the store's function without calling it, so no list is made before a component asks for
 * one.
 */
const accounts = (name: string, orderCheckStatus: AccountQuery['orderCheckStatus']) =>
  defineStore(`platformAccounts/${name}`, () =>
    usePagedList(getOrderAccounts, {
      search: { orderCheckStatus },
      firstPage: 1,
      pageKey: 'pageIndex',
      rowKey: 'orderNo',
    }),
  )

/** Orders whose amounts the shop has yet to confirm. */
export const useReconciliationStore = accounts('reconciliation', ['UnCheck'])
/** Those that wait for the platform's next settlement. */
export const useSettlementStore = accounts('settlement', ['Abnormal', 'CheckRight'])

/** The tabs of the bills; `payStatus` is the backend's word. */
export const billTabs = [
  { value: 'ALL', label: '全部', payStatus: '全部' },
  { value: 'PAYMENT_NOT', label: '待付款', payStatus: '未付款' },
  { value: 'PAYMENT_OK', label: '已付款', payStatus: '已付款' },
  { value: 'PAYMENT_ERR', label: '付款失败', payStatus: '付款失败' },
] as const

/**
 * Follows from `billTabs` by way of `as const`, so a tab added there is accepted here too.
 */
export type BillTab = (typeof billTabs)[number]['value']

/**
 * Pinia finds a store by its id, so repeated calls for one tab share a list. `PAYMENT_NOT`
 * searches for `未付款`.
 */
export const useBillStore = (tab: BillTab) =>
  defineStore(`platformBills/${tab}`, () =>
    usePagedList(getBills, {
      search: { payStatus: billTabs.find(({ value }) => value === tab)?.payStatus ?? '全部' },
      firstPage: 1,
      rowKey: 'shopPayoffId',
    }),
  )()

/**
 * `getBillLines` answers with all lines at once and not by page, hence `inPages` around it.
 */
export const useBillLineStore = defineStore('platformBills/lines', () =>
  usePagedList(inPages(getBillLines)),
)
