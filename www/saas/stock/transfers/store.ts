import { reactive } from 'vue'
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { TRANSFER_ORDER_STATUS } from '@saas/frame/values/stock'
import { getTransferOrderList } from './api'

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

/** What a search finds is gone with the page. */
export const useTransferSearch = () => reactive(transferList())
