import { timeIntervalSpan } from '@saas/frame/utils/timeUtils'

export const inBoundTypes = [
  { text: '全部类型', value: '' },
  { text: '采购入库', value: '1' },
  { text: '期初入库', value: '5' },
  { text: '盘盈入库', value: '6' },
  { text: '其他入库', value: '7' },
]

export const inBoundStatus = [
  { text: '全部状态', value: '' },
  { text: '初始化', value: '00' },
  { text: '部分收货', value: '10' },
  { text: '收货完成', value: '40' },
  { text: '已取消', value: '90' },
]

export const outBoundTypes = [
  { text: '全部类型', value: '' },
  { text: '工单出库', value: '1' },
  { text: '销售出库', value: '2' },
  { text: '采购退货', value: '3' },
  { text: '盘亏出库', value: '8' },
  { text: '其他出库', value: '7' },
]

export const outBoundStatus = [
  { text: '全部状态', value: '' },
  { text: '初始化', value: '10' },
  { text: '已出库', value: '80' },
  { text: '已取消', value: '90' },
]

/** In days. */
export const datePeriod = [
  { text: '所有日期', value: '' },
  { text: '3天内', value: '3' },
  { text: '一周内', value: '7' },
  { text: '一月内', value: '30' },
]

/** From when until when one of these periods lasts; of any time nothing is known. */
export const boundsOf = (days: string): [from?: number, to?: number] =>
  days ? timeIntervalSpan(Number(days)) : []

export const ADJUST_STATUS = [
  { value: 'DCL', label: '待处理', status: '0' },
  { value: 'YCL', label: '已处理', status: '2' },
  { value: 'CP', label: '重盘', status: '3' },
]

/** Stock-taking: the counter sees the stock on the books, or does not. */
export const methodOption = [
  { text: '全部方式', value: '' },
  { text: '明盘', value: '0' },
  { text: '盲盘', value: '1' },
]

export const statusOption = [
  { text: '全部状态', value: '' },
  { text: '初始化', value: '00' },
  { text: '盘点中', value: '01' },
  { text: '已完成', value: '10' },
  { text: '已取消', value: '11' },
]

/** Filters of the gains and losses: by the review's result and by state. */
export const methodGalOption = [
  { text: '全部结果', value: '' },
  { text: '全部通过', value: '00' },
  { text: '全部驳回', value: '20' },
  { text: '部分通过', value: '40' },
]

export const statusGalOption = [
  { text: '全部状态', value: '' },
  { text: '初始化', value: '00' },
  { text: '审批中', value: '20' },
  { text: '已完成', value: '99' },
]
