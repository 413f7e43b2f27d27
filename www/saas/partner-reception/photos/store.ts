import { createGlobalState, useLocalStorage } from '@vueuse/core'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'

/** Tells a photo from those of all other orders. */
export const photoKey = (orderId: Id | undefined, code: string) => `${orderId}/${code}`

/**
 * Addresses of photos that aren't saved yet, by `photoKey`. What a car looked like before the work can't be
 * taken again, and phones that need room for the camera close web views without a word.
 */
export const useUnsavedPhotos = createGlobalState(() =>
  useLocalStorage(
    () => `unsavedPhotos/${useUserStore().profile.account}`,
    (): Record<string, string> => ({}),
  ),
)
