import { getCurrentScope, onScopeDispose } from 'vue'

const waiting = new Set<() => unknown>()

/** What a lost session has stopped on a living page goes on by itself once its user is signed in again. */
export function onUserBack(goOn: () => unknown) {
  if (!getCurrentScope()) return
  waiting.add(goOn)
  onScopeDispose(() => waiting.delete(goOn))
}

export const tellUserBack = () => waiting.forEach((goOn) => goOn())
