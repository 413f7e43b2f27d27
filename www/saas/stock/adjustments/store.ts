import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { ADJUST_STATUS } from '../values'
import { queryCountAdjustTaskProducts } from './api'

const everyStatus = '-1'

const adjustmentList = (countAdjustTaskStatus: string) =>
  usePagedList(queryCountAdjustTaskProducts, {
    search: { countAdjustTaskStatus },
    firstPage: 1,
    rowKey: 'adjustId',
  })

/** One has no tab, only an address. */
const lists = [...ADJUST_STATUS, { value: 'CLZ', status: '1' }]

/** The adjustments in a state, named as the tabs and routes name it: each has a list of its own. */
export const useAdjustmentListStore = (state: string) =>
  defineStore(`adjust/${state}`, () =>
    adjustmentList(lists.find(({ value }) => value === state)?.status ?? everyStatus),
  )()

export const useAdjustmentSearch = defineStore('adjust/ALL', () => adjustmentList(everyStatus))
