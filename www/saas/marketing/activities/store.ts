import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getActivities, getSignUps } from './api'

/** By their date state, or "both" for all. */
export const useActivitiesStore = (status: string) =>
  defineStore(`activity/${status}`, () =>
    usePagedList(getActivities, { search: { dateStatus: status === 'both' ? '' : status } }),
  )()

/** Those that customers can be told of. */
export const usePickableActivitiesStore = defineStore('activity/pickable', () =>
  usePagedList(getActivities, { search: { dateStatus: 3, status: 1 } }),
)

/** Of one activity. */
export const useSignUpsStore = defineStore('activity/signUps', () => usePagedList(getSignUps))
