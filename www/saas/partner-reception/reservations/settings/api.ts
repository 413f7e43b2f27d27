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

export interface ReservationTimeConfig {
  weekConfigList: DayTimeConfig[]
  dateConfigList: DayTimeConfig[]
}

export interface TimeConfigSaveRequest {
  reserveType: string
  /** Dates that follow their weekday again. */
  deleteDateList: string[]
  /** `configType` 1 is a date, 0 a weekday. */
  timeDayConfigList: (DayTimeConfig & { configType: 0 | 1 })[]
}

export const getTypeConfig = () =>
  read<ReservationTypeConfig[]>('reserve-type-config', {}, [], { status: Number })

/** Takes the whole row as it came, with its new status. True, once it is saved. */
export const saveTypeConfig = (row: ReservationTypeConfig) =>
  send('save-reserve-type-config', row).then(Boolean)

const days = [{ timeIntervalList: [] }]

/** Empty for a type without settings. */
export const getTimeConfig = ({ reserveType }: { reserveType: string }) =>
  read<ReservationTimeConfig>(
    'reserve-time-config',
    { reserveType },
    { weekConfigList: days, dateConfigList: days },
    { weekDay: Number, reserveCount: Number },
  )

/** True, once it is saved. */
export const saveTimeConfig = (data: TimeConfigSaveRequest) =>
  send('save-reserve-time-config', data).then(Boolean)
