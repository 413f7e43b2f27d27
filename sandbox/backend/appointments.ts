/*
 * Keeps the shop's appointments in memory, lists them by day and period, shows which slots are
 * taken, and confirms, cancels or adds them. The samples are dated relative to the day on which
 * the module loads. Everything relies on times being text such as 2027-01-05 09:00: the start
 * gives the day, and the part from position 11 the time of day. Whatever is added must keep that
 * form.
 */
import dayjs from 'dayjs'
import { customerRecords } from './customers'
import { type Handlers, refuse } from './http'
import { records } from './records'

interface Appointment {
  id: string
  /** The day and the time at which the customer comes. */
  time: string
  sourceChannel: string
  status: string
  customerId: string
  description?: string
}

const dayAhead = (ahead: number) => dayjs().add(ahead, 'day').format('YYYY-MM-DD')

/**
 * The status can be set through more, because it is spread after the default.
 */
const appointment = (
  id: string,
  ahead: number,
  start: string,
  customerId: string,
  sourceChannel = 'ZXYY',
  more: Partial<Appointment> = {},
) => ({
  id,
  time: `${dayAhead(ahead)} ${start}`,
  customerId,
  sourceChannel,
  status: 'UNCONFIRMED',
  ...more,
})

const appointments = records<Appointment>([
  appointment('2401', 0, '08:00', '503', 'MD', { status: 'OVER' }),
  appointment('2402', 0, '22:00', '501', 'ZXYY', {
    description: '小保养，带上次剩下的机油\n刹车有异响，请师傅先试车\n顺便看一下右后胎压',
  }),
  appointment('2403', 0, '22:30', '502', 'COUPON', { status: 'CONFIRMED' }),
  appointment('2404', 0, '23:00', '504', 'ACTIVITY'),
  appointment('2405', 1, '09:00', '510', 'SUBCARD', { description: '精洗' }),
  appointment('2406', 1, '14:00', '511', 'ZXYY', { status: 'CANCEL' }),
  appointment('2407', 3, '10:00', '512'),
])

/**
 * The start belongs to a period and the end doesn't, so 12:00 falls into the second one alone.
 */
const periods = [
  { periodName: '上午', start: '00:00', end: '12:00' },
  { periodName: '下午', start: '12:00', end: '18:00' },
  { periodName: '晚上', start: '18:00', end: '23:59' },
]

const ofDay = (date: string) => appointments.all.filter(({ time }) => time.startsWith(date))

/**
 * Swaps the customer's id for the name and phone number; the customer must exist.
 */
function rowOf({ customerId, ...rest }: Appointment) {
  const { name: customerName, phoneNumber } = customerRecords.find(customerId)!
  return { ...rest, customerName, customerPhoneNumber: phoneNumber }
}

/** Answers only what still waits for an answer. */
function decide(id: unknown, status: string) {
  // Confirming or cancelling a second time is refused and leaves the status as it was. The
  // appointment itself must exist.
  const found = appointments.find(id)!
  if (found.status !== 'UNCONFIRMED') return refuse(5001, '预约单状态已变更')
  found.status = status
  return undefined
}

const MARKETING = '/api/store-saas-marketing'
const RESERVATION = `${MARKETING}/order/reservation`

/** Customers who have told when they come. */
export const appointmentHandlers: Handlers = {
  // Covers today and the six days after it. A day without appointments has null rather than 0,
  // while cancelled ones are still counted.
  [`POST ${RESERVATION}/dateList`]: () =>
    Array.from({ length: 7 }, (_, ahead) => ({
      reservationDate: dayAhead(ahead),
      count: ofDay(dayAhead(ahead)).length || null,
    })),
  [`POST ${RESERVATION}/getBReservationList`]: ({ body: { reservationDate } }) => {
    // Padded times such as 09:00 and 14:00 sort as text in the order of the clock, so plain string
    // comparison is enough.
    const found = periods.map(({ periodName, start, end }) => ({
      periodName,
      reservationEndTime: `${reservationDate} ${end}:00`,
      reservationDTOs: ofDay(reservationDate)
        .filter(({ time }) => time.slice(11) >= start && time.slice(11) < end)
        .map(rowOf),
    }))
    // Periods without appointments are dropped, and a day with none gives null instead of an empty
    // list.
    const filled = found.filter(({ reservationDTOs }) => reservationDTOs.length)
    return filled.length ? filled : null
  },
  [`POST ${RESERVATION}/confirmReservation`]: ({ body }) => decide(body.id, 'CONFIRMED'),
  [`POST ${RESERVATION}/cancelReservation`]: ({ body }) => decide(body.id, 'CANCEL'),
  // Twenty half-hour slots, from 08:30 to 18:00. A slot is taken when an appointment has exactly
  // its start time; cancelling frees it again.
  [`POST ${MARKETING}/h5/reservation/periodList`]: ({ body: { date } }) =>
    Array.from({ length: 20 }, (_, half) => {
      const time = dayjs(`${date} 08:30`).add(half * 30, 'minute')
      const start = time.format('YYYY-MM-DD HH:mm')
      return {
        reserveStartTime: `${start}:00`,
        reserved: ofDay(date).some((taken) => taken.time === start && taken.status !== 'CANCEL'),
      }
    }),
  [`POST ${RESERVATION}/newForB`]: ({ body: { customerId, estimatedArriveTime, description } }) => {
    // Brings the time into the stored form; otherwise neither the day lookup nor the slot
    // comparison would match it.
    const time = dayjs(estimatedArriveTime).format('YYYY-MM-DD HH:mm')
    // Starts out confirmed, so decide will refuse to confirm or cancel it later.
    appointments.add({ customerId, description, time, sourceChannel: 'MD', status: 'CONFIRMED' })
  },
}
