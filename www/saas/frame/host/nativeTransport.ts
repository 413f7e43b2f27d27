import { isAndroid, isIOS } from '../utils/commonUtils'

/** What a host method answers. */
export interface NativeCallResult {
  data?: unknown
  error?: { code?: number | string; message?: string }
}

type HostMethod = (data: unknown, callback: (answer: string) => void) => void

declare global {
  interface Window {
    WebViewJavascriptBridge?: { native: Record<string, HostMethod | undefined> }
  }
}

/** Calls a host method. It takes as long as the host takes: nothing times it out. */
export async function nativeTransport(method: string, data?: unknown): Promise<NativeCallResult> {
  if (isIOS()) return iosNativeCall(method, data)
  if (isAndroid()) return androidNativeCall(method, data)
  throw new Error('APP_ONLY')
}

const page = window as unknown as Record<string, unknown>

function freeCallbackName() {
  const start = `__cb${Date.now()}_`
  let count = 1
  while (start + count in page) count++
  return start + count
}

export function iosNativeCall(method: string, data?: unknown): Promise<NativeCallResult> {
  return new Promise((resolve) => {
    const handler = window.webkit?.messageHandlers[method]
    if (!handler) throw new Error(`No host method ${method}`)
    const callback = freeCallbackName()
    page[callback] = (answer: NativeCallResult) => {
      delete page[callback]
      resolve(answer)
    }
    // Reactive records can't be posted; their copies can.
    const params = data === undefined ? undefined : JSON.parse(JSON.stringify(data))
    handler.postMessage(
      method === 'trackKeyLoadStepDuration' ? { ...params, callback } : { params, callback },
    )
  })
}

export function androidNativeCall(method: string, data?: unknown): Promise<NativeCallResult> {
  return new Promise((resolve, reject) => {
    const host = window.WebViewJavascriptBridge?.native
    if (!host?.[method]) throw new Error(`No host method ${method}`)
    host[method](data ?? '', (answer) => {
      try {
        resolve(JSON.parse(answer))
      } catch (error) {
        reject(error)
      }
    })
  })
}
