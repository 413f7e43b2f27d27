import { ref } from 'vue'
import { useGoBack } from '@saas/frame/router/goBack'
import { onEntered } from '@saas/frame/router/onEntered'

/**
 * For a page on which an order is begun: back from that order nobody wants to begin it again, so the
 * way goes on back. `useWayBack` tells from the order's page. Gives whether the page is passed.
 */
export function usePassedPage() {
  const goBack = useGoBack()
  const isPassed = ref(false)
  onEntered((to, from) => {
    isPassed.value = [to, from].some(({ params }) => params['fromPage'] === 'detail')
    if (!isPassed.value) return
    // The page behind this one may be such a page too.
    to.params['fromPage'] = 'detail'
    goBack()
  })
  return isPassed
}
