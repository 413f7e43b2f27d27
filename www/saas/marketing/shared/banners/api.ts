import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'

export interface Banner {
  id: Id
  picUrl: string
  activityTitle: string
}

/** The address of the chosen picture, at each choice; empty when the photo was deleted. */
export const BANNER_CHOSEN = eventName<string>('bannerChosen')

/** All of them: there are no pages. */
export const getBanners = () =>
  post<Banner[] | null>(`${BIZ.STORE_MARKETING}/seckill/activity/getTemplatePicList`, {
    searchKey: '',
    status: true,
    forB: true,
  })
