import dayjs from 'dayjs'

export interface Assignee {
  assigneeId: string
  assigneeName: string
  /** 1: in charge of the service. */
  orderNumber?: 0 | 1
}

/** A service or goods on an order: fen, and hours times 100 or pieces. */
export interface Line {
  id: string
  goodsId: string
  name: string
  price: number
  quantity: number
  discountAmount: number
  inputSource?: string
  /** Of a service: who does it. */
  assignees?: Assignee[]
  /** Of goods: how many have been taken out of stock. */
  requisitionedQuantity?: number
  /** How many of these weren't there: the shop still has to buy them. */
  lacking?: number
  [field: string]: unknown
}

export type OrderKind = 'GD' | 'XMD' | 'XSD'

export interface Order {
  id: string
  serviceOrderNo: string
  /** "MID": of the platform. */
  serviceOrderTypeCode: OrderKind | 'MID'
  status: string
  services: Line[]
  goods: Line[]
  extraAmount: number
  reduceAmount: number
  payedAmount: number
  /** In yuan, as all that concerns cards. */
  cardPaymentAmount?: number
  customerId?: string
  customerName?: string
  customerPhoneNumber?: string
  vehicleId?: string
  createTime?: string
  settleTime?: string
  licensePlateNo?: string
  /** The purchase order that brings what was sold without stock. */
  cgdOrderId?: string
  [field: string]: unknown
}

export const timeAgo = (hours = 0) => dayjs().subtract(hours, 'hour').format('YYYY-MM-DD HH:mm:ss')

let lastId = 7200
export const newId = () => String(++lastId)

const numberPrefix = { GD: 'WB', XMD: 'XC', XSD: 'XS', MID: 'PT' }
export const orderNo = (kind: Order['serviceOrderTypeCode'], id: string) =>
  `${numberPrefix[kind]}20270101${id}`
/** The workshop numbers its constructions by the orders that they are made for. */
export const constructionNo = (orderId: string) => `SG20270101${orderId}`
