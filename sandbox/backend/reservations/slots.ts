import dayjs from 'dayjs'

interface Slot {
  startTime: string
  endTime: string
  reserveCount: number
}

interface DayConfig {
  weekDay?: number
  yearDay?: string
  timeIntervalList: Slot[]
}

export const reservationTypes = [
  { code: 'TireMaintenance', name: '轮胎/保养/维修', short: '轮保', status: 1 },
  { code: 'CarWash', name: '洗车', short: '洗车', status: 1 },
  { code: 'SheetMetalSprayPainting', name: '钣喷', short: '钣喷', status: 1 },
  { code: 'OtherTemporary', name: '美容/装潢', short: '美容', status: 1 },
  { code: 'HomeTireMaintenance', name: '上门保养', short: '上门', status: 0 },
]

const hour = (start: number) => `${String(start).padStart(2, '0')}:00`

/** From eight to midnight; nobody works at noon. */
const usualSlots = (): Slot[] =>
  Array.from({ length: 16 }, (_, index) => ({
    startTime: hour(index + 8),
    endTime: hour(index + 9),
    reserveCount: index === 4 ? 0 : 3,
  }))

const usualWeek = (): DayConfig[] =>
  Array.from({ length: 7 }, (_, index) => ({
    weekDay: index + 1,
    timeIntervalList: usualSlots(),
  }))

const configs = new Map<string, { weekConfigList: DayConfig[]; dateConfigList: DayConfig[] }>()

/** How many cars each slot of a type takes. */
export function configOf(type: string) {
  if (!configs.has(type)) configs.set(type, { weekConfigList: usualWeek(), dateConfigList: [] })
  return configs.get(type)!
}

export function configure(type: string, days: DayConfig[], deleted: string[]) {
  const config = configOf(type)
  const dates = days.filter(({ yearDay }) => yearDay)
  const isKept = ({ yearDay }: DayConfig) =>
    !deleted.includes(yearDay!) && !dates.some((date) => date.yearDay === yearDay)
  config.dateConfigList = [...config.dateConfigList.filter(isKept), ...dates]
  config.weekConfigList = days.filter(({ weekDay }) => weekDay)
}

/** "YYYY-MM-DD" of a day so many days ahead. */
export const dayAhead = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD')

/** Ten o'clock is always full: regular customers, who are on no list. */
const regulars = (startTime: string) => (startTime === '10:00' ? 3 : 0)

export function slotsOf(type: string, day: string, reserved: (startTime: string) => number) {
  const { weekConfigList, dateConfigList } = configOf(type)
  const config =
    dateConfigList.find(({ yearDay }) => yearDay === day) ??
    weekConfigList.find(({ weekDay }) => weekDay === (dayjs(day).day() || 7))
  return (config?.timeIntervalList ?? []).map(({ startTime, endTime, reserveCount }) => ({
    startTime,
    endTime,
    totalCount: Number(reserveCount),
    reservedCount: regulars(startTime) + reserved(startTime),
  }))
}
