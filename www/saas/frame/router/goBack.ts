import { useIsShown } from '@shared/useIsShown'
import type { RouteName } from '@saas/allPages'
import { core } from '../core'
import type { PageLocation } from './pageLocation'

/**
 * Gives the function that leaves this page, and no other: when the user has left it already, while
 * it was saving or by a double tap, they stay where they are.
 */
export function useGoBack() {
  const isShown = useIsShown()
  return () => {
    if (isShown.value) core.router.back()
  }
}

/**
 * Goes on to a page that takes this one's place. When the user came from there it goes back: the page
 * would lie twice in the history.
 */
export async function leaveFor<Name extends RouteName>(page: PageLocation<Name>) {
  const { history } = core.router.options
  if (history.state['back'] === core.router.resolve(page).fullPath) core.router.back()
  else await core.router.replace(page)
}
