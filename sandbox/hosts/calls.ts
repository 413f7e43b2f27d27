import type { Methods } from './methods'
import { familyOf, type Launch } from './names'
import { showCall } from './notice'

export interface HostCall {
  method: string
  params: unknown
}

declare global {
  interface Window {
    /** What the page asked of its host, in order. */
    hostCalls: HostCall[]
    /** Whole answers that take the place of the usual ones, by method. */
    hostAnswers: Record<string, unknown>
  }
}

window.hostCalls = []
window.hostAnswers ??= {}

/** Keeps a record of the call and gives the host's answer, after a turn of the page's event loop. */
export function answerCall<Answer>(method: string, params: unknown, usual: () => Answer) {
  window.hostCalls.push({ method, params })
  showCall(method, params)
  return new Promise<Answer>((resolve) => {
    setTimeout(() => resolve((window.hostAnswers[method] as Answer | undefined) ?? usual()))
  })
}

/** A host by its methods, whichever road a call comes on. */
export function hostOf({ host, version }: Launch, methods: Methods) {
  const isShopApp = familyOf(host) !== 'prt'

  const answer = (method: string, params: unknown) => {
    const run = methods[method]
    if (run) {
      const data = run((params ?? {}) as Record<string, unknown>)
      return isShopApp ? { success: true, data, appVersion: version } : { data }
    }
    const message = `${host} has no method ${method}`
    console.warn(message)
    return isShopApp ? { success: false, msg: message } : { error: { code: 404, message } }
  }

  return {
    methodNames: Object.keys(methods),
    call: (method: string, params: unknown) =>
      answerCall(method, params, () => answer(method, params)),
  }
}

export type Host = ReturnType<typeof hostOf>
