import { inject } from 'vue'
import { useIsShown } from '@shared/useIsShown'
import type { RouteName } from '@saas/allPages'
import { core } from '../core'
import type { PageLocation } from './pageLocation'
import { pageKey } from './wrapPage'

/**
 * Gives the function that leaves this page, and no other: when the user has left it already, while
 * it was saving or by a double tap, they stay where they are. The page that a host opened first has
 * none behind it and begins anew: what was sent from it doesn't wait there to be sent again.
 */
export function useGoBack() {
  const isShown = useIsShown()
  const page = inject(pageKey, undefined)
  return () => {
    if (!isShown.value) return
    core.router.back()
    if (!core.router.options.history.state['back']) page?.restart?.()
  }
}

/**
 * Goes on to a page that takes this one's place. When the user came from there it goes back: the page
 * would lie twice in the history. Gives the failure when the page can't be opened.
 */
export async function leaveFor<Name extends RouteName>(page: PageLocation<Name>) {
  const { history } = core.router.options
  if (history.state['back'] !== core.router.resolve(page).fullPath) return core.router.replace(page)
  return core.router.back()
}
