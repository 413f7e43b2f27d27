import dayjs, { type Dayjs } from 'dayjs'
import { parseTime2Str, type Time } from '@saas/frame/utils/timeUtils'

/** Some places at some time of a day. */
interface Slot {
  /** "HH:mm" */
  startTime: string
  totalCount: number
  reservedCount?: number
  /** Some answers tell this in place of `reservedCount`. */
  remainCount?: number
}

/** `over`: whether places are left or not. */
export type SlotState = 'busy' | 'over' | 'full' | 'free'

/** Whoever is late may still come for so many minutes. */
const grace = 20

export const slotStart = (day: Time, startTime: string) =>
  dayjs(`${parseTime2Str(day, 'YYYY-MM-DD')} ${startTime}`)

/** More cars may be reserved than there are places: the shop can lower these later. */
export const placesLeft = ({ totalCount, reservedCount = 0, remainCount }: Slot) =>
  Math.max(0, remainCount ?? totalCount - reservedCount)

export const isOver = (start: Dayjs, now: Date) => start.add(grace, 'minute').isBefore(now)

export function slotState(slot: Slot, day: Time, now: Date): SlotState {
  if (!slot.totalCount) return 'busy'
  if (isOver(slotStart(day, slot.startTime), now)) return 'over'
  return placesLeft(slot) ? 'free' : 'full'
}

/** How many days ahead the shop can be booked, today included. */
export const bookingDays = (reserveType: string) => (reserveType === 'CarWash' ? 5 : 10)
