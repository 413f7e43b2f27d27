import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getTransferOrderList } from './api'
import { TRANSFER_ORDER_STATUS } from './states'

/** A list for each state, named as the tabs and routes name it; `ALL` has any order. */
export const useTransferListStore = (state: string) =>
  defineStore(`transferOrder/list/${state}`, () =>
    usePagedList(getTransferOrderList, {
      search: { status: TRANSFER_ORDER_STATUS.find(({ value }) => value === state)?.status },
      firstPage: 1,
      rowKey: 'distributionId',
    }),
  )()
