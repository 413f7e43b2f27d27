import { readJson } from '@shared/readJson'
import { isAndroid, isIOS } from '../utils/commonUtils'

/** What a host method answers. */
export interface NativeCallResult {
  data?: unknown
  error?: { code?: number | string; message?: string }
}

type HostMethod = (data: unknown, callback: (answer: unknown) => void) => void

/** The host has done something, but nobody can say what. */
export class UnreadableAnswer extends Error {}

declare global {
  interface Window {
    WebViewJavascriptBridge?: { native: Record<string, HostMethod | undefined> }
  }
}

/** Hosts answer with records or with their JSON text. */
function read(answer: unknown): NativeCallResult {
  try {
    const record = typeof answer === 'string' ? readJson(answer) : answer
    if (record instanceof Object) return record
  } catch {
    // No JSON.
  }
  throw new UnreadableAnswer('App未返回结果')
}

/** Calls a host method. It takes as long as the host takes: nothing times it out. */
export async function nativeTransport(method: string, data?: unknown): Promise<NativeCallResult> {
  if (isIOS()) return read(await iosNativeCall(method, data))
  if (isAndroid()) return read(await androidNativeCall(method, data))
  throw new Error('APP_ONLY')
}

const page = window as unknown as Record<string, unknown>

function freeCallbackName() {
  const start = `__cb${Date.now()}_`
  let count = 1
  while (start + count in page) count++
  return start + count
}

function iosNativeCall(method: string, data?: unknown) {
  return new Promise((resolve) => {
    const handler = window.webkit?.messageHandlers[method]
    if (!handler) throw new Error(`No host method ${method}`)
    const callback = freeCallbackName()
    page[callback] = (answer: unknown) => {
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

function androidNativeCall(method: string, data?: unknown) {
  return new Promise((resolve) => {
    const host = window.WebViewJavascriptBridge?.native
    if (!host?.[method]) throw new Error(`No host method ${method}`)
    host[method](data ?? '', resolve)
  })
}
