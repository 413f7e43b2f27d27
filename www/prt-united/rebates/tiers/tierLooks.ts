import type { Tier } from '../api'

/** How a tier is drawn: its dot, and the line that leads to it. */
export interface TierLook {
  dot: 'plain' | 'passed' | 'current' | 'missed'
  line: 'pale' | 'red' | 'fading'
}

/**
 * Tiers as far as the shop has come, by the activity's `actionStatus`. The highest one reached is the
 * current one; while the activity runs, a page that tells what comes next marks only the last.
 */
export function tierLooks(
  tiers: Tier[],
  status?: number | null,
  { marksOnlyLast = false } = {},
): TierLook[] {
  if (!status) return tiers.map(() => ({ dot: 'plain', line: 'pale' }))
  if (status > 4) return []
  const isOver = status === 2 || status === 4
  const isReached = (index: number) => !!tiers[index]?.achieved

  function dotOf(index: number) {
    if (!isReached(index)) return isOver ? 'missed' : 'plain'
    const isPassed = marksOnlyLast && status === 1 ? index < tiers.length - 1 : isReached(index + 1)
    return isPassed ? 'passed' : 'current'
  }

  function lineTo(index: number) {
    if (!isReached(index - 1)) return 'pale'
    if (isReached(index) || isOver) return 'red'
    return status === 1 ? 'fading' : 'pale'
  }

  return tiers.map((_, index) => ({ dot: dotOf(index), line: lineTo(index) }))
}

/** The tier that matters most: the next one to reach, or the highest one reached. */
export function currentTier(tiers: Tier[], status?: number | null) {
  if (!status) return 0
  const reached = tiers.map(({ achieved }) => !!achieved)
  const next = reached.indexOf(false)
  if (status === 1) return next < 0 ? tiers.length - 1 : next
  return Math.max(reached.lastIndexOf(true), 0)
}
