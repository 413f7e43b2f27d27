/** States of a text-message campaign's task. */
export const TASK_TYPE = [
  { label: '待发送', value: 0 },
  { label: '已发送', value: 1 },
  { label: '已取消', value: 2 },
  { label: '发送失败', value: 3 },
]

/** The code stands in `label`. */
export const ACTIVITY_ORDER_STATUS = [
  { label: -1, value: '已过期' },
  { label: 0, value: '已报名' },
  { label: 1, value: '已核销' },
  { label: 2, value: '已取消' },
]
