import { Big, divide, multiply } from './numberUtils'

/** Orders and receivables are counted in fen, a hundredth of a yuan. */
export type Fen = number & { readonly unit?: 'fen' }
/** Cards, coupons, flash sales, balances and everything of the platform are counted in yuan. */
export type Yuan = number & { readonly unit?: 'yuan' }

/** An amount as a record holds it; absent while the record loads. */
export type Amount<Unit = Fen | Yuan> = Unit | Big | string | null | undefined

/** In whole fen, as they are sent: 12.345 yuan are 1235. */
export const toFen = (amount: Yuan): Fen => Number(multiply(amount, 100).round())

/** Takes fen, or yuan with the divisor 1: without it a hundredth of them would show. */
interface Format {
  (amount: Amount<Fen>, divisor?: 100, withSign?: boolean): string
  (amount: Amount<Yuan>, divisor: 1, withSign?: boolean): string
}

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

const divided = (amount: Amount, divisor: number) => divide(numberOf(amount), divisor).toFixed(2)

/** 12345 fen are 123.45. */
export const formatDivide: Format = (amount: Amount, divisor = 100) => divided(amount, divisor)

/** -250 fen are ￥-2.50. */
export const formatPrice: Format = (amount: Amount, divisor = 100, withSign = true) =>
  (withSign ? '￥' : '') + divided(amount, divisor)

/** -250 fen are -￥2.50. */
export const formatSignedPrice: Format = (amount: Amount, divisor = 100, withSign = true) => {
  const number = numberOf(amount)
  const sign = (number < 0 ? '-' : '') + (withSign ? '￥' : '')
  return sign + divided(Math.abs(number), divisor)
}
