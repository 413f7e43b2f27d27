import type { Action } from '@saas/components/actions/action'
import { COLORS } from '@saas/components/themeConstants'
import type { CountTask, CountTaskDetail } from './api'

/** How far a task has come, with the code that finds such tasks. */
export const TASK_STATUS = [
  { value: 'WAIT', label: '待盘点', status: 0, color: COLORS.orange },
  { value: 'DOING', label: '盘点中', status: 1, color: COLORS.blue },
  { value: 'DONE', label: '已完成', status: 2, color: COLORS.green },
] as const

const [waiting, counting, done] = TASK_STATUS
export const COUNTING = counting.status

const states: Record<number, (typeof TASK_STATUS)[number]> = {
  0: waiting,
  1: counting,
  3: counting,
  10: counting,
  2: done,
}

const stateOf = ({ status }: CountTask) => states[status ?? 0]

export const taskState = (task: CountTask): { label: string; color?: string } =>
  stateOf(task) ?? { label: task.statusName ?? '' }

export const isWaiting = (task: CountTask) => stateOf(task) === waiting
export const isDone = (task: CountTask) => stateOf(task) === done

/** What can be done about goods that are still to be submitted. */
export function countActions({
  allInventory: isWhole,
}: Pick<CountTaskDetail, 'allInventory'>): Action<'count' | 'submit'>[] {
  const count = { key: 'count', text: '盘点', plain: isWhole } as const
  return isWhole ? [count, { key: 'submit', text: '全部提交' }] : [count]
}

/** Whoever counts is not to know how many there should be. */
export const isBlind = ({ taskMode }: CountTaskDetail) => taskMode === 2
