/*
 * Keeps the tyres of one size as a paged list by `productId`.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getTyres } from './api'

export const useTyresStore = defineStore('tireAdapt', () =>
  usePagedList(getTyres, { rowKey: 'productId' }),
)
