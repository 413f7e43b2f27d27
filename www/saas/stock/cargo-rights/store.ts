import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getGoodsList } from '@saas/goods/offer'
import { getSheets } from './api'
import { SHEET_STATES } from './states'

const sheetList = (status: number | '' = '') =>
  usePagedList(getSheets, { search: { status, serviceOrderId: '' }, firstPage: 1 })

/** The sheets in a state, named as the tabs and routes name it: each has a list of its own. */
export const useSheetsStore = (state: string) =>
  defineStore(`cargoSource/${state}`, () =>
    sheetList(SHEET_STATES.find(({ value }) => value === state)?.status),
  )()

/** The sheets made for one order. */
export const useOrderSheetsStore = defineStore('cargoSource/ofOrder', () => sheetList())

export const usePlacedGoodsStore = defineStore('cargoSource/addGoods', () =>
  usePagedList(getGoodsList, { search: { condition: 0 }, rowKey: 'goodsId' }),
)
