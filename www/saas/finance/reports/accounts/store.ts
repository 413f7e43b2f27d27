import { ref } from 'vue'
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getPayableReportList, type PayablesQuery } from './api'

export const usePayablesStore = defineStore('report/payables', () => ({
  ...usePagedList(getPayableReportList),
  /** They stay from one visit to the next. */
  filters: ref<PayablesQuery>({ orderByCode: 1, wholeOrderNo: '' }),
}))
