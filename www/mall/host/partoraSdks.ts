import type { MallAddressInfo } from '../store'
import type { BridgeOptions, OvBridgeResult } from './bridgeCall'

/** What the Partora app tells of its user; also the operator of after-sales cases. */
export interface PrtAppUser {
  user_token: string
  AuthorizationV2: string
  user_userid: string
  NickName: string
  user_phone: string
}

/** What the offline container tells of the user, the device and the screen. */
export interface OvBaseInfo {
  tokenV1?: string | null
  tokenV2?: string | null
  loginType?: string
  deviceId?: string
  addressInfo?: MallAddressInfo
  statusHeight?: number
  bottomAreaHeight?: number
}

/** A link for the host to open: its own scheme's, a web address or a native path. */
export interface NativeLink {
  url: string
  /** Closes the mall's page after opening. */
  closePage?: boolean
  additionalParams?: { type: 'goNativeFunction'; data: object }
  /** "1" for a web link in the Partora app. */
  ContentType?: '1'
  /** The same link, for the Partora app. */
  ovUrl?: string
}

declare global {
  interface Window {
    /** The Partora app puts this one into the pages of its own web view … */
    prtSdk?: {
      getUserInfo(fields?: 'all'): Promise<PrtAppUser>
      /** Takes how many pictures may still be added; nothing when the user gives up. */
      chooseImage(count: number): Promise<string[] | undefined>
      openLink(link: NativeLink): Promise<unknown>
      closePage(): Promise<unknown>
      hideTitleBar(): Promise<unknown>
    }
    /** … and this one into those of its offline container. */
    ovContainerSdk?: {
      getBaseInfo(params: object, options: BridgeOptions): Promise<OvBridgeResult<OvBaseInfo>>
      openLink(link: NativeLink, options?: BridgeOptions): Promise<unknown>
      closePage(): Promise<unknown>
      hideTitleBar(): Promise<unknown>
      addToCart(product: { userProductId: string; action: 1 }): Promise<OvBridgeResult>
    }
  }
}

/** Only in the Partora app, outside and inside the offline container; reject elsewhere. */
export const prtSdk = () => window.prtSdk!
export const ovContainerSdk = () => window.ovContainerSdk!
