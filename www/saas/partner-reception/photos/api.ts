import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest, platformShopId } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'

/** A photo that the platform asks for. */
export interface Shot {
  code: string
  name: string
  isRequired?: boolean
  remark?: string | null
  /** An example; may be empty. */
  demoUrl?: string | null
  /** The photo's address, once it is taken. */
  url?: string | null
  exception?: unknown
}

/** What the platform wants to see of the work on an order. */
export interface PhotoRequirement {
  /** The shop may still take and replace photos. */
  editFlag?: boolean
  /** What the photos' watermark tells; see `getWatermarkContent`. */
  waterMarks?: string[] | null
  insurancePictureList: Shot[]
}

export interface WatermarkContent {
  waterMarkYearMonthDay?: string | null
  /** The large line; without it there is no watermark. */
  waterMarkDate?: string | null
  shopName?: string | null
  waterMarkShopAddress?: string | null
}

const PICTURES = `${BIZ.ZELVO_INSURANCE}/picture`

export const getInsuranceRequirementList = (orderId: Id) =>
  gatewayRequest<PhotoRequirement>(`${PICTURES}/get-insurance-picture-list`, {
    params: { orderId },
    whole: { insurancePictureList: [{}] },
  })

/** The photos that an order has already. */
export const getInsurancePictureList = (orderId: Id) =>
  gatewayRequest<{ url?: string | null }[]>(`${PICTURES}/list`, {
    params: { orderId },
    whole: [{}],
  })

export const saveInsurancePictureList = async (orderId: Id, shots: Shot[]) =>
  gatewayRequest(`${PICTURES}/save-picture-list`, {
    method: 'post',
    data: {
      insurancePictureBO: shots.map(({ code, exception, url }) => ({ code, exception, url })),
      orderIdList: [orderId],
      shopId: await platformShopId(),
    },
  })

export const getWatermarkContent = async (waterMarks: string[]) =>
  gatewayRequest<WatermarkContent>(
    '/mkt-shop-order-read/insurance/picture/insurance-pictures-water-mark',
    { method: 'post', reads: true, data: { waterMarks, shopId: await platformShopId() } },
  )
