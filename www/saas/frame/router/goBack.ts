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
 * Goes on to a page that takes this one's place. When the user came from there, or from another tab of
 * it, it goes back: the page would lie twice in the history. Gives the failure when the page can't be
 * opened.
 */
export async function leaveFor<Name extends RouteName>(page: PageLocation<Name>) {
  const { router } = core
  const behind = router.options.history.state['back'] as string | null
  const wanted = router.resolve(page)
  if (behind === wanted.fullPath) return router.back()
  const [frame, tab] = wanted.matched
  if (!behind || !tab || router.resolve(behind).matched[0] !== frame) return router.replace(page)
  const stop = router.afterEach(({ fullPath }) => {
    stop()
    if (fullPath === behind) void router.replace(page)
  })
  return router.back()
}
