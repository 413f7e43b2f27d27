import { onActivated, onMounted, onUnmounted, type Ref } from 'vue'
import { useEventListener } from '@vueuse/core'
import { useVisitState } from '@saas/frame/store/visits'

/**
 * Puts a scrolling element back to where it was when the user comes back to its page, as soon as
 * what stood there has been loaded again; not any more once they touch the page. Several elements of a
 * component have a name each.
 */
export function useKeptScroll(element: Readonly<Ref<HTMLElement | null>>, name = '') {
  const place = useVisitState({ top: 0 }, `place ${name}`)
  useEventListener(
    element,
    'scroll',
    () => {
      place.top = element.value!.scrollTop
    },
    { passive: true },
  )

  let observer: MutationObserver | undefined
  const stop = () => observer?.disconnect()

  function restore() {
    // A kept page that is built anew is mounted and activated.
    stop()
    const box = element.value
    const { top } = place
    if (!box || !top) return
    const scroll = () => {
      box.scrollTop = top
      // Screens with fractions of pixels round.
      if (box.scrollTop > top - 1) stop()
    }
    observer = new MutationObserver(scroll)
    observer.observe(box, { childList: true, subtree: true })
    scroll()
  }

  onMounted(restore)
  onActivated(restore)
  useEventListener(element, 'touchstart', stop, { passive: true })
  onUnmounted(stop)
  return place
}
