import { onMounted, type Ref, watch } from 'vue'
import { useEventListener } from '@vueuse/core'

/**
 * Puts a page back to where it was scrolled: the document, and every scrolling part inside the
 * page. While others are shown it is out of the document, and loses that.
 */
export function useScrollMemory(root: Ref<HTMLElement | undefined>, isShown: () => boolean) {
  const whole = document.scrollingElement ?? document.documentElement
  const scrolled = new Map([[whole, 0]])

  useEventListener(
    document,
    'scroll',
    ({ target }) => {
      const part = target instanceof Element ? target : whole
      const isOurs = part === whole || root.value?.contains(part)
      if (isShown() && isOurs) scrolled.set(part, part.scrollTop)
    },
    { capture: true, passive: true },
  )

  const restore = () => {
    if (isShown()) for (const [part, top] of scrolled) part.scrollTop = top
  }
  onMounted(restore)
  watch(isShown, restore, { flush: 'post' })
}
