/*
 * Lets quotes arrive with time, without a timer: whoever reads a demand calls `letQuotesComeIn`,
 * which works out from `askedAt` how many parts have an answer by now and updates the stored
 * demand.
 */
import { brakePads, filter, quote, tyre } from './parts'
import { type Demand, validTimeStamp } from './samples'

const offers = [brakePads(), tyre(), filter()]

export const isShut = ({ demandStatus }: Demand) => ['CLOSE', 'INVALIDATION'].includes(demandStatus)

/** Suppliers take a few seconds for each part. */
export function letQuotesComeIn(one: Demand) {
  if (!one.askedAt || isShut(one)) return
  // One more part every 4 seconds, in list order: after 9 seconds it is 2, so indexes 0 and 1 have
  // answers.
  const answered = Math.floor((Date.now() - one.askedAt) / 4000)
  one.items.forEach((item, index) => {
    const isUnasked = item.itemStatus === 'NotEnquiry'
    // Quotes that came earlier stay as they are, but a part with the mall's offers that wasn't
    // asked for yet goes on.
    if ((item.items.length && !isUnasked) || item.itemStatus === 'Ordered') return
    const offered = offers.find(({ normItemName }) => normItemName === item.normItemName)?.items
    const hasAnswer = index < answered
    const found = hasAnswer ? (offered?.length ? offered : [quote(item.normItemName, 36)]) : []
    const items = item.items.length ? item.items : found
    Object.assign(item, {
      items,
      itemStatus: 'Enquiried',
      frontEndStatus: hasAnswer ? 'Quoted' : 'WaitQuote',
      partStatus: hasAnswer ? 'Quoted' : 'Quoteing',
      rearEndStatus: 'WaitManualQuote',
    })
  })
  const quoted = one.items.filter(({ items }) => items.length).length
  const isDone = quoted === one.items.length
  if (quoted) one.demandStatus = isDone ? 'ALL_QUOTED' : 'SECTION_QUOTED'
  if (quoted) one.validTimeStamp = validTimeStamp
}
