import { useIsShown } from '@shared/useIsShown'
import type { RouteName } from '@saas/allPages'
import { core } from '../core'
import type { PageLocation } from './pageLocation'

/** Where the page that the host opened first lies in the browser's history. */
let first = 0

/** To be called after each navigation. Each entry of the history knows it too: that outlives a reload. */
export function noteFirstPage() {
  const state = history.state as { back: string | null; position: number; first?: number }
  first = state.back === null ? state.position : (state.first ?? first)
  if (state.first !== first) history.replaceState({ ...state, first }, '')
}

/** Gives the failure when the page there can't be fetched. */
const goneBack = (steps = 1) =>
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
    router.go(-steps)
  })

/**
 * Goes back by that many pages. Where a host opened a later one first, `instead` takes its place: what was
 * sent from it, or would have been passed, doesn't wait there to be sent again. Gives the failure when the
 * page can't be opened.
 */
export async function backBy(steps: number, instead: PageLocation = { name: 'home' }) {
  const behind = (history.state as { position: number }).position - first
  const failure = behind > 0 ? await goneBack(Math.min(steps, behind)) : undefined
  return failure || steps <= behind ? failure : core.router.replace(instead)
}

/**
 * Gives the function that leaves this page, and no other: when the user has left it already, while
 * it was saving or by a double tap, they stay where they are. Where nothing lies behind it, it leads
 * home, or to what is named here: the record that the page belongs to.
 */
export function useGoBack(instead?: () => PageLocation) {
  const isShown = useIsShown()
  return async () => (isShown.value ? backBy(1, instead?.()) : undefined)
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
