import { computed, type Ref, ref } from 'vue'
import { useEventListener } from '@vueuse/core'

/** Keeps a list of parts in step with the navigation that stays beside it. */
export function usePartNav(nav: () => HTMLElement | undefined, list: Ref<HTMLElement | undefined>) {
  const seen = ref(0)
  /** The part that was tapped stays marked while the list glides past others. */
  const tapped = ref<number>()

  const topOf = (element: Element) => element.getBoundingClientRect().top

  useEventListener('scroll', () => {
    // Other pages scroll the same document.
    if (!nav()?.offsetParent || !list.value) return
    const line = topOf(nav()!) + 1
    const begun = [...list.value.children].filter((part) => topOf(part) <= line)
    seen.value = Math.max(begun.length - 1, 0)
  })
  useEventListener(list, 'touchstart', () => (tapped.value = undefined), { passive: true })

  function goTo(index: number) {
    tapped.value = index
    const part = list.value!.children[index]!
    glideBy(topOf(part) - parseFloat(getComputedStyle(nav()!).top))
  }

  return { current: computed(() => tapped.value ?? seen.value), goTo }
}

/** Scrolls the document softly; older web views only know jumps. */
function glideBy(distance: number) {
  const rest = Math.trunc(distance)
  if (!rest) return
  const before = window.scrollY
  const step = rest > 0 ? Math.ceil(rest / 5) : Math.floor(rest / 5)
  window.scrollTo(0, before + step)
  // At the page's end there is nowhere to go.
  if (window.scrollY !== before) requestAnimationFrame(() => glideBy(distance - step))
}
