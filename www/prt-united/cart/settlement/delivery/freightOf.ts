/*
 * Maps the delivery chosen for a group to the figures that explain its freight.
 */
import type { GroupFreight } from '../freight/store'
import { deliveryDetailOf, type OrderGroup } from './useOrderGroups'

/** What a group's freight is made of. */
export function freightOf(group: OrderGroup): GroupFreight {
  const detail = deliveryDetailOf(group)
  // A missing or zero original fee leaves the rule undefined, which means there is nothing to
  // explain.
  return {
    groupName: group.groupName,
    distance: detail.ridingDistance || 0,
    original: `¥${detail.originalDeliveryFee ?? ''}`,
    rule: detail.originalDeliveryFee ? (detail.deliveryTemplateDesc ?? '') : undefined,
    discount: detail.discountDeliveryFee,
    discountRule: detail.deliveryDiscountDesc,
    due: detail.reallyDeliveryFee,
  }
}
