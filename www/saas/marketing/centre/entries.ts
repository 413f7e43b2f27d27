/*
 * Lists the tools of the marketing centre with the routes they open, and leaves out the flash
 * sales for users whose `seckillControl` is 1, as number or text. Without a value the entry stays.
 */
import type { RouteName } from '@saas/allPages'
import type { UserProfile } from '@saas/frame/session/user/api'

const entry = (name: string, url: RouteName) => ({ name, icon: '', url })

/**
 * They keep this order when filtered.
 */
const entries = [
  entry('门店次卡', 'cardManage'),
  entry('配置次卡', 'cardTemplate'),
  entry('会员储值', 'depositCard'),
  entry('优惠券', 'couponList'),
  entry('到店活动', 'activityManagement'),
  entry('定向营销', 'targetMarketing'),
  entry('秒杀活动', 'activitySeckill'),
  entry('营销日历', 'customerCaringCalendar'),
  entry('抽奖活动', 'activityLucky'),
]

/** The platform takes the flash sales from some users. */
export const entriesFor = ({ seckillControl }: Partial<UserProfile>) =>
  entries.filter(({ url }) => url !== 'activitySeckill' || Number(seckillControl) !== 1)
