import { onScopeDispose, watch } from 'vue'
import type { Router, RouterHistory } from 'vue-router'
import { endLeaving, isUpper, layOnce, layTwice } from './pageTwice'
import { useIsShown } from './useIsShown'

/** Each closes one thing that is open over the page, the last one the topmost. */
let layers: (() => unknown)[] = []

/** Not at once: a question often follows the sheet that has just closed. */
const guardPage = () =>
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
  const remove = () => {
    if (!layers.includes(close)) return
    layers = layers.filter((other) => other !== close)
    guardPage()
  }
  watch(
    () => isShown.value && !!isOpen(),
    (opens) => {
      if (!opens) return remove()
      layers.push(close)
      layTwice()
    },
    { immediate: true, flush: 'sync' },
  )
  onScopeDispose(remove)
}

/** The shown page's entry, as the product's router knows it. */
let routed: Pick<RouterHistory, 'state'> | undefined

/** When a page last went back, until the browser tells that it is there. */
let leftAt = -Infinity

/**
 * To be called with each product's router: when a page itself goes back, what is open goes with it,
 * and on a busy phone the second half of a double tap takes no other page along.
 */
export function guardBack({ options, beforeResolve, afterEach }: Router) {
  const { go } = options.history
  routed = options.history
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
  afterEach(() => void guardPage())
}

// This listener is older than the routers' and the kit's, so that they never hear of a step between
// the two entries of a page.
window.addEventListener('popstate', (event) => {
  const isOurs = endLeaving()
  const { position } = (event.state ?? {}) as { position?: number }
  if (position === undefined || position !== routed?.state['position']) {
    leftAt = -Infinity
    return
  }
  event.stopImmediatePropagation()
  if (isOurs || isUpper(event.state)) {
    guardPage()
    return
  }
  // One that won't close keeps nobody on the page.
  layers.pop()?.()
  if (layers.length) layTwice()
})
