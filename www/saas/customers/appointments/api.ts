import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { ChosenCustomer } from '../customer/chosenCustomer'

export interface AppointmentDay {
  reservationDate: string
  count?: number | null
}

/** A part of a day, with those who come in it. */
export interface AppointmentPeriod {
  /** Tells periods apart. */
  periodName: string
  reservationEndTime?: string
  reservationDTOs: Appointment[]
}

export interface Appointment {
  id: Id
  /** One of `APPOINTMENT_CHANNEL`. */
  sourceChannel?: string
  /** One of `APPOINTMENT_STATUS`. */
  status: string
  customerName?: string
  customerPhoneNumber?: string
  /** What the customer wants, on several lines. */
  description?: string
}

/** A time at which a customer can come. */
export interface BookingSlot {
  reserveStartTime: string
  /** It can't be booked. */
  reserved?: boolean
}

export interface AppointmentDraft extends ChosenCustomer {
  /** The start of a slot, in milliseconds. */
  estimatedArriveTime?: number
  description?: string
}

const RESERVATION = `${BIZ.STORE_MARKETING}/order/reservation`

export const getAppointmentDays = () =>
  post<AppointmentDay[]>(`${RESERVATION}/dateList`, undefined, { whole: [] })

export const getAppointments = (reservationDate: string) =>
  post<AppointmentPeriod[]>(
    `${RESERVATION}/getBReservationList`,
    { reservationDate },
    { whole: [{ reservationDTOs: [] }] },
  )

export const confirmAppointment = (id: Id) => post(`${RESERVATION}/confirmReservation`, { id })

export const refuseAppointment = (id: Id) => post(`${RESERVATION}/cancelReservation`, { id })

/** Of a day, "YYYY-MM-DD". */
export const getBookingSlots = (data: { date: string; storeId: Id; customerId?: Id }) =>
  post<BookingSlot[]>(`${BIZ.STORE_MARKETING}/h5/reservation/periodList`, data, { whole: [] })

export const createAppointment = (draft: AppointmentDraft) => post(`${RESERVATION}/newForB`, draft)
