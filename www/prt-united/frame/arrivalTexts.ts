import { getDayDesc } from '@mall/utils/dates'

/** When goods arrive that take so many minutes. */
export function arrivalText(minutes: number) {
  if (minutes < 60) return `${minutes}分钟达`
  if (minutes < 24 * 60) return `${Math.floor(minutes / 60)}小时${minutes % 60}分钟达`
  return `${getDayDesc(Date.now() + minutes * 60_000)}达`
}

const units: Record<string, string> = { HOUR: '小时', DAY: '天', MINUTE: '分钟' }

/** How long a supplier needs before the goods can be sent, where that is told. */
export function preparationText(supplier: {
  prepareGoodTimespan?: number
  prepareGoodTimespanUnit?: 'HOUR' | 'DAY' | 'MINUTE' | (string & {})
}) {
  const { prepareGoodTimespan: time, prepareGoodTimespanUnit: unit } = supplier
  return time && unit ? `${time}${units[unit] ?? ''}` : ''
}

/** Facts on one line, without those that aren't known. */
export const joined = (...texts: (string | number | false | undefined)[]) =>
  texts.filter((text) => !!text).join(' | ')
