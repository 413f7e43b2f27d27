import { tryOnScopeDispose } from '@vueuse/core'

const waiting = new Set<() => unknown>()

/** What a lost session has stopped goes on by itself once its user is signed in again. */
export function onUserBack(goOn: () => unknown) {
  waiting.add(goOn)
  tryOnScopeDispose(() => waiting.delete(goOn))
}

export const tellUserBack = () => waiting.forEach((goOn) => goOn())
