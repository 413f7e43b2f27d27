import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getLuckyActivities, getLuckyWins, type LuckyStatus } from './api'

/** Those of one state; 3 for all that can be told to customers. */
export const useLuckyActivitiesStore = (actStatus: LuckyStatus | 3) =>
  defineStore(`activityLucky/${actStatus}`, () =>
    usePagedList(getLuckyActivities, { search: { actStatus }, firstPage: 1, rowKey: 'actCode' }),
  )()

/** What customers have won. */
export const useLuckyWinsStore = defineStore('activityLucky/activityData', () =>
  usePagedList(getLuckyWins, { firstPage: 1, rowKey: 'recordDetailId' }),
)
