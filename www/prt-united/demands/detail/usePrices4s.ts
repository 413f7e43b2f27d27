/*
 * Gathers the quote ids of all parts in a demand, requests their prices together and returns a
 * function that looks up one quote's price record. It gives undefined until an answer holds that
 * quote.
 */
import { computed, type Ref } from 'vue'
import { useRecord } from '@shared/useRecord'
import { type DemandDetail, getPrice4sByEnquiry, type QuoteItem } from './api'

/** Finds what the garage of the car's maker asks for the part of a quote. */
export function usePrices4s(enquiryNo: string, demand: Ref<DemandDetail | undefined>) {
  const ids = computed(() =>
    (demand.value?.items ?? []).flatMap(({ items }) =>
      (items ?? []).map(({ quoteItemInfoId }) => quoteItemInfoId),
    ),
  )
  const [answer] = useRecord(
    () => (ids.value.length ? ids.value : null),
    (quoteItemIdList) => getPrice4sByEnquiry(enquiryNo, quoteItemIdList),
  )
  // Both sides turn ids into strings, since a Map wouldn't match 7 with "7".
  const byQuote = computed(
    () =>
      new Map(
        (answer.value?.price4sInfoList ?? []).map((info) => [String(info.quoteItemId), info]),
      ),
  )
  return ({ quoteItemInfoId }: QuoteItem) => byQuote.value.get(String(quoteItemInfoId))
}
