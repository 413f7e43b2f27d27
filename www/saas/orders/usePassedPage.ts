import { ref } from 'vue'
import { useGoBack } from '@saas/frame/router/goBack'
import { onEntered, type PageRouteLocation } from '@saas/frame/router/onEntered'
import { kinds } from './kinds'

/** The last page that was passed: the one behind it may be such a page too. */
let passed: PageRouteLocation | undefined

/**
 * For a page on which an order is begun: back from that order nobody wants to begin it again, so the
 * way goes on back. Gives whether the page is passed.
 */
export function usePassedPage() {
  const goBack = useGoBack()
  const isPassed = ref(false)
  onEntered((to, from) => {
    isPassed.value = from === passed || Object.values(kinds).some(({ page }) => page === from.name)
    if (!isPassed.value) return
    passed = to
    goBack()
  })
  return isPassed
}
