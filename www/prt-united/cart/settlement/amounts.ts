import { price } from '@mall/filters'
import { sumOf } from '@shared/sumOf'

/** What an order comes to, in yuan. */
export interface OrderAmounts {
  goods: number
  freight: number
  total: number
}

/** The parts count as they are shown, with two decimals: the total is what a user would add up. */
export function amountsOf(goods: number | undefined, freight: number): OrderAmounts {
  const shown = [goods, freight].map((amount) => Number(price(amount)))
  return { goods: shown[0]!, freight: shown[1]!, total: sumOf(shown, (amount) => amount) }
}
