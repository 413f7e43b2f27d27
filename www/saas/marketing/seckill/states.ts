import { COLORS } from '@saas/components/themeConstants'
import type { SeckillStatus, SeckillSummary } from './api'

/** As the lists have them. */
export const seckillTabs = [
  { value: '1', label: '进行中' },
  { value: '0', label: '未开始' },
  { value: '9', label: '已下架' },
]

export const OFF_SHELF = 9

export const saleState = ({ status, statusName }: SeckillSummary) => ({
  label: statusName,
  color: status === 1 ? COLORS.blue : COLORS.grey,
})

const actions = [
  { key: 'share', name: '分享', icon: 'icon-share' },
  { key: 'poster', name: '活动海报', icon: 'icon-haibao' },
  { key: 'campaign', name: '短信营销', icon: 'icon-duanxin' },
  { key: 'results', name: '活动数据', icon: 'icon-data' },
  { key: 'edit', name: '编辑', icon: 'icon-edit' },
  { key: 'takeOff', name: '下架', icon: 'icon-xiajia' },
  { key: 'putOn', name: '上架', icon: 'icon-xiajia' },
  { key: 'sellAgain', name: '编辑上架', icon: 'icon-edit' },
] as const

export type SeckillAction = (typeof actions)[number]['key']

/** What can be done with a sale on the tab of that state. One that is off the shelf may still begin. */
export function seckillActions({ status }: Pick<SeckillSummary, 'status'>, tab: SeckillStatus) {
  const isListed = tab !== OFF_SHELF
  const isAlive = status !== OFF_SHELF
  const offered: Record<SeckillAction, boolean> = {
    share: true,
    poster: true,
    campaign: isListed,
    results: true,
    edit: status === 0,
    takeOff: isListed && isAlive,
    putOn: !isListed && isAlive,
    sellAgain: !isListed && !isAlive,
  }
  return actions.filter(({ key }) => offered[key])
}

/** "12", or "12/50" when only so many are on sale. */
export const soldOf = ({ salesNumber, sellNumberType, sellNumber }: SeckillSummary) =>
  `${salesNumber ?? 0}${sellNumberType === 1 ? `/${sellNumber}` : ''}`
