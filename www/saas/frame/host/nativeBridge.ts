import { request } from '../request/requestFactory'
import { storeBearer } from '../request/storeHeaders'
import { appConfig } from '../settings'

export { chooseCar } from './carPicker'
export { trackLoadEnd, trackOnce } from './hostTracking'

/** The signed-in user as the host hands it over. */
export interface AppUserInfo {
  phone: string
  username: string
  token: string
  storeId: string
  saasOnly?: boolean
  /** Only hosts older than "3.80" give these two. */
  accessToken?: string
  requestId?: string
}

/** The host's answer to a payment. */
export interface PayResult {
  /** 1: the user cancelled. */
  resultType?: number | string
  payInstructionId?: string
}

const callHost = <Answer = unknown>(method: string, data?: unknown, showError?: boolean) =>
  request<Answer>(method, { method: 'app', data }, showError)

export const getUserToken = () =>
  callHost<{ accessToken: string; requestId: string }>('getSaasInfo')
export const htmlInfo = () => callHost<AppUserInfo>('htmlInfo')
export const saasLogout = () => callHost('saasLogout')

export const chooseImage = (data?: { maxCount: number }) =>
  callHost<{ url: string; sizeLength: number }[]>('htmlimage', data)
export const downloadImage = (data: { url: string }) => callHost('downloadImage', data)
export const screenShot = () => callHost('screenShot')

export const scanVinCode = () => callHost<string>('scanVinCode')
export const scanPlateNum = () => callHost<string>('scanPlateNum', { token: storeBearer() })
/** Barcode scanners end their codes with a line break. */
export const scanCode = async (showError = false) =>
  ((await callHost<string | null>('scanCode', undefined, showError)) ?? '').trim()

export const webviewBack = (value: unknown = true) => callHost('onBack', value)
export const closeWebView = () => callHost('closeWebView')
export const webviewShowCloseBtn = () => callHost('showCloseBtn')
export const hideNavigationBarBackButton = (data: { hide: boolean }) =>
  callHost('hideNavigationBarBackButton', data)

export const callPhone = (data: { phone: string[] }) => callHost('callPhone', data)
/** Channel 1 are chat friends, 2 the moments. */
export const share = (data: {
  channel: 1 | 2
  url: string
  title: string
  subTitle: string
  thumbnailUrl: string
}) => callHost('share', data)
/** `path` is the mini-program's page with its query. */
export const openMiniProgram = (path: string) =>
  callHost('openMiniProgram', { path, ...appConfig.miniProgram })

export const nativePay = (data: { url: string }) => callHost<PayResult>('nativePay', data)
/** `orderNos` are joined by ",". */
export const html2Pay = (data: { orderNos: string }) => callHost<PayResult>('html2Pay', data)

/** These pages of the host get the store's token beside their address. */
const openWithToken = (method: string) => (data: { url: string }) =>
  callHost(method, { ...data, token: storeBearer() })
export const openCarCheck = openWithToken('openCarCheck')
export const openCarUniversity = openWithToken('openCarUniversity')
export const openDraVikPage = openWithToken('openDraVikPage')
