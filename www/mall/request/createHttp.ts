import { core } from '../core'
import { baseDialog } from '../dialogs/baseDialog'
import { toast } from '../dialogs/toast'
import { staying } from '../router/shownPage'
import { useMallStore } from '../store'
import { quietly } from '../tracking/clients'
import { exchange, type Exchange, type MallRequest, type MallResponse } from './exchange'
import { failureTexts } from './failureTexts'
import { showLoading } from './loadingToast'

export interface MallRequestOptions {
  /** Shows the loading toast while the call runs; the default. It is no lock against taps: `useChange` is. */
  useLoading?: boolean
  /** The caller shows failures itself. */
  preventDefaultErrorHandler?: boolean
  headers?: Record<string, string>
}

/** For calls that the user hears nothing of, or only from the page: all that lists and records load. */
export const silent: MallRequestOptions = { useLoading: false, preventDefaultErrorHandler: true }

/** For calls that run unseen, but must not fail so. */
export const noLoading: MallRequestOptions = { useLoading: false }

interface HttpSettings {
  server: string
  /** The mall's own headers; they win over the caller's. */
  headers: () => Record<string, string>
  /** These create tokens: their refusal doesn't ask for new ones. */
  signInPaths: string[]
  confirmBtn: string
  report: (failed: Exchange) => void
}

/** The number is a success, its text isn't. */
export const isSuccess = ({ code, success }: MallResponse) => code === 10000 || success === true

const asksForTokens = ({ status, reply }: Exchange) =>
  [status, reply?.code, reply?.status].some((code) => Number(code) === 401)

const maxResends = 2

/** The one road from a mall to its backend. */
export function createHttp(settings: HttpSettings) {
  let renewal: Promise<void> | undefined
  let isLoginLost = false

  /** Requests that are refused together wait for one renewal. */
  function renewTokens() {
    renewal ??= core
      .renewTokens()
      .catch((failure: unknown) => console.error('tokens not renewed', failure))
      .finally(() => (renewal = undefined))
    return renewal
  }

  /** Settles when the user has read it, or has left the page. */
  const alert = (text: string) =>
    baseDialog({ title: '错误提示', text, confirmBtn: settings.confirmBtn }).catch(() => {})

  async function showLostLogin() {
    if (isLoginLost) return
    isLoginLost = true
    await alert('登录授权失败！')
    isLoginLost = false
    core.loginLost()
  }

  const headersOver = (headers: Record<string, string> = {}, body?: object) => ({
    ...headers,
    // The browser writes a form's content type itself, with the mark that parts its fields.
    ...(!(body instanceof FormData) && { 'Content-Type': 'application/json; charset=UTF-8' }),
    authType: 'prt_shop',
    AuthorizationV2: useMallStore().prtTokenV2,
    ...settings.headers(),
  })

  async function send(request: MallRequest, options: MallRequestOptions): Promise<MallResponse> {
    const isWanted = staying()
    for (let resends = 0; ; resends++) {
      const headers = headersOver(options.headers, request.body)
      const done = await exchange(settings.server, request, headers)
      const { status, reply } = done
      const isReply = status === 200 && reply !== undefined
      if (isReply && isSuccess(reply)) return reply

      quietly(() => settings.report(done))
      const mayRenew = asksForTokens(done) && !settings.signInPaths.includes(request.path)
      if (mayRenew && resends < maxResends) {
        await renewTokens()
        continue
      }
      if (mayRenew) void showLostLogin()
      else if (!options.preventDefaultErrorHandler && isWanted()) {
        if (isReply) void alert(reply.message || '系统异常，请稍后再试')
        else toast(failureTexts[status ?? 0] || reply?.message || '网络异常，请稍后再试')
      }
      if (isReply) return reply
      // "600" goes for no answer at all: the backend may have done what it was asked.
      const message = reply?.message || '网络异常，请稍后重试'
      return { success: false, data: null, message, status: status ?? 600 }
    }
  }

  async function call<Data>(request: MallRequest, options: MallRequestOptions = {}) {
    const { useLoading = true } = options
    const endLoading = useLoading ? showLoading() : () => {}
    try {
      return (await send(request, options)) as MallResponse<Data>
    } finally {
      endLoading()
    }
  }

  async function askFully<Data = unknown>(
    path: string,
    body: object = {},
    options?: MallRequestOptions,
  ) {
    const reply = await call<Data>({ method: 'post', path, body }, options)
    return isSuccess(reply) ? reply : Promise.reject(reply)
  }

  return {
    /**
     * Posts the body and gives the answer's data. After a refusal or a failure it rejects with the
     * answer, and what follows doesn't happen. Don't catch that: the user has been told.
     */
    ask: async <Data = unknown>(path: string, body?: object, options?: MallRequestOptions) =>
      (await askFully<Data>(path, body, options)).data as Data,
    /** The same with the whole answer, for changes that show its `message`. */
    askFully,
    get: <Data = unknown>(path: string, options?: MallRequestOptions) =>
      call<Data>({ method: 'get', path }, options),
    /** Gives the whole answer and never rejects, for callers that go by its `code`. */
    post: <Data = unknown>(path: string, body?: object, options?: MallRequestOptions) =>
      call<Data>({ method: 'post', path, body }, options),
  }
}
