import type { BridgeMessage } from '../../www/public/bridge'
import type { Host } from './calls'

type Answered = (answer: unknown) => void

const pageFunctions = window as unknown as Record<string, Answered | undefined>

/** The function that a page names for an answer: a page global, or one of a table of its own. */
function answerTo(callback: string): Answered {
  const table = (window as { prtCallbacks?: Record<string, Answered> }).prtCallbacks
  return (answer) => (table?.[callback] ?? pageFunctions[callback])?.(answer)
}

const forEachMethod = <Member>({ methodNames }: Host, member: (method: string) => Member) =>
  Object.fromEntries(methodNames.map((method) => [method, member(method)]))

/** The road of the shell and of the malls' bridge client. Answers come as JSON text. */
export function androidInterface({ call }: Host) {
  window.CommonJsInterface = {
    commonJsInterfaceMethod(text) {
      const { method, parameters } = JSON.parse(text) as BridgeMessage
      const callback = parameters.find(({ type }) => type === 4)
      void call(method, parameters[0]?.value).then((answer) => {
        const table = window.ZLBridge!.native[`${method}Callback`]
        if (callback) table?.[callback.name]?.(JSON.stringify(answer))
      })
    },
  }
}

/** The roads that only the Partora app offers: the store app's, and the malls' direct one. */
export function androidObjects(host: Host) {
  Object.assign(window, {
    WebViewJavascriptBridge: {
      native: forEachMethod(host, (method) => (data: unknown, answered: (text: string) => void) => {
        const params: unknown = JSON.parse(JSON.stringify(data))
        void host.call(method, params).then((answer) => answered(JSON.stringify(answer)))
      }),
    },
    native: forEachMethod(host, (method) => (text: string) => {
      const { params, callback } = JSON.parse(text) as { params: unknown; callback: string }
      void host.call(method, params).then(answerTo(callback))
    }),
  })
}

/**
 * Script message handlers serve every road on iOS. In the Partora app the parameters may lie in a
 * member of their own.
 */
export function iosHandlers(host: Host, { unwrap }: { unwrap: boolean }) {
  const messageHandlers = forEachMethod(host, (method) => ({
    postMessage(message: unknown) {
      // A web view copies the message and refuses what cannot be copied, reactive records too.
      const { callback, ...rest } = structuredClone(message) as Record<string, unknown>
      const params = unwrap && 'params' in rest ? rest.params : rest
      void host.call(method, params).then(answerTo(callback as string))
    },
  }))
  Object.assign(window, { webkit: { messageHandlers } })
}
