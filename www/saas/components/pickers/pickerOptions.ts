import type { PickerOption as KitOption } from 'vant'

type Code = string | number

export interface PickerOption {
  label: Code
  value?: Code
  /** The entries of the next column, when this one is chosen. */
  children?: PickerOption[]
}

/** A plain text or number is its own label. */
export type PickerEntry = PickerOption | Code

/** What pages give to every picker, and hear from it. */
export interface PickerProps {
  /** Shown or not. Set it to false on `cancel`, which follows every choice too. */
  visiable?: boolean
  title?: string
  /** Fetches the entries: at once, and again when the sheet opens without any. */
  load?: () => Promise<unknown>
  onCancel?: () => void
  'onUpdate:visiable'?: (visiable: false) => void
}

const optionOf = (entry: PickerEntry): PickerOption =>
  typeof entry === 'object' ? entry : { label: entry }

export const labelOf = (entry: PickerEntry) => optionOf(entry).label

/** How many columns the entries make. */
export const depthOf = (entries: readonly PickerEntry[]): number =>
  entries.reduce<number>((depth, entry) => {
    const { children } = optionOf(entry)
    return children?.length ? Math.max(depth, 1 + depthOf(children)) : depth
  }, 1)

/**
 * For the kit, which tells entries apart by value: two people may have the same name. It fails when
 * a choice takes a column away, so branches that end early go on with empty columns.
 */
export const kitColumn = (entries: readonly PickerEntry[], depth = depthOf(entries)): KitOption[] =>
  entries.map(optionOf).map(({ label, children = [] }, index) => ({
    text: label,
    value: index,
    ...(depth > 1 && { children: kitColumn(children, depth - 1) }),
  }))

/** The places of a choice, given as codes or labels; what isn't there is passed over. */
export function placesOf(entries: readonly PickerEntry[], choice: unknown): number[] {
  const places: number[] = []
  let level = entries
  for (const wanted of [choice].flat()) {
    if (wanted == null) break
    const place = level.findIndex((entry) => {
      const { label, value } = optionOf(entry)
      return entry === wanted || value === wanted || label === wanted
    })
    if (place < 0) continue
    places.push(place)
    level = optionOf(level[place]!).children ?? []
  }
  return places
}

/** The entries at these places, one of each column. */
export function entriesAt<Entry extends PickerEntry>(entries: readonly Entry[], places: number[]) {
  const path: Entry[] = []
  let level = entries
  for (const place of places) {
    const entry = level[place]
    if (entry === undefined) break
    path.push(entry)
    level = (optionOf(entry).children ?? []) as Entry[]
  }
  return path
}
