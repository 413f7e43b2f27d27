import { onActivated, onMounted } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'
import type { RouteName } from '@saas/allPages'

/** A location whose name can only be compared with names that there are. */
export type PageRouteLocation = Omit<RouteLocationNormalized, 'name'> & { name?: RouteName }

type Navigation = [to: PageRouteLocation, from: PageRouteLocation]

let latest: Navigation | undefined

export const latestNavigation = () => latest

export function noteNavigation(to: RouteLocationNormalized, from: RouteLocationNormalized) {
  latest = [to, from] as Navigation
}

/**
 * Calls `handler` whenever the page is entered: when it has been built, and each time a kept page is
 * shown again. `from` has no name when the app starts with this page.
 */
export function onEntered(handler: (...navigation: Navigation) => void) {
  let entered: Navigation | undefined
  const enter = () => {
    if (!latest || latest === entered) return
    entered = latest
    handler(...latest)
  }
  onMounted(enter)
  onActivated(enter)
}
