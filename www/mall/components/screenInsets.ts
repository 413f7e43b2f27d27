import { watchEffect } from 'vue'
import { isOv, isPrtIOS } from '../host/ua'
import { useMallStore } from '../store'

/** Its own web view lies under the status bar, and the Partora iOS app doesn't tell how high that is. */
export const untoldTopInset = () => (isPrtIOS() && !isOv() ? 34 : 0)

/**
 * Tells all styles, as `--top-inset` and `--bottom-inset`, what pages leave free at the screen's
 * edges. Each mall's root page calls it once.
 */
export function followScreenInsets(leastTop = 0) {
  const store = useMallStore()
  const { style } = document.documentElement
  watchEffect(() => {
    style.setProperty('--top-inset', `${Math.max(leastTop, store.statusHeight)}px`)
    style.setProperty('--bottom-inset', `${store.bottomAreaHeight}px`)
  })
}
