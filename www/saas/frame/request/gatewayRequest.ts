import { BIZ } from '../apiPrefixes'
import { Bus } from '../bus'
import { eventNames } from '../eventNames'
import { appConfig } from '../settings'
import { handleBizError, toastFailure } from './errorHandler'
import {
  createRequest,
  request,
  type RequestOptions,
  type ResponseEnvelope,
} from './requestFactory'

/** What the store backend hands out for the platform gateway. */
export interface GatewayAuthInfo {
  accessToken?: string
  channel?: string
  deviceId?: string
  shopExtData?: string
  sign?: string
  /** In seconds. */
  expiresIn?: number
  /** The platform's id of the shop. */
  zelvoStoreId?: string
}

interface CachedInfo {
  info: Promise<GatewayAuthInfo | undefined>
  /** The token in it, once it has arrived. */
  token?: string
  until: number
}

let cached: CachedInfo | undefined
let signIns = 0

// Another user or shop has another token.
for (const name of [eventNames.UNAUTHORIZED, eventNames.CHANGE_STORE]) {
  Bus.on(name, () => {
    cached = undefined
    signIns++
  })
}

function fetchInfo(): CachedInfo {
  const path = `${BIZ.MID_ORDER}/dravik/getDravikToken`
  const options = { method: 'post', data: { refreshToken: '' } } as const
  const info = request<GatewayAuthInfo | null>(path, options, false).then((it) => it ?? undefined)
  const fetched: CachedInfo = { info, until: Infinity }
  info.then(
    (known) => {
      fetched.token = known?.accessToken
      fetched.until = Date.now() + ((known?.expiresIn ?? 0) - 20) * 1000
    },
    // The backend's refusal stands until the next sign-in; a bad network gets better.
    ({ status }: ResponseEnvelope) => {
      if (status >= 300) fetched.until = 0
    },
  )
  return fetched
}

/** The shop's record for the gateway; nothing when it has none, or signed out meanwhile. */
export async function getZelvoAuthInfo(showError = true): Promise<GatewayAuthInfo | undefined> {
  const signIn = signIns
  if (!cached || cached.until <= Date.now()) cached = fetchInfo()
  try {
    const info = await cached.info
    return signIn === signIns ? info : undefined
  } catch (reason) {
    const failure = reason as ResponseEnvelope
    // Everybody who waited for it, or comes later, is told: their own call has failed.
    if (showError && signIn === signIns) handleBizError(failure)
    // It has never been sent: nobody has to look whether it was saved.
    throw failure.status < 300 ? failure : { ...failure, status: 401 }
  }
}

/** The platform's id of the shop. */
export const platformShopId = async () => (await getZelvoAuthInfo())?.zelvoStoreId

const send = createRequest(appConfig.zelvoApiServer, () => ({}))

const headersFor = (info: GatewayAuthInfo) => ({
  Authorization: `Bearer ${info.accessToken}`,
  channel: info.channel,
  deviceId: info.deviceId,
  authType: 'oidc',
  shop_ext_data: info.shopExtData,
  sign: info.sign,
})

export interface GatewayOptions extends RequestOptions {
  /** This POST changes nothing: for a shop that the platform doesn't know it finds nothing, as a GET. */
  reads?: boolean
}

/**
 * A request to the platform gateway. For a shop without a gateway token nothing is sent: what reads
 * finds nothing, what changes something fails. Resolves with the whole answer.
 */
export async function fullGatewayRequest<Data = unknown>(
  url: string,
  { reads, ...options }: GatewayOptions = {},
  showError = true,
): Promise<ResponseEnvelope<Data | null>> {
  const signIn = signIns
  function told(failure: ResponseEnvelope) {
    if (showError && signIn === signIns) toastFailure(failure)
    return failure
  }

  for (let isRepeated = false; ; isRepeated = true) {
    const info = await getZelvoAuthInfo(showError)
    if (!info?.accessToken) break
    const headers = { ...headersFor(info), ...options.headers }
    try {
      return await send<Data>(url, { ...options, headers }, false)
    } catch (failure) {
      const { code } = failure as ResponseEnvelope
      if (isRepeated || Number(code) !== 401) throw told(failure as ResponseEnvelope)
      // The gateway has dropped the token before its time. Another call may have a new one already.
      if (cached?.token === info.accessToken) cached = undefined
    }
  }
  if (reads ?? (options.method ?? 'get') === 'get') {
    return { status: 200, code: 10000, message: 'success', data: null }
  }
  // Not a lost answer: nobody has to look whether it was saved.
  throw told({ status: 401, code: 600, message: '平台未授权，操作未提交', data: null })
}

/** The same, resolving with the answer's data; null for a shop that the platform doesn't know. */
export const gatewayRequest = async <Data = unknown>(
  ...call: Parameters<typeof fullGatewayRequest>
): Promise<Data | null> => (await fullGatewayRequest<Data>(...call)).data
