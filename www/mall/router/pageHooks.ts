import { inject, type InjectionKey, onScopeDispose, watch } from 'vue'
import { useEventListener } from '@vueuse/core'
import { useIsShown } from '@shared/useIsShown'
import { core } from '../core'
import { locate, type LocateOptions } from '../locate'

/** In ms. Whoever looks at another app, or chooses a picture, is back sooner. */
const longAbsence = 600_000

/**
 * Runs when the page is shown again: the pages above it have been left, or the user comes back to the
 * app after a while, such as the next morning.
 */
export function onReturn(run: () => unknown) {
  const isShown = useIsShown()
  watch(isShown, (shown) => shown && run(), { flush: 'post' })

  let hiddenAt = Infinity
  useEventListener(document, 'visibilitychange', () => {
    if (document.hidden) hiddenAt = Date.now()
    else if (isShown.value && Date.now() - hiddenAt > longAbsence) run()
  })
}

/**
 * Gives the function that leaves this page, and no other: back, or for the page that takes its
 * place. When the user has left it already, while it was saving, they stay where they are.
 */
export function useLeave() {
  const isShown = useIsShown()
  return (next?: Pick<LocateOptions, 'path' | 'query'>) => {
    if (isShown.value) locate(next ? { ...next, type: 'replace' } : { type: 'go' })
  }
}

/** Timers that go on while other pages cover this one, and end with it. */
export function usePageTimers() {
  const timers = new Set<ReturnType<typeof setTimeout>>()
  const clear = () => {
    timers.forEach(clearTimeout)
    timers.clear()
  }
  onScopeDispose(clear)

  const after = (delay: number, run: () => unknown) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      run()
    }, delay)
    timers.add(timer)
  }
  return { after, clear }
}

/** What a page's back button does; the frame provides it to each page. */
export const backButtonKey: InjectionKey<{ run: () => unknown }> = Symbol('backButton')

/** Gives what the page's back button does; with `own`, the page decides that itself. */
export function useBackButton(own?: () => unknown) {
  const button = inject(backButtonKey, { run: () => core.back(-1) })
  if (own) button.run = own
  return () => button.run()
}
