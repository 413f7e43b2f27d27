import { createGlobalState, useLocalStorage } from '@vueuse/core'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import type { Shot } from './api'

/** Others sign in on this device too: each has photos of their own. */
const placeOf = (orderId: Id | undefined, { code }: Shot) =>
  `${useUserStore().profile.account}/${orderId}/${code}/`

/** Tells a photo from all others, also from the one that a colleague has saved in its place since. */
export const photoKey = (orderId: Id | undefined, shot: Shot) =>
  placeOf(orderId, shot) + (shot.url ?? '')

/**
 * Addresses of photos that aren't saved yet, by `photoKey`; empty where one was removed. What a car
 * looked like before the work can't be taken again, and phones that need room for the camera close web
 * views without a word.
 */
export const useUnsavedPhotos = createGlobalState(() =>
  useLocalStorage<Record<string, string>>('unsavedPhotos', {}),
)

/**
 * To be called with an order's photos as they are stored. What was taken in place of another one has
 * been saved without an answer, or a colleague was quicker: it must not come back later.
 */
export function forgetOutdated(orderId: Id, stored: Shot[]) {
  const unsaved = useUnsavedPhotos().value
  for (const key of Object.keys(unsaved)) {
    const shot = stored.find((one) => key.startsWith(placeOf(orderId, one)))
    if (shot && key !== photoKey(orderId, shot)) delete unsaved[key]
  }
}
