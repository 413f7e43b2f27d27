import { onActivated, type Ref } from 'vue'
import { useEventListener } from '@vueuse/core'

/** Puts a scrolling element back to where it was when its kept page is shown again. */
export function useKeptScroll(element: Readonly<Ref<HTMLElement | null>>) {
  let top = 0
  useEventListener(
    element,
    'scroll',
    () => {
      top = element.value!.scrollTop
    },
    { passive: true },
  )
  onActivated(() => {
    if (element.value) element.value.scrollTop = top
  })
}
