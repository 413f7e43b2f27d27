/*
 * Gives each `taskType` of a campaign its label and colour; only a sent one is grey.
 */
import type { State } from '@shared/stateOf'
import { COLORS } from '@saas/components/themeConstants'

export const taskStates: State<number>[] = [
  { value: 0, label: '待发送', color: COLORS.orange },
  { value: 1, label: '已发送', color: COLORS.grey },
  { value: 2, label: '已取消', color: COLORS.orange },
  { value: 3, label: '发送失败', color: COLORS.orange },
]
