/*
 * Changes the dates of a `ReservationTimeConfig` in place and checks its slots, keeping
 * `dateConfigList` and `deleteDateList` in step, so that a date which got new places isn't sent as
 * deleted too.
 */
import type { DayTimeConfig, ReservationTimeConfig, TimeIntervalConfig } from './api'

/**
 * Gives "08:00" for 8, and "24:00" for the end of the last slot.
 */
const hour = (count: number) => `${String(count).padStart(2, '0')}:00`

/** From eight to midnight. */
const emptySlots = () =>
  Array.from({ length: 16 }, (_, index) => ({
    startTime: hour(index + 8),
    endTime: hour(index + 9),
    reserveCount: 0,
  }))

/** Gives a date places of its own. */
export function addDate(config: ReservationTimeConfig, yearDay: string) {
  config.dateConfigList.push({ yearDay, timeIntervalList: emptySlots() })
  config.deleteDateList = config.deleteDateList.filter((deleted) => deleted !== yearDay)
}

export function removeDate(config: ReservationTimeConfig, yearDay: string) {
  config.dateConfigList = config.dateConfigList.filter((day) => day.yearDay !== yearDay)
  config.deleteDateList.push(yearDay)
}

export const isAllowed = ({ reserveCount }: TimeIntervalConfig) =>
  reserveCount >= 0 && reserveCount <= 99

export const isDayAllowed = ({ timeIntervalList }: DayTimeConfig) =>
  timeIntervalList.every(isAllowed)
