import {
  getCurrentInstance,
  type InjectionKey,
  markRaw,
  onBeforeUnmount,
  onMounted,
  provide,
  type VNode,
  watch,
} from 'vue'
import { useEventListener } from '@vueuse/core'
import { useVisitState } from '@saas/frame/store/visits'
import type { PagedListStore } from './listProps'

/** What stands in the place of a row that is far from the screen. */
export interface Outline {
  height: number
  /** To the rows before and after it. */
  gap: number
  /** For those who search the page. */
  text: string
}

/** What a list's rows know of it. */
interface Sight {
  outlines: Map<VNode['key'], Outline>
  /** The user has come back to the page: rows begin as they were left. */
  isBack: boolean
  /** How many rows there were so far. */
  count: number
  /** Has each drawn row withdraw if it is so many screens away. */
  rows: Set<(far: number) => void>
  /** A row that was tapped may have been opened: it stays as it is. */
  tapped: WeakSet<Element>
  /** A row is on the screen. */
  lookAt: (index: number) => void
}

export const sightKey: InjectionKey<Sight> = Symbol('rows in sight')

/** In screens. Rows between them stay as they are. */
const NEAR = 1
const FAR = 4

/**
 * Has a list draw only the rows near the screen: thousands would take seconds. The others leave their
 * outlines, also for the way back to the page.
 */
export function useSight(store: () => PagedListStore<unknown>) {
  const list = getCurrentInstance()!
  const outlines: Sight['outlines'] = markRaw(new Map())
  const visit = useVisitState({ outlines, isBack: false }, store().$id)
  const sight: Sight = {
    ...visit,
    count: 0,
    rows: new Set(),
    tapped: new WeakSet(),
    lookAt: (index) => store().lookAt?.(index),
  }
  provide(sightKey, sight)

  function look(far: number) {
    const { offsetHeight, children } = list.proxy!.$el as HTMLElement
    // A kept page may be hidden.
    if (!offsetHeight) return
    for (const withdraw of sight.rows) withdraw(far)
    let row = firstBelow(-NEAR * innerHeight, children)
    while (row && row.getBoundingClientRect().top < (1 + NEAR) * innerHeight) {
      row.dispatchEvent(new Event('near'))
      row = row.nextElementSibling
    }
  }

  let timer: number | undefined
  function lookSoon() {
    timer ??= window.setTimeout(() => {
      timer = undefined
      look(FAR)
    }, 50)
  }
  useEventListener(window, ['scroll', 'resize'], lookSoon, { capture: true, passive: true })

  function noteRows() {
    visit.isBack = true
    sight.isBack = false
    sight.count = store().list.length
    lookSoon()
  }
  onMounted(noteRows)
  watch(() => store().list, noteRows, { flush: 'post' })
  // The fewer rows are drawn, the shorter is the way back.
  onBeforeUnmount(() => look(NEAR))

  function noteTap({ target }: Event) {
    for (let one = target as Element | null; one; one = one.parentElement) sight.tapped.add(one)
  }
  useEventListener(window, 'click', noteTap, { capture: true, passive: true })
}

/** Of elements that stand one below the other, the first that ends below this line. */
function firstBelow(line: number, elements: HTMLCollection) {
  let from = 0
  let to = elements.length
  while (from < to) {
    const middle = Math.floor((from + to) / 2)
    if (elements[middle]!.getBoundingClientRect().bottom < line) from = middle + 1
    else to = middle
  }
  return elements[from] ?? null
}
