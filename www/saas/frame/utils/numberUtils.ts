import Big, { type BigSource } from 'big.js'

export { Big }

// Exact decimals, rounded to the nearest value, ties away from zero. They travel in a JSON body as
// text, and throw for anything that is no number.
export const minus = (a: BigSource, b: BigSource) => new Big(a).minus(b)
export const multiply = (a: BigSource, b: BigSource) => new Big(a).times(b)
export const divide = (a: BigSource, b: BigSource) => new Big(a).div(b)
export const toFixed = (value: BigSource, places: number) => new Big(value).toFixed(places)
