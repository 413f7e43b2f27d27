import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest, platformShopId } from '@saas/frame/request/gatewayRequest'
import type { PageData } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

/** Where the platform's services are sold. */
export interface ServiceCodeChannel {
  channelType: number
  channelValue: string
}

/** The same code may mean something else in another channel. */
export interface CodeInChannel {
  serviceCode: string
  channelType: number
}

/** What a code entitles its buyer to. */
export interface ServiceCodeInfo extends CodeInChannel {
  /** 2: it can be used. */
  status?: number
  statusName?: string
  /** How much of the service one redemption uses up. */
  num?: number
  channelValue?: string
  phoneNo?: string | null
  carInfo?: string | null
  carPlate?: string | null
  remark?: string | null
}

export interface VerifyResult {
  result?: boolean
  /** The platform's order, which is installed now. */
  orderId: Id
  dialogModel?: { message?: string | null } | null
}

/** A redeemed code and its order. */
interface Verification {
  orderNo?: string
  serviceCodeStatus?: string
  orderPhotos: {
    needPhotoStatus?: boolean
    photosStatus?: boolean
    photosStatusContent?: string | null
  }
}

export interface VerificationRow extends Verification {
  orderId: Id
  /** The order's state, in words. */
  status?: string
  installDatetime?: string
}

export interface VerificationRecord extends Verification {
  /** The order's state as a code, such as "1Booked". */
  status?: string
  statusValue?: string
  verificationNum?: number
  serviceCode?: string
  /** The service. */
  itemName?: string
  userTel?: string | null
}

/** The channels that a code may come from. */
export const findServiceCodeSource = (serviceCode: string) =>
  gatewayRequest<ServiceCodeChannel[]>(`${BIZ.SHOP_SERVICECODE}/find-serviceCode-source`, {
    params: { serviceCode },
    whole: [{}],
  })

/** Every channel of the shop. */
export async function getServiceCodeChannels() {
  const answer = await gatewayRequest<{ channelTypes: ServiceCodeChannel[] }>(
    `${BIZ.SHOP_SERVICECODE}/get-service-code-channels`,
    {
      method: 'post',
      reads: true,
      data: { apiVersion: '1.0', channel: 'saas', postData: { shopId: await platformShopId() } },
      whole: { channelTypes: [{}] },
    },
  )
  return answer?.channelTypes
}

export async function getServiceCodeInfo(code: CodeInChannel): Promise<ServiceCodeInfo | null> {
  const info = await gatewayRequest<ServiceCodeInfo>(
    `${BIZ.SHOP_SERVICECODE}/get-service-code-info-for-app`,
    {
      method: 'post',
      reads: true,
      data: { ...code, shopId: await platformShopId() },
      codes: { status: Number, num: Number },
    },
  )
  return info && { ...info, ...code }
}

/** Redeems a code. A refusal is an answer as well. */
export const verifyServiceCode = async ({ carPlate, channelType, serviceCode }: ServiceCodeInfo) =>
  gatewayRequest<VerifyResult>(`${BIZ.SHOP_SERVICECODE}/verify-service-code-for-app`, {
    method: 'post',
    data: { carPlate, channelType, serviceCode, shopId: await platformShopId() },
  })

export const getVerifications = (data: { status: number; pageIndex: number; pageSize: number }) =>
  gatewayRequest<PageData<VerificationRow>>(
    `${BIZ.BFF_SHOP_SALE}/service-code/get-service-code-list`,
    { method: 'post', reads: true, data, whole: { list: [{ orderPhotos: {} }] } },
  )

export const getVerification = (orderId: Id) =>
  gatewayRequest<VerificationRecord>(`${BIZ.BFF_SHOP_SALE}/service-code/detail`, {
    method: 'post',
    reads: true,
    data: { orderId },
    whole: { orderPhotos: {} },
  })
