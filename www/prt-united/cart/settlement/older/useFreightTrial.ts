import { computed, type Ref, ref, watch } from 'vue'
import { sumOf } from '@shared/sumOf'
import { useRecord } from '@shared/useRecord'
import { amountsOf } from '../amounts'
import {
  type CalculateRule,
  type DeliveryTimeOption,
  isPickedUp,
  type OlderGroup,
  type OlderOrder,
} from './api'
import { getLogisticType, trialCalculateByBatch, type FreightTrialResult } from './trial'

export interface ChosenDelivery {
  /** Its place among the group's ways of delivery. */
  type: number
  option: DeliveryTimeOption
  rule?: CalculateRule | null
}

function take(group: OlderGroup, result: FreightTrialResult) {
  const { deliveryTypeInfoList, deliveryTimeDetail } = result
  if (deliveryTypeInfoList) {
    group.deliveryTypeInfo = deliveryTypeInfoList
    group.curDeliveryTypeInfo = deliveryTypeInfoList[0]
  }
  const times = deliveryTimeDetail?.[0]?.deliveryDetailList
  if (times) {
    group.deliveryDetail = times[0]
    group.activityInfo = times[0]?.activityInfo
  }
  group.canPickUp = result.selfDelivery
  group.ridingDistance = result.ridingDistance
  group.deliveryCalculateRule = result.deliveryCalculateRule
}

/** How each group of an order gets to the shop, and what the order comes to. */
export function useFreightTrial(order: Ref<OlderOrder | undefined>) {
  const [results, loading] = useRecord(
    () => (order.value ? 'trial' : null),
    async () => {
      const parcel = { order: order.value! }
      return trialCalculateByBatch(parcel, { logisticTypes: await getLogisticType(parcel) })
    },
  )

  /** The backend's own sums hold until the user chooses another delivery. */
  const isRecounted = ref(false)

  // An order that is loaded anew is worked out anew.
  watch(order, (loaded, before) => {
    if (!loaded || !before) return
    isRecounted.value = false
    void loading.reload()
  })

  const isMerged = () => order.value?.orderSource === 'COMMON_SOURCE'

  watch(results, (told = []) => {
    const { productGroups, sentGroups } = order.value!
    for (const result of told) {
      const isMeant = ({ groupName }: OlderGroup) => groupName === result.groupName
      const shown = productGroups.filter((group) => isMerged() || isMeant(group))
      for (const group of [...shown, ...sentGroups.filter(isMeant)]) take(group, result)
    }
  })
  const amounts = computed(() => {
    const { totalProductPrice, productGroups } = order.value ?? {}
    return isRecounted.value
      ? amountsOf(
          sumOf(productGroups, (group) => group.totalProductPrice),
          sumOf(productGroups, (group) => group.deliveryDetail?.deliveryReallyAmount),
        )
      : amountsOf(
          totalProductPrice,
          sumOf(results.value, (result) => result.groupDeliverPrice),
        )
  })

  return {
    loading,
    amounts,
    isAgreed: computed(() =>
      (order.value?.productGroups ?? []).every(
        (group) => !isPickedUp(group) || group.isAgreeProtocol,
      ),
    ),
    /** The groups whose freights make up the sum: those of one shown group come by warehouse at first. */
    freightGroups: computed(() => {
      const { productGroups = [], sentGroups = [] } = order.value ?? {}
      const isByWarehouse = isMerged() && !isRecounted.value && (results.value ?? []).length > 1
      return isByWarehouse ? sentGroups : productGroups
    }),
    choose(group: OlderGroup, { type, option, rule }: ChosenDelivery) {
      group.curDeliveryTypeInfo = group.deliveryTypeInfo?.[type]
      group.deliveryDetail = option
      group.deliveryCalculateRule = rule
      group.activityInfo = option.activityInfo
      isRecounted.value = true
    },
  }
}
