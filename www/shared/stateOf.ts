/** A state's word, and the colour that it is written in. */
export interface State<Code extends string | number = string | number> {
  value: Code
  label: string
  color?: string
}

const unknown: { label: string; color?: string } = { label: '' }

/**
 * The entry of a table such as `WORK_ORDER_STATUS`. Backends add states, and send codes now as
 * numbers, now as texts: an unknown one has no word, but never stops a page.
 *
 *     <span :style="{ color: state.color }">{{ state.label }}</span>
 */
export const stateOf = (table: readonly State[], code: State['value'] | null | undefined) =>
  table.find(({ value }) => String(value) === String(code)) ?? unknown
