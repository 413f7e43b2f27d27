import { COLORS } from '@saas/components/themeConstants'
import type { GainLossSheet } from './api'

const colors: Record<string, string> = {
  '00': COLORS.orange,
  '20': COLORS.blue,
  '99': COLORS.green,
}

/** The backend has its own words for a state. */
export const colorOf = ({ status }: GainLossSheet) => colors[status]

export const canDecide = ({ status }: GainLossSheet) => status === '00' || status === '20'
