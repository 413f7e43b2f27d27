import { useIsShown } from '@shared/useIsShown'
import { core } from '../core'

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
