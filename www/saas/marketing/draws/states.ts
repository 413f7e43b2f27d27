/*
 * Translates a draw's numeric status into its list tab, its coloured label and the actions still
 * open to the shop. The statuses rise from 0, waiting, through 1, running, to 2, ended, and the
 * filter on actions depends on that order.
 */
import type { State } from '@shared/stateOf'
import { COLORS } from '@saas/components/themeConstants'
import type { LuckyStatus, LuckySummary } from './api'

/** The lists of draws; their tabs' values stand in the address. */
export const luckyTabs: { value: string; label: string; status: LuckyStatus }[] = [
  { value: 'DOING', label: '进行中', status: 1 },
  { value: 'WAIT', label: '未开始', status: 0 },
  { value: 'DONE', label: '已结束', status: 2 },
]

/**
 * An unknown tab falls back to the running draws. With || instead of ??, the 0 of WAIT would
 * become 1 too.
 */
export const statusOfTab = (tab: string) =>
  luckyTabs.find(({ value }) => value === tab)?.status ?? 1

export const luckyState = ({
  actStatus,
  actStatusDesc,
}: Pick<LuckySummary, 'actStatus' | 'actStatusDesc'>): Omit<State, 'value'> => ({
  label: actStatusDesc,
  color: actStatus === 1 ? COLORS.blue : COLORS.grey,
})

/** What can be done with a draw in the shop's list, and until which state. */
const actions = [
  { key: 'share', name: '分享', icon: 'icon-share', until: 2 },
  { key: 'poster', name: '活动海报', icon: 'icon-huodonghaibao', until: 2 },
  { key: 'campaign', name: '短信营销', icon: 'icon-duanxin', until: 1 },
  { key: 'results', name: '活动数据', icon: 'icon-data', until: 2 },
  { key: 'edit', name: '编辑', icon: 'icon-edit', until: 0 },
  { key: 'end', name: '结束', icon: 'icon-xiajia', until: 1 },
] as const

export type LuckyAction = (typeof actions)[number]['key']

/**
 * The bound is inclusive: status 1 still passes 'end' (until 1) but drops 'edit' (until 0).
 */
export const luckyActions = ({ actStatus }: Pick<LuckySummary, 'actStatus'>) =>
  actions.filter(({ until }) => actStatus <= until)
