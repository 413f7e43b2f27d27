import { nextTick } from 'vue'

/** Changes the page with a slide; in older web views it changes at once. */
export function slide(direction: 'on' | 'back', change: () => void) {
  if (!('startViewTransition' in document)) {
    change()
    return
  }
  document.documentElement.dataset['slide'] = direction
  document.startViewTransition(() => {
    change()
    return nextTick()
  })
}
