import { BIZ } from '../apiPrefixes'
import { Bus } from '../bus'
import { eventNames } from '../eventNames'
import { appConfig } from '../settings'
import { handleBizError } from './errorHandler'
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
  const answer = request<GatewayAuthInfo | null>(path, options)
  const fetched: CachedInfo = {
    info: answer.then(({ data }) => data ?? undefined),
    until: Infinity,
  }
  answer.then(
    ({ data }) => {
      fetched.until = Date.now() + ((data?.expiresIn ?? 0) - 20) * 1000
    },
    // The backend's refusal stands until the next sign-in; a bad network gets better.
    ({ status }: ResponseEnvelope) => {
      if (status >= 300) fetched.until = 0
    },
  )
  return fetched
}

/** The shop's record for the gateway; nothing when it has none, or signed out meanwhile. */
export async function getZelvoAuthInfo(): Promise<GatewayAuthInfo | undefined> {
  const signIn = signIns
  if (!cached || cached.until <= Date.now()) cached = fetchInfo()
  const info = await cached.info
  return signIn === signIns ? info : undefined
}

const send = createRequest(appConfig.zelvoApiServer, () => ({}))

export interface GatewayOptions extends RequestOptions {
  /** Marks a call that changes something: it fails where a reading call would find nothing. */
  changes?: boolean
}

/**
 * A request to the platform gateway. For a shop without a gateway token nothing is sent: a reading
 * call resolves with `data` null, a call marked `changes` rejects.
 */
export async function gatewayRequest<Data = unknown>(
  url: string,
  { changes, ...options }: GatewayOptions = {},
  showError = true,
): Promise<ResponseEnvelope<Data | null>> {
  const info = await getZelvoAuthInfo()
  if (!info?.accessToken) {
    if (!changes) return { status: 200, code: 10000, message: 'success', data: null }
    const refusal = { status: 600, code: 600, message: '平台未授权，操作未提交', data: null }
    if (showError) handleBizError(refusal)
    throw refusal
  }
  const headers = {
    Authorization: `Bearer ${info.accessToken}`,
    channel: info.channel,
    deviceId: info.deviceId,
    authType: 'oidc',
    shop_ext_data: info.shopExtData,
    sign: info.sign,
    ...options.headers,
  }
  return send<Data>(url, { ...options, headers }, showError)
}
