import { apis } from '../../../frame/apis'
import { http, noLoading, silent } from '../../../frame/http'

/** Whether the goods of a case can be sent back now, and why not. */
export interface DeliveryCheck {
  checkResult?: boolean
  checkMessage?: string
}

export const checkDelivery = (afterSalesNo: string) =>
  http.ask<DeliveryCheck | null>(apis.checkAfterSalesDelivery, { afterSalesNo }, silent)

/** Where the goods go. */
export interface Receiver {
  receiverAddress?: string
  receiverName?: string
  receiverPhone?: string
}

export const getReceiver = (afterSalesNo: string) =>
  http.ask<Receiver | null>(apis.getDirectReturnReceiveInfo, { afterSalesNo }, silent)

export interface DeliveryCompany {
  deliveryCompany: string
  deliveryCompanyId: string
}

export const getDeliveryCompanies = async () =>
  (await http.ask<DeliveryCompany[] | null>(apis.getDeliveryCompany, {}, silent)) ?? []

/** How the shop itself sends the goods; what the other way needs stays empty. */
export interface Shipment {
  deliveryType: 'express' | 'other'
  deliveryCode: string
  deliveryCompany: string
  deliveryCompanyId: string
  contacts: string
  contactsTel: string
  remark: string
}

export const callCourier = (afterSalesNo: string) =>
  http.ask(apis.callPickUp, { afterSalesNo }, noLoading)

export const sendShipment = (shipment: Shipment & { afterSalesNo: string }) =>
  http.askFully(apis.directReturnUserDelivery, shipment)

export interface Logistics {
  deliveryCode: string
  deliveryCompany: string
  userRemark: string
}

export const fillInLogistics = (logistics: Logistics & { afterSalesNo: string }) =>
  http.askFully(apis.userDeliver, logistics)
