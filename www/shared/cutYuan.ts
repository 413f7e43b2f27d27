/** The highest price that the backends take, in fen. */
const MOST = 99_999_999

/**
 * What counts of an amount as it is typed: digits, a point, two decimals, and never more than
 * `most` fen.
 */
export function cutYuan(text: string, most = MOST): string {
  const cut = /^\d*(\.\d{0,2})?/.exec(text)![0]
  return fenOf(cut) > most ? (most / 100).toFixed(2) : cut
}

/** The fen of such a text, exactly; an empty one is 0. */
export function fenOf(yuan: string): number {
  const [whole, decimals = ''] = yuan.split('.')
  return Number(whole + decimals.padEnd(2, '0'))
}
