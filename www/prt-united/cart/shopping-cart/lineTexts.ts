import { distance } from '@mall/filters'
import { getDayDesc } from '@mall/utils/dates'
import type { Arrival, CartLine } from './api'
import { isFromSupplier } from './lines'

/** "预计2小时5分钟达", "明天达", "预计1月9日达" */
export function arrivalText(minutes = 0) {
  const whole = Math.trunc(minutes)
  if (!whole) return ''
  if (whole < 60) return `预计${whole}分钟达`
  if (whole < 24 * 60) {
    const rest = whole % 60
    return `预计${Math.floor(whole / 60)}小时${rest ? `${rest}分钟` : ''}达`
  }
  const day = getDayDesc(Date.now() + whole * 60_000)
  return day.endsWith('天') ? `${day}达` : `预计${day}达`
}

const riddenText = (km = 0) => (km ? `${km < 10 ? km : Math.round(km)}km` : '')
const tripText = (metres = 0) => (metres ? distance(metres / 1000) : '')

const readiness: Record<number, string> = { 1: '现货', 2: '订货' }
const timeUnits: Record<string, string> = { HOUR: '小时', DAY: '天', MINUTE: '分钟' }

const joined = (...texts: (string | false | undefined)[]) =>
  texts.filter((text) => !!text).join(' | ')

/**
 * Where goods come from, when, and how far that is: "现货", "2小时", "达 | 上海发货 | 8.20km". The
 * time that the supplier needs before stands apart, to be noticed. A chosen line has an `arrival`,
 * which takes the others into account.
 */
export function supplyOf(line: CartLine, arrival?: Partial<Arrival>) {
  const { aging, tripDistance, ...supplier } = line.deliveryMethodInfo ?? {}
  const way = arrival
    ? [arrivalText(arrival.expectedArrivedTime), riddenText(arrival.ridingDistance)]
    : [arrivalText(aging), tripText(tripDistance)]
  if (!isFromSupplier(line)) return { state: '', time: '', way: joined(...way) }
  if (!line.deliveryMethodInfo) return { state: '', time: '', way: '' }

  const { itemArrivalAging = 0, prepareGoodTimespan, prepareGoodTimespanUnit, cityName } = supplier
  const state = readiness[itemArrivalAging] ?? ''
  const time =
    prepareGoodTimespan && prepareGoodTimespanUnit
      ? `${prepareGoodTimespan}${timeUnits[prepareGoodTimespanUnit] ?? ''}`
      : ''
  const end = time && itemArrivalAging !== 2 ? '达' : ''
  const rest = joined(cityName && `${cityName}发货`, ...way)
  return { state, time, way: end + (rest && (state || time) ? ` | ${rest}` : rest) }
}
