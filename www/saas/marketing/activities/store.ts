import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getActivities, getSignUps } from './api'

/** By their date state, or "both" for all. */
export const useActivitiesStore = (status: string) =>
  defineStore(`activity/${status}`, () =>
    usePagedList(getActivities, { search: { dateStatus: status === 'both' ? '' : status } }),
  )()

/** Of one activity. */
export const useSignUpsStore = defineStore('activity/signUps', () => usePagedList(getSignUps))
