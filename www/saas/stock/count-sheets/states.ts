import { stateOf } from '@shared/stateOf'
import type { Action } from '@saas/components/actions/action'
import { COLORS } from '@saas/components/themeConstants'
import { statusOption } from '../values'
import type { CountSheet } from './api'

const CREATED = '00'
const COUNTING = '01'

const colors: Record<string, string> = {
  [CREATED]: COLORS.orange,
  [COUNTING]: COLORS.blue,
  '10': COLORS.green,
  '11': COLORS.grey,
}

const states = statusOption
  .filter(({ value }) => value)
  .map(({ text, value }) => ({ value, label: text, color: colors[value] }))

export const sheetState = ({ status }: CountSheet) => stateOf(states, status)

export const methodOf = ({ countBlind }: CountSheet) => (countBlind ? '盲盘' : '明盘')

type State = Pick<CountSheet, 'status'>

export const canCount = ({ status }: State) => [CREATED, COUNTING].includes(status)

/** What the shop can do with a sheet. */
export function sheetActions(sheet: State): Action<'void' | 'count'>[] {
  if (!canCount(sheet)) return []
  const count = { key: 'count', text: '盘点' } as const
  return sheet.status === CREATED ? [{ key: 'void', text: '作废', plain: true }, count] : [count]
}
