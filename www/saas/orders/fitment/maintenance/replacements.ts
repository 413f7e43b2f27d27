import { defineStore } from 'pinia'
import { eventName } from '@saas/frame/eventNames'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getAdaptGoodList, type ReplacementGoods } from './api'

/** The page of replacements hands its choice back by it. */
export const GOODS_REPLACED = eventName<ReplacementGoods>('changeGood')

export const useReplacementsStore = defineStore('maintenance/changeList', () =>
  usePagedList(getAdaptGoodList, { rowKey: 'pid' }),
)
