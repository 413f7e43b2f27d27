/*
 * Keeps the lists of the withdrawal pages: orders still open, withdrawals made, and the orders of
 * one withdrawal. The backend pages only the withdrawals; the order requests send no page number,
 * so `inPages` stands between them and `usePagedList`.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { inPages } from '../inPages'
import { getOpenOrders, getWithdrawalOrders, getWithdrawals } from './api'

export const withdrawalTabs = [
  { value: '1', label: '待提现' },
  { value: '2', label: '在途待提现' },
  { value: '3', label: '已提现' },
]

/** Some are several businesses of the platform. */
export const businesses = [
  { value: '0', label: '美容' },
  { value: '6', label: '美容年卡' },
  { value: '4', label: '钣喷服务' },
  { value: '3', label: '美容团购' },
  { value: '1-2', label: '快修和车品' },
  { value: '5', label: '大客户美容' },
]

/**
 * Both stores send the same request and each keeps one list of its answer. A `type` of '1-2' asks
 * for ['1', '2'], '0' for ['0'].
 */
const openOrders = (name: 'canWithDrawalOrderList' | 'reservoirOrderList') =>
  defineStore(`withdrawals/${name}`, () =>
    usePagedList(
      inPages(
        async ({ type }: { type: string }) => (await getOpenOrders(type.split('-')))?.[name] ?? [],
      ),
    ),
  )

/** Orders whose money can be withdrawn now. */
export const useReadyOrderStore = openOrders('canWithDrawalOrderList')
/** Those for which it is too early. */
export const useTransitOrderStore = openOrders('reservoirOrderList')

export const useWithdrawalStore = defineStore('withdrawals/made', () =>
  usePagedList(getWithdrawals, { firstPage: 1, rowKey: 'batchId' }),
)

export const useWithdrawalOrderStore = defineStore('withdrawals/orders', () =>
  usePagedList(inPages(getWithdrawalOrders)),
)
