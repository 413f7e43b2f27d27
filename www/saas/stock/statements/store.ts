import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getPurchaseList } from './api'

export type StatementTab = 'UNPAID' | 'PAID'

export const statementTabs: { value: StatementTab; label: string }[] = [
  { value: 'UNPAID', label: '待支付' },
  { value: 'PAID', label: '已支付' },
]

/** Each tab has a list of its own. */
export const useStatementListStore = (tab: StatementTab) =>
  defineStore(`purchaseSettle/${tab}`, () =>
    usePagedList(getPurchaseList, { search: { status: tab === 'PAID' ? 1 : 0 }, firstPage: 1 }),
  )()
