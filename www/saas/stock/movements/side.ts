import type { Fact } from '@saas/components/blocks/FactsCard.vue'
import type { Figure } from '@saas/components/blocks/figure'
import type { PagedListStore } from '@saas/components/lists/listProps'
import type { PageLocation } from '@saas/frame/router/pageLocation'
import type { Id } from '@saas/frame/types'
import { type Time, timeIntervalSpan } from '@saas/frame/utils/timeUtils'

type Options = { text: string; value: string }[]

export interface OrderFilters {
  searchKey: string
  type: string
  status: string
  /** How far back; empty for any time. */
  days: string
}

/** What a detail page knows of its order: the list handed it over in the address. */
export type OrderFacts = Record<string, string | undefined>

/**
 * Goods come in by one kind of order and go out by another. The pages of both are the same; what
 * differs stands in `inBound.ts` and `outBound.ts`.
 */
export interface Side {
  searchHint: string
  types: Options
  states: Options
  useOrders(): PagedListStore<object, OrderFilters>
  summaryOf(order: object): {
    no: string
    state: string
    /** The number of the order that caused it. */
    sourceNo?: string
    type: string
    amount?: string
    time: Time
  }
  detailPage(order: object): PageLocation

  infoTitle: string
  infoOf(order: OrderFacts): Fact[]
  totalsOf(order: OrderFacts): Figure[]
  useGoods(): PagedListStore<object, { id: Id; wareHouseId?: Id }>
  lineOf(line: object): { title: string; facts: Figure[] }
}

/** The bounds that the backend wants; none for any time. */
export const periodOf = (days: string) => (days ? timeIntervalSpan(Number(days)) : [])
