import { createGlobalState, useLocalStorage } from '@vueuse/core'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import type { Shot } from './api'

/** Others sign in on this device too: each has photos of their own. */
const keysOf = (orderId?: Id) => `${useUserStore().profile.account}/${orderId}/`

/** Tells a photo from all others, also from the one that a colleague has saved in its place since. */
export const photoKey = (orderId: Id | undefined, { code, url }: Shot) =>
  `${keysOf(orderId)}${code}/${url ?? ''}`

/**
 * Addresses of photos that aren't saved yet, by `photoKey`; empty where one was removed. What a car
 * looked like before the work can't be taken again, and phones that need room for the camera close web
 * views without a word.
 */
export const useUnsavedPhotos = createGlobalState(() =>
  useLocalStorage<Record<string, string>>('unsavedPhotos', {}),
)

/**
 * To be called when an order's photos are saved. Those of an earlier attempt, whose answer was lost, go
 * too; what has come since isn't saved yet.
 */
export function forgetUnsaved(orderId: Id, saved: (Shot & { uid: string })[]) {
  const unsaved = useUnsavedPhotos().value
  const isNew = (key: string) => saved.some(({ uid, url }) => uid === key && url !== unsaved[key])
  for (const key of Object.keys(unsaved)) {
    if (key.startsWith(keysOf(orderId)) && !isNew(key)) delete unsaved[key]
  }
}
