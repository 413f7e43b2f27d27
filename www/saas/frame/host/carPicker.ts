import { newest } from '@shared/newest'

/** What the car picker tells after each choice: the records chosen so far, by level. */
export interface CarSelectStep {
  level: 0 | 1 | 2 | 3 | 4 | 'end'
  value: Record<string, unknown>[]
  /** Shows the lists of this level and answers with the next step, or nothing when closed. */
  next?: (lists: Record<string, unknown>[][]) => Promise<CarSelectStep | undefined>
  /** A level had nothing to offer, so the choice ended early. */
  isSelectEnd?: boolean
}

export interface CarSelectOptions {
  /** Gives the element that the picker is drawn in. */
  getContainer?: () => HTMLElement
}

export interface CarPicker {
  open(options?: CarSelectOptions): Promise<CarSelectStep | undefined>
  close(): void
  /** Loads a step's lists and hands them to its `next`. */
  onSelect(step: CarSelectStep): Promise<CarSelectStep | undefined>
}

/** The chosen levels' catalogue records, laid over each other. */
export interface CarModelChoice {
  name?: string
  Brand?: string
  BrandType?: string
  LogoUrl?: string
  CarName?: string
  ProductID?: string
  VehicleId?: string
  PaiLiang?: string
  Nian?: string
  SalesName?: string
  /** Without it the choice is incomplete. */
  Tid?: string
  AvgPrice?: number | string
  Tires?: string
}

let load = (): Promise<CarPicker> => Promise.reject(new Error('No car picker'))
let picker: CarPicker | undefined
const begin = newest()

/** The picker is loaded with the first choice; the entry tells where from. */
export function setCarPicker(loader: () => Promise<CarPicker>) {
  load = loader
}

/** Lets the user choose a car model. Nothing, when the picker was left before the end. */
export async function chooseCar(options?: CarSelectOptions): Promise<CarModelChoice | undefined> {
  const isNewest = begin()
  picker = await load()
  // Closed before it was there.
  if (!isNewest()) return undefined
  let step = await picker.open(options)
  while (step && step.level !== 'end') step = await picker.onSelect(step)
  if (!step?.value[4] && !step?.isSelectEnd) return undefined
  if (step.isSelectEnd) picker.close()
  return Object.assign({}, ...step.value)
}

export function closeCarSelect() {
  begin()
  picker?.close()
}
