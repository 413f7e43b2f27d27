import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { channel, orderGroup, read, RESERVE, send } from './gateway'

/** 10 not yet arrived, 20 overdue, 90 cancelled, 100 arrived. */
export type ReservationStatus = 10 | 20 | 90 | 100

/** Whose customers they are, and whose list they stand on: the shop's own or the platform's. */
export type Family = 'saas' | 'zelvo'

/** Records write it in either case. */
export const familyOf = (source: string): Family =>
  source.toLowerCase() === 'zelvo' ? 'zelvo' : 'saas'

/** A row of the lists. */
export interface ReservationRow {
  bizId: Id
  /** Its family; it goes back as it came. */
  source: string
  status: ReservationStatus
  reserveTime: string
  reserveTypeDesc?: string
  serviceType: string[]
  mobile?: string
  userName?: string
  carPlate?: string
  carType?: string
}

/** The car of a reservation. */
export interface ReservationCarChoice {
  /** Null: none on purpose. Empty: a car that was typed in. Absent: not chosen yet. */
  carId?: Id | null
  carPlate?: string | null
  carType?: string | null
  carBrand?: string | null
  iconUrl?: string | null
}

/** What the shop says of a reservation. */
export interface ReservationForm extends ReservationCarChoice {
  mobile: string
  userId?: Id
  userName?: string
  reserveType?: string
  reserveTime?: string
  workAddress?: string
  serviceTypeList: string[]
  remark?: string
  /** Orders of the platform. */
  orderIdList: Id[]
}

/** A form, and what the platform tells for it. */
export interface ReservationDraft extends ReservationForm {
  /** A new one has none yet. */
  status?: ReservationStatus
  reserveTypeDesc?: string
  /** Where the customer's cars are looked up. */
  userChannel?: string
  /** Orders that can still be added. */
  waitReserveOrder: ReservableOrderGroup
  /** Orders that belong to it. */
  reserveOrder?: ReservableOrderGroup
  processViewList?: ProcessRecord[]
}

export interface Reservation extends ReservationDraft {
  status: ReservationStatus
  reserveOrder: ReservableOrderGroup
  bizId: Id
  source: string
  saasUserAccount?: unknown
  /** The queue in which the car will wait, if one is booked. */
  bayNumberType?: string
  /** Of the arrival record, once the customer has come. */
  receiveId?: Id
}

export interface ReservableOrderGroup {
  waitReserveOrderList: ReservableOrder[]
  orderCount?: number
  orderAmount?: Yuan
}

/** An order of the platform. */
export interface ReservableOrder {
  orderId: Id
  orderNo: string
  canBind?: boolean
  /** Texts. */
  status?: string
  orderType?: string
  carType?: string
  orderAmount?: Yuan
  productList: { name: string; count: number }[]
}

export interface ProcessRecord {
  /** What was done, and its title. */
  detail: string[]
  operator?: string
  optTime?: string
}

export interface ReserveTypeCount {
  reserveType: string
  reserveTypeDesc: string
  count?: number
}

export interface ReserveDashboardDay {
  id: Id
  date: string | number
  /** 1 is Monday, 7 Sunday. */
  weekDay: number
  reserveCount: number
  remainCount: number
  intervalList: { startTime: string; totalCount: number; remainCount: number }[]
}

export type ReserveListQuery = {
  currentIndex: number
  pageSize: number
  /** "YYYY-MM-DD" */
  reserveDate: string
  source: Family
  reserveType?: string
  mobile?: string
}

const rows = [{ serviceType: [] }]

export async function queryReserveList(params: ReserveListQuery) {
  const { results: list, total } = await read<{ results: ReservationRow[]; total?: number }>(
    'reserve-list',
    params,
    { results: rows },
    { status: Number, total: Number },
  )
  return { list, total }
}

/** All of the customer's, in one answer. */
export const getUserReserveList = ({ mobile }: { mobile: string }) =>
  read<{ saasReserveList: ReservationRow[]; zelvoReserveList: ReservationRow[] }>(
    'user-reserve-list',
    { mobile },
    { saasReserveList: rows, zelvoReserveList: rows },
    { status: Number },
  )

export const getReservationDetail = ({ bizId, source }: { bizId: Id; source: string }) =>
  gatewayRequest<Reservation>(`${RESERVE}/reserve-detail`, {
    params: { bizId, source },
    codes: { status: Number },
    whole: {
      orderIdList: [],
      serviceTypeList: [],
      waitReserveOrder: orderGroup,
      reserveOrder: orderGroup,
      processViewList: [{ detail: [] }],
    },
  })

const formFields = [
  ...(['carId', 'carPlate', 'carType', 'carBrand', 'iconUrl'] as const),
  ...(['mobile', 'userId', 'userName', 'reserveType', 'reserveTime'] as const),
  ...(['workAddress', 'serviceTypeList', 'remark', 'orderIdList'] as const),
] satisfies (keyof ReservationForm)[]

const formOf = (draft: ReservationForm) => ({
  ...Object.fromEntries(formFields.map((field) => [field, draft[field]])),
  channel,
})

/** `waitReserveId` is the invitation's that it comes from. */
export const createReservation = (draft: ReservationForm, waitReserveId?: Id) =>
  send('create-reserve', { ...formOf(draft), waitReserveId, teminal: 0 })

export const modifyReservation = (reservation: Reservation) => {
  const { bizId, source, saasUserAccount } = reservation
  return send('modify-reserve', { ...formOf(reservation), bizId, source, saasUserAccount })
}

export const cancelReserve = ({ bizId, source }: { bizId: Id; source: string }) =>
  send('cancel-reserve', { bizId, source })

export const queryReserveType = (params: { reserveDate: string }) =>
  read<ReserveTypeCount[]>('reserve-type-count', params, [])

export const queryReserveDashBoard = (params: { reserveType: string }) =>
  read<ReserveDashboardDay[]>('reserve-dashboard', params, [{ intervalList: [] }], {
    weekDay: Number,
    reserveCount: Number,
    remainCount: Number,
    totalCount: Number,
  })
