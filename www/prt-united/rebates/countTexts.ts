export type Amount = number | string | null

/** What an activity counts. 0: pieces, 1: yuan, 2: litres. */
export type CountUnit = number | null

/** A count or an amount in its unit, as the backend sends it. */
export function inUnit(value?: Amount, unit?: CountUnit) {
  const count = value || 0
  if (unit === 1) return `¥${count}`
  return `${count}${unit === 0 ? '件' : unit === 2 ? '升' : ''}`
}

const words = ['数量', '金额']

export const unitWord = (unit?: CountUnit) => words[unit ?? 2] ?? '容量'
