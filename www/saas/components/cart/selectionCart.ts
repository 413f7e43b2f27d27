/** A picked line. Pages may give it fields of their own: they come back untouched. */
export interface SelectionCartItem {
  name: string
  /** In fen, for one. */
  price?: number | null
  /** 1 when absent. */
  count?: number
  /** The count can be changed; other lines can only be removed. */
  stepper?: boolean
  min?: number
  max?: number
  disabled?: boolean
}

/** A section of the cart; its title is the only one of its name. */
export interface SelectionCartGroup<Item = SelectionCartItem> {
  title: string
  items: Item[]
}

export const amountOf = ({ price, count = 1 }: SelectionCartItem) => (price ?? 0) * count

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

export function totalsOf(groups: readonly SelectionCartGroup[]) {
  const items = groups.flatMap((group) => group.items)
  return { count: sum(items.map(({ count = 1 }) => count)), amount: sum(items.map(amountOf)) }
}
