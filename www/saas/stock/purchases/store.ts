/*
 * Keeps the state of the purchase lists: a paged list for each tab, the chosen tab, and the goods
 * to buy. The tab's name is at once its key in `searches`, its label and part of its store's id.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getPurchaseGoodList, getPurchaseList, type PurchaseQuery } from './api'

type Search = Pick<PurchaseQuery, 'type' | 'orderStatus' | 'orderStatusList'>

/**
 * `satisfies` checks the entries yet keeps their literal keys, from which `PurchaseTab` is made.
 */
const searches = {
  未完成: { type: 'PurchaseOrder', orderStatus: 'EDITING', orderStatusList: ['EDITING'] },
  已完成: { type: 'PurchaseOrder', orderStatus: 'FINISH', orderStatusList: ['FINISH'] },
  退货中: {
    type: 'PurchaseReturnOrder',
    orderStatus: 'EDITING',
    orderStatusList: ['EDITING', 'INIT'],
  },
  退货完成: { type: 'PurchaseReturnOrder', orderStatus: 'FINISH', orderStatusList: ['FINISH'] },
} satisfies Record<string, Search>

/** Each tab has a list of its own. */
export type PurchaseTab = keyof typeof searches

export const purchaseTabs = (Object.keys(searches) as PurchaseTab[]).map((tab) => ({
  value: tab,
  label: tab,
}))

export const isReturnTab = (tab: PurchaseTab) => searches[tab].type === 'PurchaseReturnOrder'

/**
 * Calls the new hook at once, so callers get the store itself. Pinia keeps one per id, so a tab's
 * list and `total` outlast repeated calls.
 */
export const usePurchaseListStore = (tab: PurchaseTab) =>
  defineStore(`purchase/${tab}`, () => {
    let total = 0
    async function load(query: PurchaseQuery) {
      // Page 0 asks with total 0; later pages send back the total of the answer before.
      const page = await getPurchaseList({ ...query, total: query.pageNum ? total : 0 })
      total = page?.total ?? 0
      return page
    }
    return usePagedList(load, { search: searches[tab] })
  })()

/** The tab that was looked at last, also when the list is opened anew. */
export const usePurchaseTab = defineStore('purchase/tab', {
  state: () => ({ chosen: '未完成' as PurchaseTab }),
})

/** The goods that the shop can buy. */
export const usePurchasableGoodsStore = defineStore('pickers/purchasableGoods', () =>
  usePagedList(getPurchaseGoodList, { rowKey: 'goodsId' }),
)
