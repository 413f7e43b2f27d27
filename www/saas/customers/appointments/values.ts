import { COLORS } from '@saas/components/themeConstants'

/** How an appointment came about. */
export const APPOINTMENT_CHANNEL = [
  { value: 'MD', label: '门店创建', icon: 'icon-mendian-xian' },
  { value: 'ZXYY', label: '在线预约', icon: 'icon-gengduo-jingqingqidai' },
  { value: 'COUPON', label: '优惠券营销', icon: 'icon-youhuiquan' },
  { value: 'ACTIVITY', label: '活动营销', icon: 'icon-riqi-nianyue-yuefen' },
  { value: 'SUBCARD', label: '次卡办理', icon: 'icon-qia' },
  { value: 'SECKILLACTIVITY', label: '活动营销', icon: 'icon-riqi-nianyue-yuefen' },
] as const

/** Only the first can be confirmed or refused. */
export const APPOINTMENT_STATUS = [
  { value: 'UNCONFIRMED', label: '待确认', color: COLORS.orange },
  { value: 'CONFIRMED', label: '已确认', color: COLORS.green },
  { value: 'OVER', label: '已结束', color: COLORS.grey },
  { value: 'CANCEL', label: '已取消', color: COLORS.grey },
]
