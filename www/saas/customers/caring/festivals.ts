import { Solar } from 'lunar-typescript'

/** What has room under a day of the calendar. */
const longest = 5

/** The festival of a day, lunar ones first. */
export function festivalOf(day: Date): string | undefined {
  const solar = Solar.fromDate(day)
  const lunar = solar.getLunar()
  const qingming = lunar.getJieQi() === '清明' ? ['清明节'] : []
  return [...lunar.getFestivals(), ...qingming, ...solar.getFestivals()].find(
    ({ length }) => length <= longest,
  )
}
