import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
import { formatDate, type Time } from '@saas/frame/utils/timeUtils'

/** A day's visitors. */
export interface VisitDay {
  /** "1.31" */
  day: string
  visits: number
  /** Against the day before, in percent. */
  change?: number
}

export interface CustomerVisitReport {
  /** Visitors, lost customers and write-offs. */
  totals: number[]
  /** The last seven, the most recent at the end. */
  days: VisitDay[]
}

interface ReportAnswer {
  heads?: number[] | null
  /** By day, as are the `times`: the most recent first. */
  body?: Record<string, { num: number; sequential: number }> | null
  times?: Time[] | null
}

/** The backend's word for "no value". */
const NONE = 2_147_483_647

const codes = { num: Number, sequential: Number }

export async function buildCustomerReport(): Promise<CustomerVisitReport> {
  const url = `${BIZ.STORE_REPORT}/report/customer/buildCustomerReport`
  const { heads, body, times } = (await request<ReportAnswer | null>(url, { codes })) ?? {}
  const entries = Object.entries(body ?? {})
  // Keys that look like numbers have lost their order: the times tell it. Other keys may be no dates.
  const byDay = new Map(entries.map(([key, day]) => [formatDate(key), day]))
  const isByDay = !!times?.some((time) => byDay.has(formatDate(time)))
  const days = (times ?? []).slice(0, 7).map((time, place) => {
    const found = isByDay ? byDay.get(formatDate(time)) : entries[place]?.[1]
    const { num = 0, sequential = NONE } = found ?? {}
    const change = sequential === NONE ? undefined : sequential
    return { day: formatDate(time, 'M.D'), visits: num, change }
  })
  return { totals: heads ?? [], days: days.reverse() }
}
