import type { Vehicle } from '@saas/customers/car/api'
import { BIZ } from '@saas/frame/apiPrefixes'
import {
  fullGatewayRequest,
  gatewayRequest,
  platformShopId,
} from '@saas/frame/request/gatewayRequest'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import { appVersion, isInApp } from '@saas/frame/utils/commonUtils'
import { formatDate, timeIntervalSpan } from '@saas/frame/utils/timeUtils'

/** The platform's codes of a record's state; `ARRIVE_STATUS` has their texts. */
export type ArriveState = 'InTheLine' | 'Working' | 'Finished' | 'ClosedLeave'

/** The record's time in its state. */
export interface Duration {
  durationOfHour?: number
  durationOfMinute?: number
}

/** One visit of a car to the shop. */
export interface ArriveRecord extends Duration {
  recId: Id
  status: ArriveState
  createTime: string
  acceptTime?: string
  /** Who received the car; pages show the first. */
  dispatch?: { employeeList?: Employee[] | null } | null
  recCar?: ArriveCar | null
  recUser?: { userName?: string; userTel?: string; userId?: Id } | null
  bayNumbers?: BayNumber[] | null
  /** Of the platform. */
  orderList?: { orderId: Id; orderNo: string; status: string }[] | null
  /** Ids of the shop's own orders, joined by ",". */
  bindSaaSOrder?: string | null
  cancelReason?: string
  customCancelReason?: string
}

export interface Employee {
  employeeName: string
  employeeId: Id
}

export interface ArriveCar extends Vehicle {
  /** The car's id on the platform. */
  bizId?: Id
  /** The model in words. */
  carType?: string
  carIcon?: string
}

/** A place in one of the shop's queues. */
export interface BayNumber {
  id: Id
  bayNumberTypeName: string
  bayNumber: string
  /** 0: still waiting. */
  status: number
}

/** A row of the arrival lists. */
export interface ArriveListItem extends Duration {
  recId: Id
  carPlate?: string
  carType?: string
  brandIconUrl?: string
  customerName?: string
  customerTel?: string
  createdTime: string
  leaveTime?: string
  bayNumberInfo?: BayNumberInfo[] | null
}

export interface BayNumberInfo extends Duration {
  bayNumberId: Id
  bayNumberType: string
  bayNumberTypeName: string
  bayNumber: string
  /** The queue that the car is shown in. */
  defaultChoose?: boolean
  /** The customer keeps the number while away. */
  keepBayNumber?: boolean
}

export interface ArriveStatusCount {
  key: ArriveState
  count: number
  /** The queues, with the records in the line. */
  tagList?: QueueTag[] | null
}

export interface QueueTag {
  /** Finds the queue's cars as the list's `bayNumberType`. */
  key: string
  bayNumberType: string
  name: string
  count: number
}

/** A queue that the shop may offer. */
export interface BayNumberType {
  id: Id
  bayNumberType: string
  bayNumberName: string
  /** 1: in use. */
  status: number
}

export type ArriveListQuery = {
  /** The first and the last day, as "YYYY-MM-DD"; the last seven days without them. */
  date?: string[]
  queryKeyWord?: string
  statusKey?: ArriveState
  bayNumberType?: string
}

export interface LeaveReason {
  key: 'CancelReason' | 'CustomCancelReason'
  value: string
}

export type ArriveOperation =
  | { recId: Id; operation: 'COMPLETE_WITH_DELIVERY' }
  | { recId: Id; operation: 'LEAVE_WITHOUT_CONSUME'; extParams: [LeaveReason] }

export interface NewArriveRecord {
  /** 1 for an order, 2 for a reservation. */
  createWay: 1 | 2
  /** 1 for an order of the platform. */
  orderPlatformType?: 1 | 2
  orderId?: Id
  /** The platform's orders of the reservation. */
  orderIdList?: Id[]
  bayNumberTypeList: string[]
  /** As `updateCarAssociation` answers them. */
  carId: Id
  customerId: Id
  reserveId?: Id
  reserveSource?: string
}

const RECORD = `${BIZ.ZELVO_CUSTOMER}/receive/record`

export const createArriveRecord = (data: NewArriveRecord) =>
  gatewayRequest<Id>(`${RECORD}/create`, { method: 'post', data })

const DURATION = { durationOfHour: Number, durationOfMinute: Number }

/** All rows in one answer: the platform doesn't page this list. */
export async function getArriveList({ date, ...filters }: ArriveListQuery) {
  const [startDate, endDate] = date ?? timeIntervalSpan(8).map((day) => formatDate(day))
  const answer = await gatewayRequest<{
    statusInfo?: ArriveStatusCount[] | null
    receiveList?: ArriveListItem[] | null
  }>(`${RECORD}/dashboard`, {
    method: 'post',
    reads: true,
    data: { startDate, endDate, ...filters },
    codes: { ...DURATION, count: Number },
  })
  return { statusInfo: answer?.statusInfo ?? [], rows: answer?.receiveList ?? [] }
}

export async function getArriveDetail({ recId }: { recId: Id }) {
  const { storeId, tenantId } = useUserStore().profile
  return gatewayRequest<ArriveRecord>(`${BIZ.BFF_SHOP_SALE}/record/detail`, {
    method: 'post',
    reads: true,
    data: { recId, saasShopId: storeId, tenantId, zoradAzedId: await platformShopId() },
    codes: { ...DURATION, status: Number },
  })
}

/** Lets the car leave. Gives the whole answer: its `message` is for the user. */
export const arriveOperation = (operation: ArriveOperation) =>
  fullGatewayRequest<boolean>(`${RECORD}/operation`, {
    method: 'post',
    data: { ...operation, prtAppVersion: isInApp() ? appVersion() : null },
  })

/** Receives a waiting car. */
export const dispatchToReceive = (data: {
  recId: Id
  employeeList: Employee[]
  bayNumberIds: Id[]
}) => gatewayRequest<boolean>(`${RECORD}/dispatch-to-receive`, { method: 'post', data })

export const retainBayNumbers = (data: { recId: Id; bayNumberIds: Id[] }) =>
  gatewayRequest<boolean>(`${RECORD}/retain-bay-numbers`, { method: 'post', data })

/** The queues in use. */
export async function bayNumberConfigList() {
  const types = await gatewayRequest<BayNumberType[]>(`${RECORD}/get-bay-number-type`, {
    codes: { status: Number },
  })
  return (types ?? []).filter(({ status }) => status === 1)
}
