/*
 * Words the time and cost of a delivery, once for the chosen one and once for each kind of list to
 * choose from. The shared helpers give an empty text for an unknown time, so sentences can be
 * joined without checks. How much is told depends on the delivery: its clock is left out when just
 * the day is known.
 */
import { dateHelper } from '@mall/utils/dates'
import { enums } from '../../../frame/enums'
import { clockText, hasClock } from '../delivery/dayText'
import { type DeliveryTimeOption, isPickedUp, type OlderGroup } from './api'

/** Deliveries that are told by their speed. */
const speeds: Record<string, string> = {
  FAST_SEND_IMMEDIATELY: '快送',
  SLOW_COMMON_DELIVERY: '班车/物流',
  EXPRESS_DELIVERY: '快递',
}

export const isOnOrder = ({ itemArrivalAging }: OlderGroup) => itemArrivalAging === 2

const dateText = (time: DeliveryTimeOption['expectedArrivedTime']) =>
  time ? `${dateHelper.month(time)}月${dateHelper.date(time)}日` : ''

/**
 * A named day such as today goes before the calendar date.
 */
const dayOf = ({ timeType, expectedArrivedTime }: DeliveryTimeOption) =>
  timeType ? enums.deliveryTimeType[timeType] : dateText(expectedArrivedTime)

export const weekdayText = (time: DeliveryTimeOption['expectedArrivedTime']) =>
  time ? `（${dateHelper.day(time)}）` : ''

/**
 * An unknown fee is told as 0.
 */
const feeOf = ({ deliveryReallyAmount }: DeliveryTimeOption) =>
  `${deliveryReallyAmount ?? 0}元配送费`

/** When the group arrives by its chosen delivery, and what that costs. */
export function chosenTimeText(group: OlderGroup) {
  const option = group.deliveryDetail ?? {}
  const { deliveryTimeType: type, expectedArrivedTime: time, displayTime } = option
  const fee = `【${feeOf(option)}】`
  // Without a type nothing has been chosen yet, so just the fee is told.
  if (!type) return fee

  const speed = speeds[type]
  const isFetched = isPickedUp(group)
  const isAtOnce = type === 'SEND_IMMEDIATELY'
  // The order matters: a speed goes before fetching, and fetching before sending at once.
  const lead = () => {
    if (speed) return `${speed}，`
    if (isFetched) return '自提时间：'
    return isAtOnce ? '立即送出，' : '预约时间，'
  }
  // Such a time may not be told, so the sentence ends after its lead.
  if ((isAtOnce || type === 'FAST_SEND_IMMEDIATELY') && !displayTime) return lead() + fee

  // Goods on order get a clock just when told by speed: otherwise 9:05 on 2 January becomes
  // "1月2日（周六）送达".
  const tellsClock = time && hasClock(option) && (speed || !isOnOrder(group))
  // Parts that don't apply are falsy and filtered out.
  return [
    lead(),
    (speed || isAtOnce) && '预计',
    dayOf(option),
    weekdayText(time),
    tellsClock && clockText(time),
    tellsClock && !isFetched && '前',
    !isFetched && '送达',
    fee,
  ]
    .filter(Boolean)
    .join('')
}

/** One of the times of a delivery that is chosen by its speed. */
export function speedOptionText(option: DeliveryTimeOption) {
  const { deliveryTimeType, displayTime, expectedArrivedTime: time } = option
  const fee = `[${feeOf(option)}]`
  if (deliveryTimeType === 'FAST_SEND_IMMEDIATELY' && !displayTime) return fee
  const clock = time && hasClock(option) ? `${clockText(time)}前` : ''
  return `预计${dayOf(option)}${clock}送达${fee}`
}

/** One of the times of a delivery that is chosen by its day. */
export function dayOptionText(option: DeliveryTimeOption, group: OlderGroup) {
  const { deliveryTimeType, displayTime, expectedArrivedTime: time } = option
  const when = () => {
    // Goods on order show the date, even when sent at once.
    if (isOnOrder(group)) return dateText(time)
    if (deliveryTimeType !== 'SEND_IMMEDIATELY') return clockText(time)
    return displayTime && time ? `立即送预计${clockText(time)}送达，` : '立即送'
  }
  return `${when()}[${feeOf(option)}]`
}
