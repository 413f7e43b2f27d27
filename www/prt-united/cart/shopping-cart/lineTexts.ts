import { distance } from '@mall/filters'
import { arrivalText, joined, preparationText } from '../../frame/arrivalTexts'
import type { Arrival, CartLine } from './api'
import { isFromSupplier } from './lines'

/** "预计2小时5分钟达", "明天达", "预计1月9日达" */
export function expectedText(minutes = 0) {
  const whole = Math.trunc(minutes)
  const text = whole ? arrivalText(whole).replace('小时0分钟', '小时') : ''
  return /^\d/.test(text) ? `预计${text}` : text
}

const riddenText = (km = 0) => (km ? `${km < 10 ? km : Math.round(km)}km` : '')
const tripText = (metres = 0) => (metres ? distance(metres / 1000) : '')

const readiness: Record<number, string> = { 1: '现货', 2: '订货' }

/**
 * Where goods come from, when, and how far that is: "现货", "2小时", "达 | 上海发货 | 8.20km". The
 * time that the supplier needs before stands apart, to be noticed. A chosen line has an `arrival`,
 * which takes the others into account.
 */
export function supplyOf(line: CartLine, arrival?: Partial<Arrival>) {
  const { aging, tripDistance, ...supplier } = line.deliveryMethodInfo ?? {}
  const way = arrival
    ? [expectedText(arrival.expectedArrivedTime), riddenText(arrival.ridingDistance)]
    : [expectedText(aging), tripText(tripDistance)]
  if (!isFromSupplier(line)) return { state: '', time: '', way: joined(...way) }
  if (!line.deliveryMethodInfo) return { state: '', time: '', way: '' }

  const { itemArrivalAging = 0, cityName } = supplier
  const state = readiness[itemArrivalAging] ?? ''
  const time = preparationText(supplier)
  const end = time && itemArrivalAging !== 2 ? '达' : ''
  const rest = joined(cityName && `${cityName}发货`, ...way)
  return { state, time, way: end + (rest && (state || time) ? ` | ${rest}` : rest) }
}
