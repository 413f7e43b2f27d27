import Big from 'big.js'

type Amount = number | string | Big | null | undefined

/** Texts count as what they say; what is missing or no number, as 0. */
function numberOf(amount: Amount) {
  const number = Number(amount)
  return Number.isFinite(number) ? number : 0
}

/** An exact sum, in yuan too: `sumOf(lines, ({ price, count }) => multiply(price, count))`. */
export const sumOf = <Row>(
  rows: readonly Row[] | null | undefined,
  amountOf: (row: Row) => Amount,
): number =>
  Number((rows ?? []).reduce((sum, row) => sum.plus(numberOf(amountOf(row))), new Big(0)))
