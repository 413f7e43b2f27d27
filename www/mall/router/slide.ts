import { nextTick } from 'vue'

/** Changes the page with a slide; in older web views it changes at once. */
export function slide(direction: 'on' | 'back', change: () => void) {
  if (!('startViewTransition' in document)) {
    change()
    return
  }
  document.documentElement.dataset['slide'] = direction
  const { ready } = document.startViewTransition(() => {
    change()
    return nextTick()
  })
  // Who goes on at once sees no slide, and it is no fault.
  ready.catch(() => {})
}
