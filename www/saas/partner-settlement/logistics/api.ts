import { pathTo } from '@shared/transport'
import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

/** A parcel of an order. */
export interface DeliveryPackage {
  deliveryCode?: string | null
  deliveryCompany?: string | null
}

/** A step on a parcel's way, with what the carrier has noted of it. */
export interface DeliveryLogEntry {
  description: string
  createTime?: Time
  deliveryInfo?: { deliveries?: { context: string; time?: Time }[] | null } | null
}

const TMS = `${BIZ.ZELVO_ORDER}/tms`

export const queryDeliveries = async (orderId: Id) =>
  (await gatewayRequest<DeliveryPackage[]>(pathTo(TMS, orderId))) ?? []

/** The way of a parcel, or, without one, of the order. The newest step comes first. */
export const queryDeliveryDetail = async ({
  orderId,
  deliveryCode,
  deliveryCompany,
}: { orderId: Id } & DeliveryPackage) =>
  (await gatewayRequest<DeliveryLogEntry[]>(`${TMS}/infos`, {
    method: 'post',
    reads: true,
    data: {
      orderId,
      deliveryCode: deliveryCode || undefined,
      deliveryCompany: deliveryCompany || undefined,
    },
  })) ?? []
