import { computed, type Ref, ref } from 'vue'
import type { SelectionCartGroup, SelectionCartItem } from '@saas/components/cart/selectionCart'
import type { Id } from '@saas/frame/types'

/** What a picker's user has chosen so far from one list. */
export interface Picks<Line extends SelectionCartItem = SelectionCartItem> {
  lines: Line[]
  /** How many pieces. */
  readonly count: number
  /** The ids of the ticked rows. */
  readonly ids: Id[]
  find(id: Id): Line | undefined
  /** Makes the rows with these ids the choice, in their order. */
  choose(ids: Id | Id[]): void
  setCount(id: Id, count: number): void
}

/**
 * The choice that a picker's page builds up: a line for each ticked row, as the cart shows it and the
 * opener gets it.
 *
 *     const store = usePickableGoodsStore()
 *     const picks = usePickList({ store, key: 'goodsId', toLine: pickedGoods })
 *
 *     <pick-list v-slot="{ item }" :store="store" :picks="picks">{{ item.goodsName }}</pick-list>
 *
 * A line stays as it is while other rows are ticked, and when a search has taken its row off the
 * list.
 */
export function usePickList<Row extends object, Line extends SelectionCartItem>({
  store,
  key,
  toLine,
  fixed,
  start = [],
}: {
  store: { byId: Record<string, Row> }
  /** The field of a line that holds its row's id. */
  key: keyof Line
  toLine: (row: Row) => Line
  /** What a line always takes from its row, as the stock that limits its count. */
  fixed?: (row: Row) => Partial<Line>
  /** What the opener has already. */
  start?: Line[]
}): Picks<Line> {
  const chosen = ref([...start]) as Ref<Line[]>
  const idOf = (line: Line) => line[key] as Id

  const lines = computed(() =>
    chosen.value.map((line) => {
      const row = store.byId[idOf(line)]
      return row ? { ...toLine(row), ...line, ...fixed?.(row) } : line
    }),
  )

  const isOf = (id: Id) => (line: Line) => String(idOf(line)) === String(id)
  const find = (id: Id) => lines.value.find(isOf(id))

  /** The opener may have the same goods on two lines. */
  function linesOf(id: Id) {
    const known = lines.value.filter(isOf(id))
    const row = store.byId[id]
    return known.length || !row ? known : [toLine(row)]
  }

  return {
    get lines() {
      return lines.value
    },
    set lines(changed) {
      chosen.value = changed
    },
    get count() {
      return lines.value.reduce((sum, { count = 1 }) => sum + count, 0)
    },
    get ids() {
      return lines.value.map(idOf)
    },
    find,
    choose(ids) {
      const wanted = new Set([ids].flat().map(String))
      chosen.value = [...wanted].flatMap(linesOf)
    },
    setCount(id, count) {
      const counted = find(id)
      chosen.value = lines.value.map((line) => (line === counted ? { ...line, count } : line))
    },
  }
}

/** What `vk-cart` shows and changes: each list's choice under its title. */
export const useCart = (choices: Record<string, Picks>) =>
  computed<SelectionCartGroup[]>({
    get: () => Object.entries(choices).map(([title, { lines }]) => ({ title, items: lines })),
    set(groups) {
      for (const { title, items } of groups) choices[title]!.lines = items
    },
  })
