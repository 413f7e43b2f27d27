import type { Id } from '@saas/frame/types'

/**
 * A form's lines with what was picked: more of what is there already, by `plus`, and what is new.
 * What stood there twice still does: the two may differ in price, or in what has been used of them.
 */
export const withPicked = <Line extends { goodsId?: Id }>(
  lines: readonly Line[],
  picked: readonly Line[],
  plus: (line: Line, pick: Line) => Line,
) =>
  picked.reduce<Line[]>(
    (all, pick) => {
      const known = all.find(({ goodsId }) => goodsId && String(goodsId) === String(pick.goodsId))
      return known ? all.map((line) => (line === known ? plus(line, pick) : line)) : [...all, pick]
    },
    [...lines],
  )
