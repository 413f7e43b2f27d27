import { shallowReactive } from 'vue'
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
    // Never written into: all who sign in on this device begin with the same record.
    (): Readonly<Record<string, string>> => ({}),
  ),
)

/** Until it is saved; without an address the photo is removed. */
export function replacePhoto(key: string, url = '') {
  const unsaved = useUnsavedPhotos()
  unsaved.value = { ...unsaved.value, [key]: url }
}

/** Photos on their way to the platform, by `photoKey`. */
const uploads = shallowReactive(new Map<string, Promise<void>>())

export const isUploading = (key: string) => uploads.has(key)

/** Takes a photo's address as soon as there is one, unless the photo has been taken anew meanwhile. */
export function keepUploaded(key: string, upload: Promise<string | undefined>): Promise<void> {
  const isNewest = () => uploads.get(key) === kept
  const kept = upload
    .then((url) => void (url && isNewest() && replacePhoto(key, url)))
    .finally(() => isNewest() && uploads.delete(key))
  uploads.set(key, kept)
  return kept
}

/** Waits for an order's photos. Whether all have arrived: of a lost one the user has been told. */
export async function areUploaded(orderId: Id) {
  const ofOrder = [...uploads].filter(([key]) => key.startsWith(`${orderId}/`))
  const results = await Promise.allSettled(ofOrder.map(([, upload]) => upload))
  return results.every(({ status }) => status === 'fulfilled')
}

/**
 * To be called with an order's photos as they are stored now. What was taken in place of another one is
 * saved, perhaps without an answer, or a colleague was quicker: it must not come back later.
 */
export function forgetOutdated(orderId: Id, stored: Shot[]) {
  const unsaved = useUnsavedPhotos()
  const isOutdated = (key: string) =>
    stored.some(
      (shot) => key.startsWith(`${orderId}/${shot.code}/`) && key !== photoKey(orderId, shot),
    )
  unsaved.value = Object.fromEntries(
    Object.entries(unsaved.value).filter(([key]) => !isOutdated(key)),
  )
}
