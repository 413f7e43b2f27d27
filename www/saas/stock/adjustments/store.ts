import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { ADJUST_STATUS } from '../values'
import { queryCountAdjustTaskProducts } from './api'

const everyStatus = '-1'

/** One has no tab, only an address. */
const lists = [...ADJUST_STATUS, { value: 'CLZ', status: '1' }]

/** A list for each state, named as the tabs and routes name it; `ALL` has any adjustment. */
export const useAdjustmentListStore = (state: string) => {
  const countAdjustTaskStatus = lists.find(({ value }) => value === state)?.status ?? everyStatus
  return defineStore(`adjust/${state}`, () =>
    usePagedList(queryCountAdjustTaskProducts, {
      search: { countAdjustTaskStatus },
      firstPage: 1,
      rowKey: 'adjustId',
    }),
  )()
}
