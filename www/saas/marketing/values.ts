/** States of a text-message campaign's task. */
export const TASK_TYPE = [
  { label: '待发送', value: 0 },
  { label: '已发送', value: 1 },
  { label: '已取消', value: 2 },
  { label: '发送失败', value: 3 },
]
