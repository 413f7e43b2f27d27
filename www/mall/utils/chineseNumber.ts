const digits = '零一二三四五六七八九'

/** 0 to 9999, without the zeros at the end; 0 gives an empty text. */
const belowTenThousand = (number: number) =>
  [...String(number)]
    .reverse()
    .map((digit, place) =>
      digit === '0' ? '零' : digits[Number(digit)]! + ['', '十', '百', '千'][place]!,
    )
    .reverse()
    .join('')
    .replace(/零+/g, '零')
    .replace(/零$/, '')

/** A whole number below a hundred million in Chinese numerals. */
export function toChineseNumber(number: number) {
  const whole = Math.trunc(number)
  const tenThousands = Math.floor(whole / 10_000)
  const rest = whole % 10_000
  if (!tenThousands) return belowTenThousand(rest) || '零'
  const gap = rest > 0 && rest < 1000 ? '零' : ''
  return `${belowTenThousand(tenThousands)}万${gap}${belowTenThousand(rest)}`
}
