import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getOrderList, type PlatformOrderQuery } from './api'

const orderList = (search: Pick<PlatformOrderQuery, 'queryType' | 'type'>) =>
  usePagedList(getOrderList, {
    search: {
      ...search,
      'installDateTime.start': null,
      'installDateTime.end': null,
      orderNo: null,
      userTel: null,
      productName: null,
    },
    rowKey: 'orderNo',
  })

/** The orders in a state, named as the tabs and routes name it: each has a list of its own. */
export const usePlatformOrderStore = (queryType: string) =>
  defineStore(`zelvo/platformOrder/${queryType}`, () => orderList({ queryType }))()

export const usePlatformOrderSearch = defineStore('zelvo/platformOrder/search', () =>
  orderList({ type: 'search' }),
)
