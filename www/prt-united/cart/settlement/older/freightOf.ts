/*
 * Explains a group's freight in words and figures. The sentence is put together from fragments,
 * and a fragment with an unknown figure disappears as a whole, so that no gap shows up in the
 * text.
 */
import { formatDate } from '@mall/utils/dates'
import type { GroupFreight } from '../freight/store'
import { activityText } from './activityText'
import type { OlderGroup } from './api'

/** Part of a sentence, which is left out when one of its figures isn't known. */
const known = (parts: TemplateStringsArray, ...figures: (number | null | undefined)[]) =>
  figures.some((figure) => figure == null) ? '' : String.raw({ raw: parts }, ...figures)

/**
 * Empty fragments are dropped first, so that no doubled comma appears.
 */
const joined = (...parts: string[]) => parts.filter(Boolean).join('，')

/** How the freight follows from pieces or distance. */
function ruleText({ deliveryCalculateRule, deliveryDetail, totalProductCount }: OlderGroup) {
  const { start, end, count, fee, addCount, addDistance, unitAddFee, ridingDistance, chargeType } =
    deliveryCalculateRule ?? {}
  // Any other charge type, or none, is told by distance.
  const isByCount = chargeType === 'BY_COUNT'
  const range = isByCount
    ? joined(known`${start}-${end}km内`, known`首件为${count}件`)
    : known`区间最大距离为${start}km，超过${start}km`
  const more = isByCount
    ? known`续件${addCount}件，续费${unitAddFee}元`
    : known`续距离${addDistance}km，续费${unitAddFee}元`
  const distance = isByCount
    ? known`发货仓与收货地址之间骑行距离${ridingDistance}km`
    : known`发货仓库与收货地址之间骑行距离${ridingDistance}km`
  const pieces = isByCount ? known`商品件数为${totalProductCount}` : ''
  // The freight is told even when unknown, then as 0, so the second half of the sentence is never
  // empty.
  const freight = `则运费为${deliveryDetail?.deliveryOriginAmount ?? 0}元`
  return `${joined(range, known`首费为${fee}元`, more)}；${joined(distance, pieces, freight)}`
}

/** What a group's freight is made of. */
export function freightOf(group: OlderGroup): GroupFreight {
  const detail = group.deliveryDetail ?? {}
  // A missing or zero type counts as 1, which is explained by the calculation rule; other types
  // bring their own description.
  const isBySpeed = (detail.deliverySubdivideType || 1) !== 1
  const rule = isBySpeed ? (detail.deliveryAmountDesc ?? '') : ruleText(group)
  // Without a calculation rule no explanation is given, even if the delivery has its own
  // description.
  return {
    groupName: group.groupName,
    distance: group.ridingDistance,
    original: `¥${detail.deliveryOriginAmount ?? ''}（基础运费¥${detail.fee || 0}，续费¥${detail.addFee || 0}）`,
    rule: group.deliveryCalculateRule ? rule : undefined,
    discount: detail.deliveryDiscountAmount,
    discountRule: activityText(group.activityInfo, formatDate, !!group.activityInfo?.activityId),
    due: detail.deliveryReallyAmount,
  }
}
