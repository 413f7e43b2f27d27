import { h, render } from 'vue'
import { useGlobalZIndex } from 'vant/es/composables/use-global-z-index'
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
/** The message on the screen, and when it has had its time. */
let message: { place: Element; end: number } | undefined
/** The spinner that comes after it. */
let waiting: number | undefined

/**
 * Shows a short message in place of the one on the screen; a spinner waits until a message has had
 * its time. Under a toast only the back button can be tapped, but any newer toast takes this shield
 * away: use `useChange` where a second tap would do harm.
 */
export function toast(text: string, options: ToastOptions = {}): ToastHandle {
  clearTimeout(waiting)
  const wait = message?.place.isConnected ? message.end - Date.now() : 0
  if (options.type !== 'loading' || wait <= 0) return show(text, options)

  let shown: ToastHandle | undefined
  const timer = window.setTimeout(() => {
    shown = show(text, options)
  }, wait)
  waiting = timer
  return {
    clear() {
      clearTimeout(timer)
      shown?.clear()
    },
  }
}

function show(text: string, options: ToastOptions): ToastHandle {
  removeShown()
  const place = document.body.appendChild(document.createElement('div'))
  // It covers the dialogs that were opened before, and none that comes later.
  const zIndex = useGlobalZIndex()
  const { type, duration = 0 } = options
  let timers: number[] = []

  const draw = (leaving: boolean) =>
    render(h(ToastBox, { text, type, leaving, onTap, style: { zIndex } }), place)

  const remove = () => {
    timers.forEach(clearTimeout)
    render(null, place)
    place.remove()
  }

  const endIn = (time: number) => {
    timers.forEach(clearTimeout)
    timers = [window.setTimeout(draw, time - fading, true), window.setTimeout(remove, time)]
    message = type === 'loading' ? undefined : { place, end: Date.now() + time }
  }

  const onTap = () => {
    if (options.canClickClose) remove()
  }

  draw(false)
  endIn(duration || 2000)
  removeShown = remove
  return {
    clear() {
      if (place.isConnected) endIn(fading)
    },
  }
}
