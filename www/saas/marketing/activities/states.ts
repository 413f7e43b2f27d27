import type { State } from '@shared/stateOf'
import type { Figure } from '@saas/components/blocks/figure'
import { COLORS } from '@saas/components/themeConstants'
import type { MarketingActivity, SignUpDetail } from './api'

export const signUpStates: State<number>[] = [
  { value: -1, label: '已过期', color: COLORS.red },
  { value: 0, label: '已报名', color: COLORS.blue },
  { value: 1, label: '已核销', color: COLORS.grey },
  { value: 2, label: '已取消', color: COLORS.grey },
]

/** When it was signed up for, and how that ended; while the activity is off the shelf only the former. */
export function signUpFacts(signUp: SignUpDetail) {
  const { createTime, useTime, endTime, useStatus, activity } = signUp
  const ends: Record<number, Figure> = {
    [-1]: { label: '截止时间', value: endTime },
    1: { label: '核销时间', value: useTime },
    2: { label: '取消时间', value: useTime },
  }
  const end = activity.status ? ends[useStatus ?? 0] : undefined
  return [
    { label: '报名时间', value: createTime },
    ...(end ? [end] : []),
    { label: '订单号', value: signUp.activityOrderCode },
  ]
}

/** Whether customers can sign up today. */
export function dateState({ dateStatus }: Pick<MarketingActivity, 'dateStatus'>) {
  if (dateStatus === 0) return { label: '未开始', color: COLORS.orange }
  return dateStatus === 1
    ? { label: '进行中', color: COLORS.green }
    : { label: '已结束', color: COLORS.grey }
}

/** "12", or "12/50" when only so many customers can. */
export const signedUpFor = ({ applyCount, applyNumber }: MarketingActivity) =>
  `${applyCount ?? 0}${Number(applyNumber) > 0 ? `/${applyNumber}` : ''}`

const actions = [
  { key: 'edit', name: '编辑', icon: 'icon-edit' },
  { key: 'look', name: '查看/转发', icon: 'icon-xiaochengxu' },
  { key: 'campaign', name: '活动营销', icon: 'icon-duanxin' },
  { key: 'poster', name: '分享朋友圈', icon: 'icon-haibao' },
  { key: 'results', name: '活动数据', icon: 'icon-data' },
] as const

export type ActivityAction = (typeof actions)[number]['key']

/** What the shop can do with an activity beside putting it on the shelf. */
export function activityActions({
  dateStatus,
  status,
}: Pick<MarketingActivity, 'dateStatus' | 'status'>) {
  const offered: Record<ActivityAction, boolean> = {
    look: true,
    poster: true,
    results: true,
    edit: dateStatus === 0,
    campaign: status && [0, 1].includes(dateStatus),
  }
  return actions.filter(({ key }) => offered[key])
}
