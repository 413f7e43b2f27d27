import { divide } from './numberUtils'

// A plain number fits each of these, but one of them doesn't fit in the other's place.

/** Labour time as orders hold it: 150 is one and a half hours. */
export type HourHundredths = number & { readonly unit?: 'hundredth of an hour' }
/** Labour time as people read it. */
export type Hours = number & { readonly unit?: 'hour' }

/** A missing time counts as none, as a missing amount does in a sum. */
export const toHours = (time?: HourHundredths | null): Hours => Number(divide(time ?? 0, 100))
