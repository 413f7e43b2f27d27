import { apis } from '../../../frame/apis'
import type { enums } from '../../../frame/enums'
import { http, noLoading } from '../../../frame/http'
import type {
  CalculateRule,
  DeliveryTimeOption,
  DeliveryTypeInfo,
  FreightActivity,
  OlderGroup,
  OlderOrder,
} from './api'

/** What the freight of one group comes to, by the ways and times of its delivery. */
export interface FreightTrialResult {
  groupName: string
  /** In yuan. */
  groupDeliverPrice?: number
  deliveryTypeInfoList?: DeliveryTypeInfo[] | null
  deliveryTimeDetail?: DeliveryDay[] | null
  /** The shop may fetch the goods. */
  selfDelivery?: boolean
  /** In km. */
  ridingDistance?: number
  deliveryCalculateRule?: CalculateRule | null
  activityInfo?: FreightActivity | null
}

export interface DeliveryDay {
  deliveryTimeType: keyof typeof enums.deliveryTimeType
  deliveryDetailList?: DeliveryTimeOption[] | null
}

/** How fast goods can be sent. */
export interface LogisticType {
  deliveryType: number
  deliveryDesc: string
}

export interface LogisticTypes {
  /** The speed decides, not the day. */
  useTimeliness?: boolean
  logisticTypeInfoList?: LogisticType[] | null
}

/** One group of the order, or all of them. */
export interface Parcel {
  order: OlderOrder
  group?: OlderGroup
}

function requestOf({ order, group }: Parcel) {
  const { userAddressInfo: addressInfo, traderId, userId, orderSource, sentGroups } = order
  // Of goods that are shown as one group, the warehouses still count one by one.
  const groups = group && orderSource === 'ENQUIRY_SOURCE' ? [group] : sentGroups
  return {
    addressInfo,
    traderId,
    userId,
    orderSource,
    productGroups: groups.map(({ groupName, warehouseId, productList }) => ({
      groupName,
      warehouseId,
      productList,
    })),
  }
}

export const getLogisticType = (parcel: Parcel, deliveryDesc?: string) =>
  http.ask<LogisticTypes[]>(apis.getLogisticType, { ...requestOf(parcel), deliveryDesc }, noLoading)

/** Gives a result for each group, by the ways that `getLogisticType` told, or by a chosen one. */
export async function trialCalculateByBatch(
  parcel: Parcel,
  by: { logisticTypes: LogisticTypes[] } | { deliveryDesc: string } | { deliveryType: number },
) {
  const results = await http.ask<FreightTrialResult[] | FreightTrialResult>(
    apis.trialCalculateByBatch,
    { ...requestOf(parcel), ...by },
    noLoading,
  )
  return [results].flat()
}
