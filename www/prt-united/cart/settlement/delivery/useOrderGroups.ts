import { computed, type Ref, watch } from 'vue'
import { sumOf } from '@shared/sumOf'
import { useRecord } from '@shared/useRecord'
import {
  type DeliveryDetail,
  type DeliveryTypeOption,
  type FulfillmentGroup,
  getDeliveryAging,
  type OfferedOption,
  type OrderConfirmInfo,
  SELF_PICK_UP,
} from './api'

/** Goods that are sent together, with what the user chooses for them. */
export interface OrderGroup extends FulfillmentGroup {
  /** The ways in which they can get to the shop, once these are known. */
  sendTypeList?: DeliveryTypeOption[]
  deliveryTypeChoosed?: DeliveryTypeOption['subdivideDeliveryType']
  /** The chosen time, once the times are known. */
  pickUpTime?: DeliveryDetail
  isAgreeProtocol?: boolean
  notes?: string
}

export const isPickedUp = ({ deliveryTypeChoosed }: OrderGroup) =>
  deliveryTypeChoosed === SELF_PICK_UP

export function deliveryDetailOf(group: OrderGroup): DeliveryDetail {
  if (isPickedUp(group)) return group.pickUpTime ?? {}
  const chosen = group.sendTypeList?.find(
    ({ subdivideDeliveryType }) => subdivideDeliveryType === group.deliveryTypeChoosed,
  )
  return chosen?.deliveryDetail ?? {}
}

/** Picking up is always the last way. */
export function optionsOf(group: FulfillmentGroup, offered: OfferedOption[]): DeliveryTypeOption[] {
  const delivered = offered
    .filter(
      (option) =>
        option.fulfillmentGroupRealCode === group.fulfillmentGroupRealCode &&
        option.fulfillmentSendType === group.fulfillmentSendType,
    )
    .sort((a, b) => a.subdivideDeliveryType - b.subdivideDeliveryType)
  const canPickUp = group.deliverySendTypeList?.some(
    ({ deliverySendType }) => deliverySendType === SELF_PICK_UP,
  )
  const pickUp = { subdivideDeliveryType: SELF_PICK_UP, subdivideDeliveryTypeDesc: '自提' } as const
  return canPickUp ? [...delivered, pickUp] : delivered
}

/** The usual delivery, where there is one. */
export const firstChoice = (options: DeliveryTypeOption[]) =>
  (options.find(({ subdivideDeliveryType }) => subdivideDeliveryType === 1) ?? options[0])
    ?.subdivideDeliveryType

/** The groups of an order, how each gets to the shop, and what that costs in all. */
export function useOrderGroups(order: Ref<OrderConfirmInfo<OrderGroup> | undefined>) {
  const groups = computed(() => order.value?.productGroups ?? [])
  const [offered, loading] = useRecord(
    () => (order.value ? 'options' : null),
    () => getDeliveryAging(order.value!),
  )

  // An order that is loaded anew is asked about anew.
  watch(order, (loaded, before) => loaded && before && loading.reload())

  watch(offered, (options) => {
    if (!options) return
    for (const group of groups.value) {
      const ways = optionsOf(group, options)
      const isOffered = ways.some((way) => way.subdivideDeliveryType === group.deliveryTypeChoosed)
      if (!isOffered) group.deliveryTypeChoosed = firstChoice(ways)
      group.sendTypeList = ways
    }
  })

  return {
    groups,
    /** How the delivery options' load goes. */
    loading,
    /** In yuan. */
    freight: computed(() =>
      sumOf(groups.value, (group) => deliveryDetailOf(group).reallyDeliveryFee),
    ),
    /** The user knows of each group when it arrives, or can be picked up. */
    isSettled: computed(
      () =>
        loading.state === 'ready' &&
        groups.value.every((group) => !isPickedUp(group) || group.pickUpTime),
    ),
    isAgreed: computed(() =>
      groups.value.every((group) => !isPickedUp(group) || group.isAgreeProtocol),
    ),
  }
}
