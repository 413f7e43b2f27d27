import { makeWhole, type Whole } from '@shared/makeWhole'
import { type Codes, readCodes } from '@shared/readCodes'
import { type HttpReply, transport } from '@shared/transport'
import { core } from '../core'
import { trackSA } from '../host/hostTracking'
import { nativeTransport, UnreadableAnswer } from '../host/nativeTransport'
import { appConfig } from '../settings'
import { handleBizError, toastFailure } from './errorHandler'
import { type Headers, storeBearer, storeHeaders } from './storeHeaders'

/** The whole answer of a backend or the host; failed calls reject with it. */
export interface ResponseEnvelope<Data = unknown> {
  /** 10000, as number or text, is success. Some services answer with `returnCode` instead. */
  code?: number | string
  returnCode?: number | string
  data: Data
  message?: string
  msg?: string
  /** The HTTP status; 200 for host calls, 600 when no answer came that can be read. */
  status: number
  /** What a server sent along with an HTTP failure. */
  error?: HttpReply
}

type QueryValue = string | number | boolean | null | undefined

/**
 * What a query may hold: a list is its entries under one name, what has no value is left out. A
 * feature describes its query by a `type`; the compiler can't look into an `interface`.
 */
export type Query = Record<string, QueryValue | readonly QueryValue[]>

export interface RequestOptions {
  /** "upload" posts a multipart form; "app" calls the host method that the url names. */
  method?: 'get' | 'post' | 'upload' | 'app'
  data?: unknown
  params?: Query
  /** Laid over the default headers. */
  headers?: Headers
  /** Codes that pages compare, and figures that they add: `{ status: Number, freight: Number }`. */
  codes?: Codes
  /** Lists and nested records that pages count on: `{ goodsList: [] }`. No record at all stays none. */
  whole?: Whole
}

type FullRequest = <Data = unknown>(
  url: string,
  options?: RequestOptions,
  showError?: boolean,
) => Promise<ResponseEnvelope<Data>>

/** The same request function, giving the answer's data alone. */
export const dataOf =
  (send: FullRequest) =>
  async <Data = unknown>(...call: Parameters<FullRequest>): Promise<Data> =>
    (await send<Data>(...call)).data

/** In ms. Photos take their time on a slow line. */
export const timeLimits = { usual: 30_000, upload: 180_000 }

/** Whose pages are open; nobody's before the sign-in. */
function openFor() {
  const { id, storeId } = core.user()
  return id === undefined ? undefined : `${id}/${storeId}`
}

function track(url: string, method: string, status: string, more: Record<string, unknown>) {
  const data = { url, method, status, timestamp: Date.now(), ...more }
  trackSA({ eventName: 'h5_saas_request', data })
}

async function callHost(method: string, data: unknown): Promise<ResponseEnvelope> {
  try {
    const { error, data: answer } = await nativeTransport(method, data)
    if (error?.code != null || error?.message) return { ...error, status: 200, data: null }
    // One that says nothing may stand beside an answer. Alone it is no success.
    if (error && answer == null) throw new UnreadableAnswer('操作失败，请稍后重试')
    return { status: 200, code: 10000, message: 'success', data: answer }
  } catch (error) {
    if (error instanceof UnreadableAnswer) {
      return { status: 600, code: 600, message: error.message, data: null }
    }
    return { status: 200, code: 1000404, message: (error as Error).message, data: null }
  }
}

/** A reply with a 2xx status. */
export interface Reply extends HttpReply {
  body: Partial<ResponseEnvelope>
  /** The query of its request. */
  params?: Query
}

const isSuccess = ({ code, returnCode }: ResponseEnvelope) =>
  [code, returnCode].some((result) => String(result) === '10000')

/**
 * Makes a request function for a server; `dataOf` makes the usual one of it. `defaultHeaders` is
 * asked anew for every request; `onReply` sees every reply with a 2xx status before its success is
 * judged.
 */
export function createRequest(
  server: string = appConfig.apiServer,
  defaultHeaders: () => Headers = storeHeaders,
  onReply?: (reply: Reply) => void,
): FullRequest {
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
    const timeLimit = options.method === 'upload' ? timeLimits.upload : timeLimits.usual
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
    const [token, viewer] = [storeBearer(), openFor()]
    const isHostCall = options.method === 'app'
    const envelope = await (isHostCall ? callHost(url, options.data) : send(url, options))
    // The pages of another user or shop are open by now: the answer is nothing to them.
    const isLate = !isHostCall && viewer !== undefined && openFor() !== viewer
    if (isSuccess(envelope) && !isLate) {
      const { codes, whole } = options
      if (codes) readCodes(envelope.data, codes)
      const isThere = envelope.data != null || Array.isArray(whole)
      if (whole && isThere) envelope.data = makeWhole(envelope.data, whole)
      return envelope as ResponseEnvelope<Data>
    }
    // A token that has been replaced meanwhile may well be refused: that signs nobody out.
    const isReplaced = !isHostCall && !!storeBearer() && storeBearer() !== token
    if (showError && !isLate) (isReplaced ? toastFailure : handleBizError)(envelope)
    track(url, options.method ?? 'get', 'error', {
      code: envelope.code ?? envelope.returnCode,
      desc: envelope.message || envelope.msg || '请求响应报错',
    })
    throw envelope
  }
}

/** Requests to the store backend, and calls of the host. Resolves with the whole answer. */
export const fullRequest = createRequest()

/** The same, resolving with the answer's data. */
export const request = dataOf(fullRequest)

/** The way in which the store backend takes most requests, also those that only read. */
export const post = <Data = unknown>(
  url: string,
  data?: unknown,
  options?: Omit<RequestOptions, 'method' | 'data'>,
) => request<Data>(url, { ...options, method: 'post', data })
