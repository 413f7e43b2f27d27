/*
 * Serves the list of demands, the counts on its tabs and a short list for customer service.
 * `found` applies the user's filter to the shared `demands`, a predicate from `tabs` picks the
 * tab, and `summary` turns what is left into rows. Making a row also lets due quotes come in, so
 * reading the list can change a demand.
 */
import { user } from '../../hosts/shop'
import type { Handlers } from '../http'
import { isShut, letQuotesComeIn } from './quoting'
import { colleague, type Demand, demands } from './samples'

const summary = (one: Demand) => {
  // Comes before the counting, so that quotes just due are in the numbers.
  letQuotesComeIn(one)
  const quoted = one.items.filter(({ items }) => items.length).length
  // One order counts the whole demand as bought: with two orders and one part this is 1, and
  // nothing is left to buy. Without orders it is 0.
  const purchasinged = one.orders.length && one.items.length
  return {
    ...one,
    items: undefined,
    partList: one.items.map(({ normItemName }) => normItemName),
    partNum: one.items.length,
    quoted,
    notQuot: one.items.length - quoted,
    purchasinged,
    notPurchasing: one.items.length - purchasinged,
    purchasingNum: one.orders.length,
  }
}

const isQuoted = ({ items }: Demand) => items.some((item) => item.items.length)

/**
 * Open demands are sorted by whether a part has quotes, not by their status, so one with an order
 * but not shut is under `QUOTED`.
 */
const tabs: Record<string, (one: Demand) => boolean> = {
  ALL: () => true,
  NOT_QUOTED: (one) => !isShut(one) && !isQuoted(one),
  QUOTED: (one) => !isShut(one) && isQuoted(one),
  CLOSE: isShut,
}

interface Filter {
  beginTime?: string
  endTime?: string
  originators?: unknown[]
  likeContent?: string
  vinCode?: string
}

/**
 * An absent or empty field lets everything through. Times are compared as text, which works
 * because their parts run from year to second with fixed widths.
 */
const found = ({ beginTime, endTime, originators = [], likeContent = '', vinCode }: Filter) =>
  demands.filter((one) => {
    const texts = [one.enquiryNo, one.carType, one.vinCode, one.tid]
    return (
      (!beginTime || one.creatime >= beginTime) &&
      // Demands of the same second as the last one come again.
      (!endTime || one.creatime <= endTime) &&
      (!originators.length || originators.map(String).includes(String(one.technicianId))) &&
      (!vinCode || one.vinCode === vinCode) &&
      [...texts, ...one.items.map((item) => item.normItemName)].join(' ').includes(likeContent)
    )
  })

const lists = '/prt-enquiry/dravik/enquiryList'

export const demandLists: Handlers = {
  // No page number is read; older demands are reached by sending an `endTime`.
  [`POST ${lists}/queryList`]: ({ body }) =>
    found(body).filter(tabs[body.status]!).slice(0, body.pageSize).map(summary),
  [`POST ${lists}/demandStatusCount`]: ({ body }) => {
    const count = (tab: string) => found(body).filter(tabs[tab]!).length
    return {
      notQuoteCount: count('NOT_QUOTED'),
      quotedCount: count('QUOTED'),
      closeCount: count('CLOSE'),
    }
  },
  [`POST ${lists}/queryDemandListCustomerService`]: ({ body }) =>
    demands
      .filter((one) => one.technicianId === body.technicianId && !isShut(one))
      .slice(0, 3)
      .map(summary),
  'POST /prt-enquiry/dravik/enquiryDetail/getEmployeeInfo': () => [
    { accountId: Number(user.accountId), accountName: user.name },
    { accountId: 2002, accountName: colleague.technicianName },
    { accountId: 2003, accountName: '周经理' },
    { accountId: 2004 },
  ],
}
