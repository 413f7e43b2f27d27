import { getCurrentScope, onScopeDispose } from 'vue'
import { core } from '@saas/frame/core'

// The frame scrolls in its box: older iOS makes frames as high as their page.
const box = document.createElement('div')
box.style.cssText =
  'position:fixed;top:0;left:0;z-index:3000;width:100%;height:100%;overflow:auto;background:#fff;-webkit-overflow-scrolling:touch'
let frame: HTMLIFrameElement | undefined
let unwatch: (() => void) | undefined

function show(url: string) {
  // A new element each time: the address of a used one would enter the history.
  frame?.remove()
  frame = document.createElement('iframe')
  frame.src = url
  frame.style.cssText = 'display:block;width:100%;height:100%;border:0'
  box.append(frame)
  document.body.append(box)
}

/** Previews and links outside the app: the back button closes it, as if it were a page of the app. */
export const pageFrame = {
  /** The page in the frame may name itself; `title` is for those that don't. */
  open(url: string, title?: string) {
    unwatch ??= core.router.afterEach((to) => {
      if (to.name !== 'emptyRouter') pageFrame.close()
    })
    void core.router.push({ name: 'emptyRouter' }).then(() => {
      if (title && frame) document.title = title
    })
    show(`${url}${url.includes('?') ? '&' : '?'}timestamp=${Date.now()}`)
  },

  close() {
    unwatch?.()
    unwatch = undefined
    box.remove()
    frame?.remove()
    frame = undefined
  },

  /**
   * Calls `handler` with what the opened page posts, and with nobody else's messages: a link in it may
   * have led to another site. Ends with the component that calls it, or by the function that it gives
   * back.
   */
  onFrameMessage<Message = unknown>(handler: (message: Message) => void) {
    const listener = ({ source, origin, data }: MessageEvent<Message>) => {
      if (!frame || source !== frame.contentWindow) return
      if (origin === new URL(frame.src).origin) handler(data)
    }
    window.addEventListener('message', listener)
    const stop = () => window.removeEventListener('message', listener)
    if (getCurrentScope()) onScopeDispose(stop)
    return stop
  },
}
