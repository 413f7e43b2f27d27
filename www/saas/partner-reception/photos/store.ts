import { createGlobalState, useLocalStorage } from '@vueuse/core'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import type { Shot } from './api'

/** Tells a photo from all others, also from the one that a colleague has saved in its place since. */
export const photoKey = (orderId: Id | undefined, { code, url }: Shot) =>
  [orderId, code, url].join('/')

/**
 * Addresses of photos that aren't saved yet, by `photoKey`; empty where one was removed. What a car
 * looked like before the work can't be taken again, and phones that need room for the camera close web
 * views without a word.
 */
export const useUnsavedPhotos = createGlobalState(() =>
  useLocalStorage(
    () => `unsavedPhotos/${useUserStore().profile.account}`,
    (): Record<string, string> => ({}),
  ),
)
