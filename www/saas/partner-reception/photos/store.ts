import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'

/**
 * Addresses of photos that aren't saved yet, by their order and the shot's code; empty where the user has
 * removed one. What a car looked like before the work can't be taken again: they outlive the page.
 */
export const useUnsavedPhotos = defineStore('zelvo/unsavedPhotos', {
  state: () => ({ byOrder: {} as Record<Id, Record<string, string>> }),
  actions: {
    keep(orderId: Id, code: string, url: string) {
      this.byOrder[orderId] = { ...this.byOrder[orderId], [code]: url }
    },
    drop(orderId: Id) {
      delete this.byOrder[orderId]
    },
  },
})

/** The page that a photo is for has to be there when it arrives. */
export const uploads = { underWay: 0 }
