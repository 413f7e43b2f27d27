import { read, send } from '../gateway'

export interface ReservationTypeConfig {
  code: string
  name: string
  /** 1 open, 0 closed. */
  status: 0 | 1
}

export interface TimeIntervalConfig {
  startTime: string
  endTime: string
  /** How many cars the slot takes. */
  reserveCount: number
}

/** The slots of a weekday (1 is Monday), or of one date ("YYYY-MM-DD"). */
export interface DayTimeConfig {
  weekDay?: number
  yearDay?: string
  timeIntervalList: TimeIntervalConfig[]
}

/** How many cars a type of reservation takes. */
export interface ReservationTimeConfig {
  weekConfigList: DayTimeConfig[]
  dateConfigList: DayTimeConfig[]
  /** Dates that are to follow their weekday again. */
  deleteDateList: string[]
}

export const getTypeConfig = () =>
  read<ReservationTypeConfig[]>('reserve-type-config', {}, [], { status: Number })

/** Takes the whole row as it came, with its new status. True, once it is saved. */
export const saveTypeConfig = (row: ReservationTypeConfig) =>
  send('save-reserve-type-config', row).then(Boolean)

const days = [{ timeIntervalList: [{ reserveCount: 0 }] }]

/** Empty for a type without settings. */
export const getTimeConfig = (reserveType: string) =>
  read<ReservationTimeConfig>(
    'reserve-time-config',
    { reserveType },
    { weekConfigList: days, dateConfigList: days, deleteDateList: [] },
    { weekDay: Number, reserveCount: Number },
  )

const savedSlots = ({ timeIntervalList }: DayTimeConfig) =>
  timeIntervalList.map(({ startTime, endTime, reserveCount }) => ({
    startTime,
    endTime,
    reserveCount,
  }))

/** True, once it is saved. */
export function saveTimeConfig(reserveType: string, config: ReservationTimeConfig) {
  const dates = config.dateConfigList.map((day) => ({
    configType: 1,
    yearDay: day.yearDay,
    timeIntervalList: savedSlots(day),
  }))
  const weekdays = config.weekConfigList.map((day) => ({
    configType: 0,
    weekDay: day.weekDay,
    timeIntervalList: savedSlots(day),
  }))
  const { deleteDateList } = config
  return send('save-reserve-time-config', {
    reserveType,
    deleteDateList,
    timeDayConfigList: [...dates, ...weekdays],
  }).then(Boolean)
}
