import { type HttpReply, transport } from '@shared/transport'
import { trackSA } from '../host/hostTracking'
import { nativeTransport } from '../host/nativeTransport'
import { appConfig } from '../settings'
import { handleBizError } from './errorHandler'
import { type Headers, storeBearer, storeHeaders } from './storeHeaders'

/** An answer of a backend or the host. Successful calls resolve with it, failed ones reject with it. */
export interface ResponseEnvelope<Data = unknown> {
  /** 10000, as number or text, is success. Some services answer with `returnCode` instead. */
  code?: number | string
  returnCode?: number | string
  data: Data
  message?: string
  msg?: string
  /** The HTTP status; 200 for host calls, 600 when no answer came. */
  status: number
  /** What a server sent along with an HTTP failure. */
  error?: HttpReply
}

export interface RequestOptions {
  /** "upload" posts a multipart form; "app" calls the host method that the url names. */
  method?: 'get' | 'post' | 'upload' | 'app'
  data?: unknown
  params?: object
  /** Laid over the default headers. */
  headers?: Headers
}

export type RequestFunction = <Data = unknown>(
  url: string,
  options?: RequestOptions,
  showError?: boolean,
) => Promise<ResponseEnvelope<Data>>

const timeLimit = 30_000

function track(url: string, method: string, status: string, more: Record<string, unknown>) {
  const data = { url, method, status, timestamp: Date.now(), ...more }
  trackSA({ eventName: 'h5_saas_request', data })
}

async function callHost(method: string, data: unknown): Promise<ResponseEnvelope> {
  try {
    const { error, data: answer } = await nativeTransport(method, data)
    if (error) return { ...error, status: 200, data: null }
    return { status: 200, code: 10000, message: 'success', data: answer }
  } catch (error) {
    return { status: 200, code: 1000404, message: (error as Error).message, data: null }
  }
}

/** A reply with a 2xx status. */
export interface Reply extends HttpReply {
  body: Partial<ResponseEnvelope>
  /** The query of its request. */
  params?: object
}

const isSuccess = ({ code, returnCode }: ResponseEnvelope) =>
  [code, returnCode].some((result) => String(result) === '10000')

/**
 * Makes a request function for a server. `defaultHeaders` is asked anew for every request;
 * `onReply` sees every reply with a 2xx status before its success is judged.
 */
export function createRequest(
  server: string = appConfig.apiServer,
  defaultHeaders: () => Headers = storeHeaders,
  onReply?: (reply: Reply) => void,
): RequestFunction {
  function tellHook(reply: Reply) {
    try {
      onReply?.(reply)
    } catch (error) {
      // A saved order stays saved, whatever becomes of a report.
      console.error(error)
    }
  }

  async function send(url: string, options: RequestOptions): Promise<ResponseEnvelope> {
    const isPost = options.method === 'post' || options.method === 'upload'
    const method = isPost ? 'post' : 'get'
    const headers = { ...defaultHeaders(), ...options.headers }
    const { params, data } = options
    const body = data instanceof FormData ? data : JSON.stringify(data)
    // The type of a form holds its boundary: the platform writes it.
    if (isPost && typeof body === 'string') headers['Content-Type'] = 'application/json'
    track(url, method, 'start', { desc: '发出request请求' })
    let reply: HttpReply
    try {
      const content = isPost ? { data: body } : { params }
      reply = await transport.send({ method, server, url, headers, timeLimit, ...content })
    } catch {
      return { status: 600, code: 600, message: '网络请求超时', data: null }
    }
    const { status } = reply
    if (status >= 300) {
      return { status, code: status, message: '网络请求错误', data: null, error: reply }
    }
    const { body: answer = { message: '网络请求错误' } } = reply
    tellHook({ ...reply, body: answer, params })
    track(url, method, 'end', { desc: '请求成功返回' })
    return { data: null, ...answer, status }
  }

  return async <Data>(url: string, options: RequestOptions = {}, showError = true) => {
    const signIn = storeBearer()
    const isHostCall = options.method === 'app'
    const envelope = await (isHostCall ? callHost(url, options.data) : send(url, options))
    // Another user or shop has signed in meanwhile: the answer is nothing to this one.
    const isLate = !isHostCall && signIn !== undefined && storeBearer() !== signIn
    if (isSuccess(envelope) && !isLate) return envelope as ResponseEnvelope<Data>
    if (showError && !isLate) handleBizError(envelope)
    track(url, options.method ?? 'get', 'error', {
      code: envelope.code ?? envelope.returnCode,
      desc: envelope.message || envelope.msg || '请求响应报错',
    })
    throw envelope
  }
}

/** Requests to the store backend, and calls of the host. */
export const request = createRequest()
