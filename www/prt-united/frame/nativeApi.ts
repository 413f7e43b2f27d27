import type { BridgeOptions, ShopAppBridgeResult } from '@mall/host/bridgeCall'
import { ovContainerSdk, prtSdk, type NativeLink } from '@mall/host/partoraSdks'
import { isOv, isPrtInOv, isPrtNotInOv } from '@mall/host/ua'
import { bridge } from './bridge'

type Answer<Data = unknown> = Promise<ShopAppBridgeResult<Data>>

/** Waits for the user, however long that takes; callers tell of failures themselves. */
const userAction: BridgeOptions = { timeout: null, showErr: false }

// The Partora app does these three through its SDKs.

export async function hideTitleBar() {
  if (isPrtInOv()) await ovContainerSdk().hideTitleBar()
  else if (isPrtNotInOv()) await prtSdk().hideTitleBar()
  else await bridge('showTitleBarV2', { isVisible: false })
}

/** Closes the mall. The host page that opened it may wait for an answer. */
export async function closePage(answer?: object) {
  if (isPrtInOv()) await ovContainerSdk().closePage()
  else if (isPrtNotInOv()) await prtSdk().closePage()
  else await bridge('closePage', answer)
}

/** Opens a page of the host, or a link that it resolves. */
export async function goNative(link: NativeLink, options?: BridgeOptions) {
  if (isPrtInOv()) await ovContainerSdk().openLink(link, options)
  else if (isPrtNotInOv()) await prtSdk().openLink(link)
  else await bridge('goNative', isOv() ? link : { params: link }, options)
}

/** Opens a page of the offline container: "/web/ov?bizId=prt&ovRouter=…". */
export const navigateTo = (page: { url: string; closePage?: boolean }, options?: BridgeOptions) =>
  bridge('navigateTo', page, options)

/** A host token to exchange for the mall's, and the mall's second token. */
export const getPrtTokenV2 = (
  options?: BridgeOptions,
): Answer<{ token?: string; prtTokenV2?: string }> => bridge('getPrtTokenV2', {}, options)

export interface HostShop {
  shopId: string
  shopName: string
  province: string
  city: string
  district: string
  address: string
}
export const getDraVikShopInfo = (options?: BridgeOptions): Answer<HostShop> =>
  bridge('getDraVikShopInfo', {}, options)

export interface HostUser {
  accountId: string
  techId: string
  userName: string
  mobile: string
  isShopTech: boolean
}
export const getDraVikUserInfo = (options?: BridgeOptions): Answer<HostUser> =>
  bridge('getDraVikUserInfo', {}, options)

export interface HostTechnician {
  accountId: string
  techName: string
  phoneNo: string
}
export const getTechnicianInfo = (options?: BridgeOptions): Answer<HostTechnician> =>
  bridge('getTechnicianInfo', {}, options)

/** 0: the host's car picker, 1: an arrival record's car, 2: a scanned VIN. */
export const fetchCarInfo = <Car>(way: {
  type: 0 | 1 | 2
  /** The host shows its own result page. */
  isGoNativeResultPage?: boolean
}): Answer<Car> => bridge('fetchCarInfo', way, userAction)

export interface ReceptionRecord {
  vin?: string
  carNumber?: string
  /** The car's model. */
  vehicleType?: { tid?: string }
  /** The arrival record's id. */
  recIdStr?: string
}
export const openOVReceptionList = <Record = ReceptionRecord>(): Answer<Record> =>
  bridge('openOVReceptionList', {}, userAction)

/** Lets the user take or choose a picture, and uploads it. */
export const mediaDataV2 = (options: { imgPickerNum?: number } = {}): Answer<{ url: string }> =>
  bridge('mediaDataV2', { type: 3, ...options }, userAction)

/** What waits for the user in the customer-service chat; `message` is URI-encoded. */
export const getPrtServiceCount = (
  options?: BridgeOptions,
): Answer<{ unreadCount: number; message: string; time: number }> =>
  bridge('getPrtServiceCount', {}, options)

export interface CustomerServiceRequest {
  serviceType: 'prtService'
  /** The demand, order or case that the chat is about, with the card that shows it. */
  orderNo?: string
  title?: string
  itemDesc?: string
  secondaryInfo?: string
  imgUrl?: string
  /** Reopens the item's page: `env.pageUrl(…)`, or a link of the host. */
  detailUrl?: string
  btName?: string
  id?: string
  isAutoShow?: boolean
  isAutoSend?: boolean
}
export const openCustomerService = (request: CustomerServiceRequest, options?: BridgeOptions) =>
  bridge('openCustomerService', request, options)

/** Pays at the cashier address that the backend gave. Hosts answer this in many ways, or nothing. */
export const goCashier = (cashier: { url: string }) =>
  bridge<unknown>('goCashier', cashier, { timeout: null })

/** Opens the DraVik app's own payment. */
export const goPay = (orderIds: string[]) =>
  bridge('goPay', { orderIds, orderType: 'prt_order' }, userAction)

export const callPhone = (call: { phone: string }, options?: BridgeOptions) =>
  bridge('callPhone', call, options)

/** Parts that the host's inspection of a car recommends. */
export const getPRTPartsData = <Part>(
  options?: BridgeOptions,
): Answer<{ ext?: { prtParts?: Part[] } }> => bridge('getPRTPartsData', {}, options)
