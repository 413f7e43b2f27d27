import { formatDate, getDayDesc } from './utils/dates'

type Amount = number | string | null | undefined

const isEmpty = (value: Amount): value is '' | null | undefined => value === '' || value == null

/** How pages write dates, prices, distances and sales. */
export const dateformat = formatDate

export const price = (value: Amount) => Number(value || 0).toFixed(2)

/** A price without zeros at its end. */
export const priceParseFloat = (value: Amount) => (value ? Number(price(value)) : '0')

/** When goods arrive: front warehouses count minutes and hours, the others days. */
export function arrivedTime(minutes: Amount, kind = 'preWareHouse') {
  const wait = Number(minutes)
  if (!wait) return minutes
  const isFront = kind === 'preWareHouse'
  if (isFront && wait < 60) return `${wait}分钟达`
  if (isFront && wait < 24 * 60) return `${Math.round(wait / 60)}小时达`
  return `${getDayDesc(Date.now() + wait * 60_000)}达`
}

export const distance = (km: Amount) =>
  isEmpty(km) ? '' : `${Number(km).toFixed(Number(km) < 10 ? 2 : 0)}km`

export function salesVolume(count: Amount) {
  if (isEmpty(count)) return ''
  return Number(count) < 10_000 ? count : `${(Number(count) / 10_000).toFixed(1)}万`
}
