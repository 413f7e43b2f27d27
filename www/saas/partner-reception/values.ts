export const APPOINTMENT_CHANNEL = [
  { value: 'MD', label: '门店创建' },
  { value: 'ZXYY', label: '在线预约' },
  { value: 'COUPON', label: '优惠券营销' },
  { value: 'ACTIVITY', label: '活动营销' },
  { value: 'SUBCARD', label: '次卡办理' },
  { value: 'SECKILLACTIVITY', label: '活动营销' },
]

export const APPOINTMENT_STATUS = [
  { value: 'UNCONFIRMED', label: '待确认' },
  { value: 'CONFIRMED', label: '已确认' },
  { value: 'OVER', label: '已结束' },
  { value: 'CANCEL', label: '已取消' },
]

export const USER_RESERVATION_TYPE = [
  { label: '门店预约', value: 'SAAS' },
  { label: 'Zelvo预约', value: 'ZELVO' },
]

export const RESERVATION_TIME_SETTING = [
  { label: '周一', value: 1 },
  { label: '周二', value: 2 },
  { label: '周三', value: 3 },
  { label: '周四', value: 4 },
  { label: '周五', value: 5 },
  { label: '周六', value: 6 },
  { label: '周日', value: 7 },
]

export const RESERVATION_TYPE_NAME_MAP: Record<string, string> = {
  TireMaintenance: '轮胎/保养/维修',
  CarWash: '洗车',
  SheetMetalSprayPainting: '钣喷',
  HomeTireMaintenance: '上门保养',
  OtherTemporary: '美容/装潢',
  OtherTemporaryLtOneHour: '施工时长1小时以内',
  OtherTemporaryBtwOneAndThreeHour: '施工时长1-3小时',
  OtherTemporaryGtThreeHour: '施工时长3小时以上',
}
