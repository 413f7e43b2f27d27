/** Filters of the receivables: by business and by state. */
export const typeColumns = [
  { text: '全部类型', value: '' },
  { text: '工单', value: 'SERVICE_ORDER' },
  { text: '洗车单', value: 'WASHING_ORDER' },
  { text: '销售单', value: 'SALES_ORDER' },
  { text: '采购退货单', value: 'PURCHASE_RETURN_ORDER' },
  { text: '卡销售', value: 'CARD_ORDER' },
  { text: '储值变更', value: 'VALUE_CARD_CHANGE' },
  { text: '秒杀活动', value: 'SECKILL_ACTIVITY_ORDER' },
]

export const statusColumns = [
  { text: '全部状态', value: '' },
  { text: '未收款', value: 'UNRECEIVABLE' },
  { text: '部分收款', value: 'PARTRCEIVABLE' },
  { text: '已结清', value: 'ALREADYCLEAR' },
]

/** Filter of the payables. */
export const paymentsStatusColumns = [
  { text: '全部状态', value: '' },
  { text: '未付款', value: 'INIT' },
  { text: '部分付款', value: 'PART_PAID' },
  { text: '已结清', value: 'PAID' },
]

export const CARD_EXPIRY_TYPES: Record<number, string> = {
  0: '有效月份',
  1: '永久有效',
  2: '有效天数',
  3: '有效截止日期',
}
