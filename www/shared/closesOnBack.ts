import { onScopeDispose, watch } from 'vue'
import type { Router } from 'vue-router'
import { layOnce, layTwice, upperTakenBy } from './firstPage'
import { useIsShown } from './useIsShown'

interface Layer {
  close: () => unknown
  /** Where in the browser's history it was opened. */
  position: number
}

const positionOf = (state: unknown) => (state as { position?: number } | null)?.position ?? NaN

/** What is open over the page, the topmost last. */
let layers: Layer[] = []
let closing: Layer | undefined

/** Not at once: a question often follows the sheet that has just closed. */
const guardFirstPage = () =>
  setTimeout(() => {
    if (layers.length) layTwice()
    else void layOnce()
  })

/**
 * For whatever opens over a page: the phone's back button closes it first, and only it. The kit's
 * popups do so by themselves (see kitPopups.ts); anything else says it in its setup:
 *
 *     closesOnBack(() => isOpen.value, () => (isOpen.value = false))
 */
export function closesOnBack(isOpen: () => unknown, close: () => unknown) {
  const isShown = useIsShown()
  let layer: Layer | undefined
  const remove = () => {
    if (!layer) return
    layers = layers.filter((other) => other !== layer)
    layer = undefined
    guardFirstPage()
  }
  watch(
    () => isShown.value && !!isOpen(),
    (opens) => {
      remove()
      if (!opens) return
      layers.push((layer = { close, position: positionOf(history.state) }))
      guardFirstPage()
    },
    { immediate: true, flush: 'sync' },
  )
  onScopeDispose(remove)
}

/** When a page last went back, until the browser tells that it is there. */
let leftAt = -Infinity

/**
 * To be called with each product's router: when a page itself goes back, what is open goes with it,
 * and on a busy phone the second half of a double tap takes no other page along.
 */
export function guardBack({ options, beforeResolve, afterEach }: Router) {
  const { go } = options.history
  options.history.go = (steps, isTold) => {
    if (isTold !== false) {
      // Where nothing lies behind the page, the browser never tells.
      if (performance.now() - leftAt < 1000) return
      leftAt = performance.now()
      layers = []
    }
    const waits = layOnce()
    if (waits) void waits.then(() => go(steps, isTold))
    else go(steps, isTold)
  }
  beforeResolve(() => layOnce())
  afterEach(() => void guardFirstPage())
}

// The browser has gone back already when it tells. This listener is older than the routers' and the
// kit's, so that they never hear of a back that only closes something.
window.addEventListener('popstate', (event) => {
  const taker = upperTakenBy()
  if (taker) {
    event.stopImmediatePropagation()
    if (taker === 'user') layers.pop()?.close()
    guardFirstPage()
    return
  }
  leftAt = -Infinity
  if (closing) {
    event.stopImmediatePropagation()
    const { close } = closing
    closing = undefined
    close()
    return
  }
  const top = layers.at(-1)
  const steps = top ? top.position - positionOf(event.state) : 0
  if (!(steps > 0)) return
  event.stopImmediatePropagation()
  // One that won't close keeps nobody on the page.
  layers.pop()
  // It may lead on to another page: the history has to be where it was first.
  closing = top
  history.go(steps)
})
