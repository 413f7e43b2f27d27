import type { Ref } from 'vue'
import { core } from '@saas/frame/core'
import { useBusAnswer } from '@saas/frame/router/busAnswer'
import { BANNER_CHOSEN } from './api'

/** Gives the way to the page on which another picture is chosen. Its form has to be kept meanwhile. */
export function useBannerChoice(picture: Ref<string | null | undefined>) {
  const take = (address: string) => {
    picture.value = address
  }
  useBusAnswer(BANNER_CHOSEN, take, { late: true })
  return () =>
    void core.router.push({ name: 'activityShooseimg', params: { value: picture.value } })
}
