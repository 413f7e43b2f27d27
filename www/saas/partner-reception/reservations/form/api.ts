/*
 * Reads what the reservation form needs: the customer behind a phone, their cars, the types to
 * choose from and the times that can be booked. Apart from the cars, all of it goes through
 * `read`, which is also given the shape to fill in where the answer has gaps, so callers can go
 * through the lists without checking them.
 */
import dayjs from 'dayjs'
import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { ReservationDraft } from '../api'
import { orderGroup, read } from '../gateway'
import { bookingDays } from '../slots'

/** The customer behind a phone; without a `userId` nobody is known by it. */
export type ReservationUserInfo = Pick<
  ReservationDraft,
  'userId' | 'userName' | 'userChannel' | 'waitReserveOrder'
>

/** A car of the customer. */
export interface UserCar {
  carId: Id
  carPlate?: string
  /** The model. */
  vehicle?: string
  brand?: string
  iconUrl?: string
  defaultCar?: boolean
}

export interface CodeName {
  code: string
  name: string
}

export interface ReservableDay {
  /** "YYYY-MM-DD" */
  yearDay: string
  timeIntervalList: ReservableSlot[]
}

export interface ReservableSlot {
  /** "HH:mm" */
  startTime: string
  endTime: string
  totalCount: number
  reservedCount: number
}

export const getUserInfo = ({ mobile }: { mobile: string }) =>
  read<ReservationUserInfo>('user-info', { mobile }, { waitReserveOrder: orderGroup })

/**
 * The cars come from another service than the rest, so the full path is given here and a missing
 * answer is turned into an empty list.
 */
export const getUserCars = async (params: {
  mobile: string
  customerId?: Id
  queryChannel?: string
}) =>
  (await gatewayRequest<UserCar[]>(
    `${BIZ.ZELVO_CUSTOMER}/saas-shop-mobile/vehicle/get-user-all-car`,
    { params },
  )) ?? []

export const getReservationTypeList = () => read<CodeName[]>('get-reserve-type', {}, [])

export const getServiceTypeList = () => read<CodeName[]>('get-service-type', {}, [])

/**
 * Today counts as one of the days, hence the minus one: with five booking days the range ends four
 * days from now. The counts are converted to numbers, as they may be compared or subtracted later.
 */
export const getReservationTime = (reserveType: string) =>
  read<ReservableDay[]>(
    'get-reserve-time',
    {
      reserveType,
      startDate: dayjs().format('YYYY-MM-DD'),
      endDate: dayjs()
        .add(bookingDays(reserveType) - 1, 'day')
        .format('YYYY-MM-DD'),
    },
    [{ timeIntervalList: [] }],
    { totalCount: Number, reservedCount: Number },
  )
