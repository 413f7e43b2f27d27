import { Big, divide, multiply } from './numberUtils'

/** Orders and receivables are counted in fen, a hundredth of a yuan. */
export type Fen = number & { readonly unit?: 'fen' }
/** Cards, coupons, flash sales, balances and everything of the platform are counted in yuan. */
export type Yuan = number & { readonly unit?: 'yuan' }

/** An amount as a record holds it; absent while the record loads. */
export type Amount = Fen | Yuan | Big | string | null | undefined

/** In whole fen, as they are sent: 12.345 yuan are 1235. */
export const toFen = (amount: Yuan): Fen => Number(multiply(amount, 100).round())

/** 100 for an amount in fen, 1 for one in yuan. */
export type Divisor = 100 | 1

/** A template must not fail over an amount: what is no number counts as 0. */
function numberOf(amount: Amount) {
  const number = Number(amount)
  return Number.isFinite(number) ? number : 0
}

const thousands = /\B(?=(\d{3})+\.)/g

/** 1234567.899 is ¥1,234,567.89: further decimals are cut, not rounded. */
export const toMoney = (amount: Amount, withSign = true) =>
  (withSign ? '¥' : '') +
  new Big(numberOf(amount)).toFixed(2, Big.roundDown).replace(thousands, ',')

/** 1234567.899 is 1,234,567.89. */
export const formatMoney = (amount: Amount) => toMoney(amount, false)

/** 12345 fen are 123.45. */
export const formatDivide = (amount: Amount, divisor: Divisor = 100) =>
  divide(numberOf(amount), divisor).toFixed(2)

/** -250 fen are ￥-2.50. */
export const formatPrice = (amount: Amount, divisor: Divisor = 100, withSign = true) =>
  (withSign ? '￥' : '') + formatDivide(amount, divisor)

/** -250 fen are -￥2.50. */
export function formatSignedPrice(amount: Amount, divisor: Divisor = 100, withSign = true) {
  const number = numberOf(amount)
  return (number < 0 ? '-' : '') + formatPrice(Math.abs(number), divisor, withSign)
}
