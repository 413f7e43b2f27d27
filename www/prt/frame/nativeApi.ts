import {
  bridgeCall,
  partoraAnswers,
  type BridgeOptions,
  type OvBridgeResult,
  type Road,
} from '@mall/host/bridgeCall'
import type { OvBaseInfo } from '@mall/host/partoraSdks'
import { callContainer, callPartoraApp } from '@mall/host/transports'
import { isOv, isPrtHost } from '@mall/host/ua'
import type { MallAddressInfo } from '@mall/store'

const partoraApp: Road = {
  ...partoraAnswers,
  isOpen: () => isPrtHost(),
  send: (method, params) => (isOv() ? callContainer : callPartoraApp)(method, params),
}

/** Calls a method of the Partora app. Elsewhere nothing happens, and the answer is empty. */
const bridge = <Data = unknown>(method: string, params?: object, options?: BridgeOptions) =>
  bridgeCall(partoraApp, method, params, options) as Promise<OvBridgeResult<Data>>

/** Waits for the user, however long that takes. */
const userAction: BridgeOptions = { timeout: null }

/** Opens a native page or a deep link. */
export const route = (page: { url: string; param?: object }, options?: BridgeOptions) =>
  bridge('route', page, options)

export const getAppInfo = (options?: BridgeOptions) => bridge<OvBaseInfo>('getAppInfo', {}, options)

export const selectAddress = (current?: object) =>
  bridge<MallAddressInfo>('selectAddress', current, userAction)

export const selectCar = <Car>(current?: object) => bridge<Car>('selectCar', current, userAction)

export interface AddingToCart {
  userProductId: string
  /** 1: add to the cart, 2: choose and buy. */
  action: 1 | 2
  count?: number
  fulfillmentSendType?: unknown
}
export const showAddingToCartDialog = <Result>(goods: AddingToCart) =>
  bridge<Result>('showAddingToCartDialog', goods, userAction)

export const selectCoupon = (goods: { userProductId: string }) =>
  bridge('selectCoupon', goods, userAction)

/** The customer-service chat. */
export const openIM = () => bridge('openIM', {}, userAction)

/** Hides the app's own navigation bar. */
export const navigationBarHidden = () => bridge('navigationBarHidden', { hidden: true })

/** Closes the mall. */
export const closeWebView = () => bridge('closeWebView')
