/*
 * Turns what the user enters in the filter form into the fields that the case list is queried
 * with. Days become both a readable range and UTC bounds, and prices are cut, put in order and
 * made numbers. Whatever is left empty becomes null, except the list of types, which stays an
 * empty array.
 */
import dayjs from 'dayjs'
import { cutYuan, fenOf } from '@shared/cutYuan'
import type { CaseFilter } from '../api'

/** A filter as the user puts it together. */
export interface FilterDraft {
  types: string[]
  /** From one day to another, or empty. */
  applied: Date[]
  completed: Date[]
  /** In yuan. */
  least: string
  most: string
}

export const emptyFilter = (): FilterDraft => ({
  types: [],
  applied: [],
  completed: [],
  least: '',
  most: '',
})

export const daysText = (days: Date[]) => days.map((day) => day.toLocaleDateString()).join(' - ')

/** Bounds as they can be asked for, the lower one first. */
export function inOrder({ least, most }: Pick<FilterDraft, 'least' | 'most'>) {
  const [low, high] = [cutYuan(least), cutYuan(most)]
  // Compared in fen as numbers, since as texts "10" would sort before "9". An upper bound of 0 or
  // none never causes a swap.
  const isSwapped = fenOf(high) > 0 && fenOf(low) > fenOf(high)
  return isSwapped ? { least: high, most: low } : { least: low, most: high }
}

const beginOf = ([first]: Date[]) => (first ? dayjs(first).startOf('day').toISOString() : null)
/**
 * Reads the second date, so a single day has to be in the array twice; with one entry the end
 * would be null.
 */
const endOf = ([, last]: Date[]) => (last ? dayjs(last).endOf('day').toISOString() : null)

/**
 * "0" becomes null just like "", because `Number` gives 0 for both.
 */
export function filterOf({ types, applied, completed, ...bounds }: FilterDraft): CaseFilter {
  const { least, most } = inOrder(bounds)
  return {
    afterSalesTypeName: types,
    afterSalesType: types.join(',') || null,
    applyTime: daysText(applied) || null,
    applyTimeBegin: beginOf(applied),
    applyTimeEnd: endOf(applied),
    completedTime: daysText(completed) || null,
    completedTimeBegin: beginOf(completed),
    completedTimeEnd: endOf(completed),
    totalPriceBegin: Number(least) || null,
    totalPriceEnd: Number(most) || null,
  }
}
