/*
 * Turns an arrival time into Chinese display text, with the clock kept apart so that callers can
 * leave it out.
 */
import { dateHelper, getDayDesc } from '@mall/utils/dates'
import type { DeliveryDetail } from './api'

/** "明天（周六）" */
export const dayText = (time?: number) => `${getDayDesc(time)}（${dateHelper.day(time)}）`

/**
 * A missing or zero time gives an empty string.
 */
export const clockText = (time?: number | string) =>
  time ? `${dateHelper.hour(time)}:${dateHelper.fullMinute(time)}` : ''

/** Of 3 in either, only the day is known. */
export const hasClock = ({
  sendType,
  deliverySubdivideType,
}: Pick<DeliveryDetail, 'sendType' | 'deliverySubdivideType'>) =>
  sendType !== 3 && deliverySubdivideType !== 3
