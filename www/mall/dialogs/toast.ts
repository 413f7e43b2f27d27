import { h, render } from 'vue'
import ToastBox from './ToastBox.vue'

export interface ToastOptions {
  type?: 'loading' | 'success' | 'error' | 'warning'
  /** From showing to removal, in ms; 2000 when absent or 0. */
  duration?: number
  /** A tap on the box removes the toast. */
  canClickClose?: boolean
}

export interface ToastHandle {
  /** Ends the toast early; one that is gone or replaced stays so. */
  clear: () => void
}

const fading = 250

let removeShown = () => {}

/**
 * Shows a short message in place of the one on the screen. Nothing under a toast can be tapped, but
 * any newer toast takes this shield away: use `oneAtATime` where a second tap would do harm.
 */
export function toast(text: string, options: ToastOptions = {}): ToastHandle {
  removeShown()
  // The last element of the page covers the dialogs that were opened before.
  const place = document.body.appendChild(document.createElement('div'))
  let timers: number[] = []

  const draw = (leaving: boolean) =>
    render(h(ToastBox, { text, type: options.type, leaving, onTap }), place)

  const remove = () => {
    timers.forEach(clearTimeout)
    render(null, place)
    place.remove()
  }

  const endIn = (duration: number) => {
    timers.forEach(clearTimeout)
    timers = [window.setTimeout(draw, duration - fading, true), window.setTimeout(remove, duration)]
  }

  const onTap = () => {
    if (options.canClickClose) remove()
  }

  draw(false)
  endIn(options.duration || 2000)
  removeShown = remove
  return {
    clear() {
      if (place.isConnected) endIn(fading)
    },
  }
}
