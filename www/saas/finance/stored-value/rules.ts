import type { Yuan } from '@saas/frame/utils/money'
import type { ValueCardRules } from './api'

/** The lowest recharge, if the shop has one. */
export const lowestOf = ({ conditionLimit }: ValueCardRules): Yuan | '' =>
  Number(conditionLimit) >= 0 ? conditionLimit : ''

/** What a recharge earns on top: by the highest rule that it reaches. */
export function bonusFor(principal: Yuan | '', { ruleList }: ValueCardRules): Yuan | '' {
  if (principal === '') return ''
  const reached = ruleList.filter(({ amount }) => Number(amount) <= principal)
  const [best] = reached.sort((a, b) => Number(b.amount) - Number(a.amount))
  return best?.presentAmount ?? 0
}
