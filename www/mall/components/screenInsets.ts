import { watchEffect } from 'vue'
import { isOv, isPrtIOS } from '../host/ua'
import { useMallStore } from '../store'

/** Its own web view lies under the status bar, and the Partora iOS app doesn't tell how high that is. */
export const untoldTopInset = () => (isPrtIOS() && !isOv() ? 34 : 0)

/** What the host tells or the web view's own safe area, whichever is larger: most know only one. */
function inset(side: 'top' | 'bottom', told: number) {
  const larger = `max(${told}px, env(safe-area-inset-${side}, 0px))`
  // Where there is no `max`, screens have no such areas either.
  return window.CSS?.supports('height', larger) ? larger : `${told}px`
}

/**
 * Tells all styles, as `--top-inset` and `--bottom-inset`, what pages leave free at the screen's
 * edges. Each mall's root page calls it once.
 */
export function followScreenInsets(leastTop = 0) {
  const store = useMallStore()
  const { style } = document.documentElement
  watchEffect(() => {
    style.setProperty('--top-inset', inset('top', Math.max(leastTop, store.statusHeight)))
    style.setProperty('--bottom-inset', inset('bottom', store.bottomAreaHeight))
  })
}
