/*
 * Holds the labels of a coupon's types and states, and decides which actions its card offers.
 */
import type { State } from '@shared/stateOf'
import { COLORS } from '@saas/components/themeConstants'
import type { Coupon, CouponType } from './api'

/**
 * The label is more than display text: `couponOf` saves it as `couponPurpose`.
 */
export const couponTypes: { value: CouponType; label: string }[] = [
  { value: 1, label: '普通券' },
  { value: 2, label: '活动券' },
]

/** Of a piece in a customer's hands. */
export const issuedStates: State<number>[] = [
  { value: 0, label: '已发放', color: COLORS.blue },
  { value: 1, label: '已使用', color: COLORS.grey },
  { value: -1, label: '已过期', color: COLORS.orange },
]

/** How a piece came to its customer. */
export const issueWays: State<number>[] = [
  { value: 0, label: '分享领券' },
  { value: 1, label: '手动发券' },
  { value: 2, label: '营销发券' },
  { value: 3, label: '幸运活动券' },
]

const actions = [
  { key: 'edit', name: '编辑', icon: 'icon-edit' },
  { key: 'give', name: '送券', icon: 'icon-kehuguanhuai' },
  { key: 'campaign', name: '营销发券', icon: 'icon-duanxin' },
  { key: 'share', name: '分享领券', icon: 'icon-share' },
  { key: 'results', name: '效果分析', icon: 'icon-data' },
] as const

/**
 * Taken from `actions`, so a new entry there fails to compile until `offered` has a rule for it.
 */
export type CouponAction = (typeof actions)[number]['key']

/** What can be done with a coupon in the shop's list. */
export function couponActions({
  couponType,
  status,
  allowGet,
}: Pick<Coupon, 'couponType' | 'status' | 'allowGet'>) {
  const isForCustomers = couponType !== 2
  // A customers' coupon that is switched off keeps edit, campaign and results; an activity's
  // coupon in use that customers may take has edit, share and results.
  const offered: Record<CouponAction, boolean> = {
    edit: true,
    give: isForCustomers && !!status,
    campaign: isForCustomers,
    share: !!status && !!allowGet,
    results: true,
  }
  // Filtering keeps the order of `actions`.
  return actions.filter(({ key }) => offered[key])
}
