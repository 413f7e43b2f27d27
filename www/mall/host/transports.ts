import '../../public/globals'
import { isAndroid, isPrtIOS } from './ua'

type Answered = (answer: unknown) => void

declare global {
  interface Window {
    /** The Partora app's methods on Android; each takes its call as JSON text. */
    native?: Record<string, (call: string) => void>
    /** What the Partora app calls with its answers. */
    prtCallbacks?: Record<string, Answered>
  }
}

/** Carries a call to a host method; rejects when the host has none. */
export type Transport = (method: string, params: object) => Promise<unknown>

let calls = 0

/** Keeps the function until the host calls it. Some answer twice: no later call may have its name. */
function addCallback(table: Record<string, unknown>, method: string, answered: Answered) {
  const name = `__cb_${method}_${++calls}`
  table[name] = (answer: unknown) => {
    delete table[name]
    answered(answer)
  }
  return name
}

/** Web views refuse to post reactive records. */
const plain = (message: object) => JSON.parse(JSON.stringify(message)) as object

/** The road of the shop apps and of the offline container. */
export const callContainer: Transport = (method, params) =>
  new Promise((resolve) => {
    if (isAndroid()) {
      window.ZLBridge!.native.callNative(method, params, resolve)
      return
    }
    const handler = window.webkit!.messageHandlers[method]!
    const pages = window as unknown as Record<string, unknown>
    const callback = addCallback(pages, method, resolve)
    // The Partora app looks for the parameters in a member of their own.
    const sent = isPrtIOS() ? { ...params, params } : params
    handler.postMessage(plain({ ...sent, callback }))
  })

/** The road of the Partora app's own web view. */
export const callPartoraApp: Transport = (method, params) =>
  new Promise((resolve) => {
    const send = isPrtIOS()
      ? (call: object) => window.webkit!.messageHandlers[method]!.postMessage(plain(call))
      : (call: object) => window.native![method]!(JSON.stringify(call))
    const table = (window.prtCallbacks ??= {})
    send({ params, callback: addCallback(table, method, resolve) })
  })
