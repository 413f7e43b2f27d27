import { inject } from 'vue'
import { useIsShown } from '@shared/useIsShown'
import type { RouteName } from '@saas/allPages'
import { core } from '../core'
import type { PageLocation } from './pageLocation'
import { pageKey } from './wrapPage'

/** Goes back, and gives the failure when the page there can't be fetched. */
const goneBack = () =>
  new Promise<unknown>((resolve) => {
    const { router } = core
    const stops = [
      router.afterEach(() => end()),
      // The history is put back after it: until then nothing may open over the page.
      router.onError((failure) =>
        window.addEventListener('popstate', () => end(failure), { once: true }),
      ),
    ]
    function end(failure?: unknown) {
      stops.forEach((stop) => stop())
      resolve(failure)
    }
    router.back()
  })

/**
 * Gives the function that leaves this page, and no other: when the user has left it already, while
 * it was saving or by a double tap, they stay where they are. The page that a host opened first has
 * none behind it and begins anew: what was sent from it doesn't wait there to be sent again.
 */
export function useGoBack() {
  const isShown = useIsShown()
  const page = inject(pageKey, undefined)
  return async () => {
    if (!isShown.value) return undefined
    if (core.router.options.history.state['back']) return goneBack()
    core.router.back()
    return void page?.restart?.()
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
  const [frame, tab] = wanted.matched
  const isTab = !!behind && !!tab && router.resolve(behind).matched[0] === frame
  if (behind !== wanted.fullPath && !isTab) return router.replace(page)
  const failure = await goneBack()
  const isOnOtherTab = behind !== wanted.fullPath && router.currentRoute.value.fullPath === behind
  return !failure && isOnOtherTab ? router.replace(page) : failure
}
