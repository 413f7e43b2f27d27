import { markRaw } from 'vue'
import { defineStore } from 'pinia'
import type {
  LocationQueryRaw,
  NavigationHookAfter,
  RouteLocationNormalized,
  RouteLocationResolved,
  Router,
} from 'vue-router'
import type { RouteName } from '@saas/allPages'
import { isSameLocation, type PageLocation, type Params, pathParams } from './pageLocation'
import { fillPath, type PageTable } from './pageRoutes'

export type PageTarget<Name extends RouteName = RouteName> =
  | string
  | PageLocation<Name>
  | { path: string; query?: LocationQueryRaw }

/** The router as pages use it: `push` and `replace` never reject, they give the failure back. */
export interface StoreRouter extends Omit<Router, 'push' | 'replace' | 'resolve' | 'hasRoute'> {
  push<Name extends RouteName>(to: PageTarget<Name>): Promise<unknown>
  replace<Name extends RouteName>(to: PageTarget<Name>): Promise<unknown>
  resolve<Name extends RouteName>(to: PageTarget<Name>): RouteLocationResolved
  hasRoute(name: string): Promise<boolean>
}

/** What a location has beyond its address. */
interface HandOver {
  /** Tells whose it is: a newer navigation may overtake this one. */
  address?: string
  name?: RouteName
  params?: Params
  /** Required parameters that nobody gave: the page opens, but no address leads to it. */
  missing?: string[]
  /** Asked for by a page, not reached by back or forward. */
  isNew?: boolean
}

/** By the position in the browser's history. A store, so that a sign-out leaves no records behind. */
const useVisitedStore = defineStore('visited', {
  state: () => ({ locations: markRaw(new Map<unknown, HandOver>()) }),
})

const isNamed = (to: PageTarget): to is PageLocation => typeof to === 'object' && !('path' in to)

/**
 * Lets pages hand each other more than an address holds: the rest stays in memory beside the entry
 * of the browser's history, through back and forward, until the page is loaded again.
 * Of `pages` only the first may be there: `addPages` brings all others, or else `tell` says so.
 */
export function addNavigation(
  router: Router,
  pages: PageTable,
  addPages: () => Promise<void>,
  tell: (failure: unknown) => unknown,
) {
  const { push, replace, resolve, afterEach } = router
  const { history } = router.options
  let handOver: HandOver = {}

  const isPage = (name: string) => Object.hasOwn(pages, name)

  const isKnown = (to: PageTarget) =>
    isNamed(to) ? !to.name || isPage(to.name) : resolve(to).matched.length > 0

  /** A named location in the router's own terms, and what these leave out. */
  function locate({ name, params = {}, ...rest }: PageLocation) {
    const current = router.currentRoute.value
    if (!name) {
      name = current.name as RouteName
      params = { ...current.params, ...params }
    }
    // The backend's menu may name pages that this version doesn't have.
    if (!isPage(name)) return { location: { ...rest, path: '/no-such-page' }, missing: [] }
    const { path, redirect } = pages[name]!
    const { known, missing } = pathParams(redirect ?? path, params, current.params)
    for (const key of missing ?? []) known[key] = '-'
    return redirect
      ? { location: { ...rest, path: fillPath(redirect, known) }, missing }
      : { location: { ...rest, name, params: known }, missing, params }
  }

  function prepare(to: PageLocation, isNew: boolean) {
    const { location, ...rest } = locate(to)
    handOver = { ...rest, isNew, address: resolve(location).fullPath }
    return location
  }

  async function open(to: PageTarget, replacing: boolean) {
    try {
      if (!isKnown(to)) await addPages()
    } catch (failure) {
      void tell(failure)
      return failure
    }
    try {
      if (isNamed(to)) {
        const location = { ...prepare(to, true), force: true }
        return await push(replacing ? { ...location, replace: true } : location)
      }
      handOver = {}
      return await (replacing ? replace(to) : push(to))
    } catch (failure) {
      return failure
    }
  }

  /** A page being left may have written into the location: its address follows. */
  function readdress(to: RouteLocationNormalized) {
    const name = to.name as RouteName | undefined
    if (!name) return
    const params = pathParams(pages[name]!.path, to.params).known
    const { path, fullPath } = resolve({ name, params, query: to.query, hash: to.hash })
    Object.assign(to, { path, fullPath })
  }

  history.listen((address) => {
    const known = useVisitedStore().locations.get(history.state['position'])
    handOver = known?.address === address ? known : {}
  })

  router.beforeEach((to, from) => {
    const { name, params, missing, isNew } = to.fullPath === handOver.address ? handOver : {}
    // Back to a page that no address leads to.
    if (name && name !== to.name) {
      return { ...prepare({ name, params, query: to.query }, false), replace: true }
    }
    Object.assign(to, { params: { ...params, ...to.params } })
    if (missing) {
      for (const key of missing) Object.assign(to.params, { [key]: undefined })
      Object.assign(to, { path: '/', fullPath: to.fullPath.replace(/^[^?#]*/, '/') })
    } else {
      readdress(to)
    }
    return !(isNew && isSameLocation(to, from))
  })

  afterEach((to, _from, failure) => {
    if (failure) return
    if (history.location !== to.fullPath) history.replace(to.fullPath)
    useVisitedStore().locations.set(history.state['position'], {
      address: to.fullPath,
      name: to.name as RouteName,
      params: to.params,
    })
  })

  return Object.assign(router, {
    push: (to: PageTarget) => open(to, false),
    replace: (to: PageTarget) => open(to, true),
    // For links, which may name a page that there isn't.
    resolve: (to: PageTarget) => resolve(isNamed(to) ? locate(to).location : to),
    // While nobody can say, `push` tries once more and tells.
    hasRoute: (name: string) =>
      addPages().then(
        () => isPage(name),
        () => true,
      ),
    // Unlike the router's own, not called for what failed.
    afterEach: (hook: NavigationHookAfter) =>
      afterEach((to, from, failure) => (failure ? undefined : hook(to, from))),
  }) as unknown as StoreRouter
}
