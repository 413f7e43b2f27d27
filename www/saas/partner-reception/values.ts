/**
 * Option lists and a name table for reservations. Weekdays count from 1 for Monday to 7 for
 * Sunday, whereas Date.getDay() gives 0 for Sunday.
 */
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

/**
 * A key that isn't listed reads as undefined at runtime, though the type promises a string.
 */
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
