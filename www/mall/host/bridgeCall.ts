import { toast } from '../dialogs/toast'
import { withoutSecrets } from '../utils/withoutSecrets'
import { withTimeLimit } from '../utils/withTimeLimit'
import type { Transport } from './transports'

export interface BridgeOptions {
  /** Shows a toast when the call fails; the default. */
  showErr?: boolean
  /** In ms, 8000 by default; null waits for the user, however long that takes. */
  timeout?: number | null
}

/** What a shop app answers. Outside any host every member is absent. */
export interface ShopAppBridgeResult<Data = unknown> {
  success?: boolean
  data?: Data
  msg?: string | null
  appVersion?: string | number
}

/** What the Partora app answers. */
export interface OvBridgeResult<Data = unknown> {
  error?: { code?: number; message?: string }
  data?: Data | null
}

/** A way to a host, with what its answers mean. */
export interface Road {
  isOpen: () => boolean
  send: Transport
  /** The text of the failure that an answer tells of, empty when it has none. */
  failureIn: (answer: ShopAppBridgeResult & OvBridgeResult) => string | undefined
  /** The answer that callers get when the host gave none. */
  noAnswer: (message: string) => object
  /** Told of the start and the end of each call, with JSON texts that hold no tokens. */
  report?: (call: { method: string; status: string; params: string; answer: string }) => void
}

export const shopAppAnswers: Pick<Road, 'failureIn' | 'noAnswer'> = {
  failureIn: ({ success, msg }) => (success === true ? undefined : (msg ?? '')),
  noAnswer: (msg) => ({ success: false, msg }),
}

export const partoraAnswers: Pick<Road, 'failureIn' | 'noAnswer'> = {
  // 80003 is no failure.
  failureIn: ({ error }) => (error && error.code !== 80003 ? (error.message ?? '') : undefined),
  noAnswer: (message) => ({ error: { message }, data: null }),
}

/** Hosts answer with records or with their JSON text. */
function parsed(answer: unknown): unknown {
  if (typeof answer !== 'string') return answer || null
  try {
    return JSON.parse(answer || 'null')
  } catch {
    return answer
  }
}

/**
 * Calls a host method. Never rejects: what goes wrong comes back as a failure of the road's form. With
 * `isEmpty` the host has answered, but nothing: it may have done what it was asked.
 */
export async function bridgeCall(
  { isOpen, send, failureIn, noAnswer, report }: Road,
  method: string,
  params: object = {},
  { showErr = true, timeout = 8000 }: BridgeOptions = {},
): Promise<object> {
  const sent = withoutSecrets(params)
  console.log(`$bridge: ${method} 入参：`, sent)
  if (!isOpen()) {
    console.log('非app环境！')
    return {}
  }
  const tell = (status: string, answer?: unknown) =>
    report?.({ method, status, params: sent, answer: answer ? withoutSecrets(answer) : '' })
  tell('start')
  let isEmpty = false
  try {
    const answer = parsed(await withTimeLimit(send(method, params), timeout))
    isEmpty = !answer
    if (!answer) throw new Error('empty answer')
    console.log(`$bridge: ${method} 出参：`, withoutSecrets(answer))
    const failure = failureIn(answer)
    if (failure !== undefined && showErr) toast(failure || 'jsbridge返回异常')
    tell(`success:${failure === undefined}`, answer)
    return answer
  } catch (failure) {
    console.warn(`$bridge: ${method}`, failure)
    if (showErr) toast('jsbridge 调用异常')
    tell('success:null', String(failure))
    return { ...noAnswer('jsbridge 调用异常'), ...(isEmpty && { isEmpty }) }
  }
}
