import { onActivated, onDeactivated, onUnmounted } from 'vue'
import { core } from '../core'

/**
 * Gives the function that leaves this page, and no other: when the user has left it already, while
 * it was saving or by a double tap, they stay where they are.
 */
export function useGoBack() {
  let isShown = true
  onActivated(() => {
    isShown = true
  })
  for (const onLeave of [onDeactivated, onUnmounted]) {
    onLeave(() => {
      isShown = false
    })
  }
  return () => {
    if (isShown) core.router.back()
  }
}
