import type { State } from '@shared/stateOf'
import type { Fact } from '@saas/components/blocks/FactsCard.vue'
import type { Figure } from '@saas/components/blocks/figure'
import type { PagedListStore } from '@saas/components/lists/listProps'
import { COLORS } from '@saas/components/themeConstants'
import type { PageLocation } from '@saas/frame/router/pageLocation'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

type Options = { text: string; value: string }[]

export interface OrderFilters {
  searchKey: string
  type: string
  status: string
  /** How far back; empty for any time. */
  days: string
}

/** An order as the list shows it. */
export interface OrderSummary {
  id: Id
  no: string
  state: Pick<State, 'label' | 'color'>
  /** The number of the order that caused it. */
  sourceNo?: string
  type?: string
  amount?: string
  time: Time
  /** Its own page. */
  page: PageLocation
}

/** What a detail page knows of its order: the list handed it over in the address. */
export type OrderFacts = Record<string, string | undefined>

/** Goods of an order. */
export interface GoodsFacts {
  title?: string
  facts: Figure[]
}

/**
 * Goods come in by one kind of order and go out by another. The pages of both are the same; what
 * differs stands in `inBound.ts` and `outBound.ts`.
 */
export interface Side {
  searchHint: string
  types: Options
  states: Options
  useOrders(): PagedListStore<OrderSummary, OrderFilters>

  infoTitle: string
  infoOf(order: OrderFacts): Fact[]
  totalsOf(order: OrderFacts): Figure[]
  useGoods(): PagedListStore<GoodsFacts, { id: Id; wareHouseId?: Id }>
}

const colors: Record<string, string> = {
  初始化: COLORS.orange,
  部分收货: COLORS.blue,
  收货完成: COLORS.green,
  已出库: COLORS.green,
  已取消: COLORS.grey,
}

/** The backend tells an order's state in words only. */
export const orderState = (label = '') => ({ label, color: colors[label] })
