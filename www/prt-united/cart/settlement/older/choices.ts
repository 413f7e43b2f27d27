import { enums } from '../../../frame/enums'
import type { CalculateRule, DeliveryTimeOption } from './api'
import { weekdayText } from './timeTexts'
import { type DeliveryDay, getLogisticType, type Parcel, trialCalculateByBatch } from './trial'

/** A speed or a day of a delivery, with the times to choose from. */
export interface DeliveryChoice {
  label: string
  /** Of a speed: its times are asked for when they are wanted. */
  deliveryType?: number
  times?: DeliveryTimeOption[]
}

export interface DeliveryChoices {
  bySpeed: boolean
  choices: DeliveryChoice[]
  rule?: CalculateRule | null
}

/** What is sent at once stands before the other times of today. */
export function daysOf([first, ...later]: DeliveryDay[]): DeliveryChoice[] {
  const isAtOnce = first?.deliveryTimeType === 'SEND_IMMEDIATELY'
  const days = isAtOnce || !first ? later : [first, ...later]
  return days.map(({ deliveryTimeType, deliveryDetailList }, index) => {
    const own = deliveryDetailList ?? []
    const isToday = index === 0 && deliveryTimeType === 'TODAY'
    const times = isAtOnce && isToday ? [...(first.deliveryDetailList ?? []), ...own] : own
    const day = enums.deliveryTimeType[deliveryTimeType]
    return { label: day + weekdayText(times[0]?.expectedArrivedTime), times }
  })
}

/** The speeds or the days in which a kind of delivery can be had. */
export async function getChoices(parcel: Parcel, deliveryDesc: string): Promise<DeliveryChoices> {
  const [types] = await getLogisticType(parcel, deliveryDesc)
  if (types?.useTimeliness) {
    const choices = (types.logisticTypeInfoList ?? []).map((type) => ({
      label: type.deliveryDesc,
      deliveryType: type.deliveryType,
    }))
    return { bySpeed: true, choices }
  }
  const [result] = await trialCalculateByBatch(parcel, { deliveryDesc })
  return {
    bySpeed: false,
    choices: daysOf(result?.deliveryTimeDetail ?? []),
    rule: result?.deliveryCalculateRule,
  }
}

export async function getTimes(parcel: Parcel, deliveryType: number) {
  const [result] = await trialCalculateByBatch(parcel, { deliveryType })
  return result?.deliveryTimeDetail?.[0]?.deliveryDetailList ?? []
}
