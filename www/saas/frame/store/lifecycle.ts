import type { PiniaPlugin, StoreGeneric } from 'pinia'
import type { RouteLocationNormalized, Router } from 'vue-router'
import { deepClone } from '../utils/commonUtils'

export interface RouteChange {
  to: RouteLocationNormalized
  from: RouteLocationNormalized
}

/** Actions that any store may define; nobody has to register them. */
export interface LifecycleActions {
  /** Once, when the store has come to life. */
  setup(): unknown
  /** After `setup`, and again after every reset. */
  routine(): unknown
  /** After every navigation, before the entered page is created. */
  routeChange(change: RouteChange): unknown
}

let alive = new Set<StoreGeneric>()

/** Each action stands alone: one that fails stops no other, and reaches the page's error report. */
async function run<Name extends keyof LifecycleActions>(
  store: StoreGeneric,
  name: Name,
  ...args: Parameters<LifecycleActions[Name]>
) {
  const action = (store as Partial<Record<Name, (...args: unknown[]) => unknown>>)[name]
  await action?.(...args)
}

/** Gives every store its lifecycle, and the `$reset` that only some stores have by themselves. */
export function lifecycle(router: Pick<Router, 'afterEach'>): PiniaPlugin {
  const stores = (alive = new Set())

  router.afterEach((to, from) => {
    for (const store of stores) void run(store, 'routeChange', { to, from })
  })

  return ({ store, options }) => {
    if (!('state' in options)) {
      const initial = deepClone(store.$state)
      store.$reset = () =>
        store.$patch((state: object) => void Object.assign(state, deepClone(initial)))
    }
    stores.add(store)
    // The first stores are made before the first page is mounted.
    queueMicrotask(() => {
      void run(store, 'setup')
      void run(store, 'routine')
    })
  }
}

/** Puts every store back to its first state: a sign-out or another shop leaves nothing behind. */
export function resetStores() {
  for (const store of alive) store.$reset()
  for (const store of alive) void run(store, 'routine')
}
