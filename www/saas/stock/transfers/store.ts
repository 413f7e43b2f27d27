import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getTransferOrderList } from './api'
import { TRANSFER_ORDER_STATUS } from './states'

const transferList = (status?: number) =>
  usePagedList(getTransferOrderList, {
    search: { status },
    firstPage: 1,
    rowKey: 'distributionId',
  })

/** The orders in a state, named as the tabs and routes name it: each has a list of its own. */
export const useTransferListStore = (state: string) =>
  defineStore(`transferOrder/list/${state}`, () =>
    transferList(TRANSFER_ORDER_STATUS.find(({ value }) => value === state)?.status),
  )()

export const useTransferSearch = defineStore('transferOrder/search', () => transferList())
