import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getSpreadFlow, getSpreadInventory, getSpreadOrders, type ReceiptStatus } from './api'

const paging = { firstPage: 1, pageKey: 'current', sizeKey: 'size' } as const

/** Orders whose goods have arrived, or are still awaited, if only in part. */
export const useSpreadOrdersStore = (isReceived: boolean) => {
  const receiptStatus: ReceiptStatus[] = isReceived ? ['Receipted'] : ['Sent', 'PartialReceipted']
  return defineStore(`spreadGoods/order/${isReceived ? 'received' : 'awaited'}`, () =>
    usePagedList(getSpreadOrders, { ...paging, search: { receiptStatus }, rowKey: 'pkid' }),
  )()
}

export const useSpreadInventoryStore = defineStore('spreadGoods/inventory', () =>
  usePagedList(getSpreadInventory, { ...paging, search: { search: '' } }),
)

export const useSpreadFlowStore = defineStore('spreadGoods/flow', () =>
  usePagedList(getSpreadFlow, { firstPage: 1 }),
)
