/*
 * Gives a time to the second, on a 24-hour clock.
 */
import { formatUtcTime, type Time } from '@saas/frame/utils/timeUtils'

export const exactTime = (time: Time) => formatUtcTime(time, 'YYYY-MM-DD HH:mm:ss')
