import { stateOf } from '@shared/stateOf'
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

export const canVoid = ({ status }: CountSheet) => status === CREATED
export const canCount = ({ status }: CountSheet) => [CREATED, COUNTING].includes(status)
