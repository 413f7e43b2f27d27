import { onMounted, type Ref, watch } from 'vue'
import { useEventListener } from '@vueuse/core'

/**
 * Puts a page back to where it was scrolled, both ways: the document, and every scrolling part
 * inside the page. While others are shown it is out of the document, and loses that.
 */
export function useScrollMemory(root: Ref<HTMLElement | undefined>, isShown: () => boolean) {
  // The browser would scroll before the page is there.
  history.scrollRestoration = 'manual'
  const whole = document.scrollingElement ?? document.documentElement
  const scrolled = new Map([[whole, { left: 0, top: 0 }]])

  useEventListener(
    document,
    'scroll',
    ({ target }) => {
      const part = target instanceof Element ? target : whole
      const isOurs = part === whole || root.value?.contains(part)
      if (isShown() && isOurs) scrolled.set(part, { left: part.scrollLeft, top: part.scrollTop })
    },
    { capture: true, passive: true },
  )

  const restore = () => {
    if (!isShown()) return
    for (const [part, { left, top }] of scrolled) {
      part.scrollLeft = left
      part.scrollTop = top
    }
  }
  onMounted(restore)
  watch(isShown, restore, { flush: 'post' })
}
