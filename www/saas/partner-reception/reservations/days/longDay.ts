import { parseTime2Date, parseTime2Str, type Time } from '@saas/frame/utils/timeUtils'

/** Such as 01月05日 星期二. */
export const longDay = (day: Time) =>
  `${parseTime2Str(day, 'MM月DD日')} 星期${'天一二三四五六'[parseTime2Date(day).getDay()]}`
