import { getCurrentScope, onScopeDispose } from 'vue'
import { core } from '@saas/frame/core'

/** Pages outside the app, shown over it. */
function createFullFrame() {
  // The frame scrolls in its box: older iOS makes frames as high as their page.
  const box = document.createElement('div')
  box.style.cssText =
    'position:fixed;top:0;left:0;z-index:3000;width:100%;height:100%;overflow:auto;background:#fff;-webkit-overflow-scrolling:touch'
  let frame: HTMLIFrameElement | undefined

  return {
    show(url: string) {
      // A new element each time: the address of a used one would enter the history.
      frame?.remove()
      frame = document.createElement('iframe')
      frame.src = url
      frame.style.cssText = 'display:block;width:100%;height:100%;border:0'
      box.append(frame)
      document.body.append(box)
    },

    hide() {
      box.remove()
      frame?.remove()
      frame = undefined
    },

    post(message: unknown, origin: string) {
      frame?.contentWindow?.postMessage(message, origin)
    },

    /**
     * Calls `handler` with what the page in the frame posts, and with nobody else's messages.
     * Ends with the component that calls it, or by the function that it gives back.
     */
    onFrameMessage<Message = unknown>(handler: (message: Message) => void) {
      const listener = ({ source, data }: MessageEvent<Message>) => {
        if (source && source === frame?.contentWindow) handler(data)
      }
      window.addEventListener('message', listener)
      const stop = () => window.removeEventListener('message', listener)
      if (getCurrentScope()) onScopeDispose(stop)
      return stop
    },
  }
}

const page = createFullFrame()
let unwatch: (() => void) | undefined

/** Previews and links: the back button closes it, as if it were a page of the app. */
export const pageFrame = {
  open(url: string) {
    unwatch ??= core.router.afterEach((to) => {
      if (to.name !== 'emptyRouter') pageFrame.close()
    })
    void core.router.push({ name: 'emptyRouter' })
    page.show(`${url}${url.includes('?') ? '&' : '?'}timestamp=${Date.now()}`)
  },
  close() {
    unwatch?.()
    unwatch = undefined
    page.hide()
  },
  onFrameMessage: page.onFrameMessage,
}

interface ScanResult {
  error?: unknown
  data?: unknown
}

const cashier = createFullFrame()
let settle: (() => void) | undefined

/** The backend's cashier. `open` resolves when the frame closes. */
export const cashierFrame = {
  open(url: string) {
    const { origin } = new URL(url, location.href)
    const scanCode = ({ error, data }: ScanResult) => {
      if (error) cashierFrame.close()
      else cashier.post({ event: 'scanCode', message: data }, origin)
    }
    // The host hands its scans to this name.
    Object.assign(window, { scanCode })
    cashier.show(url)
    return new Promise<void>((resolve) => {
      settle = resolve
    })
  },
  close() {
    cashier.hide()
    settle?.()
  },
  onFrameMessage: cashier.onFrameMessage,
}
