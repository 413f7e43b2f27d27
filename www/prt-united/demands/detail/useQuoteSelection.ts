import { computed, type Ref } from 'vue'
import Big from 'big.js'
import { toast } from '@mall/dialogs/toast'
import { sumOf } from '@shared/sumOf'
import type { DemandItem, QuoteItem } from './api'

/** The most quotes that a car owner is offered at a time. */
const limit = 50

const piecesOf = ({ amount }: QuoteItem) => amount || 1

/**
 * The quotes that the user chooses for the car owner. A quote knows itself whether it is chosen:
 * quotes that are loaded anew aren't.
 */
export function useQuoteSelection(parts: Ref<DemandItem[]>) {
  const quotes = computed(() => parts.value.flatMap(({ items }) => items ?? []))
  const chosen = computed(() => quotes.value.filter(({ checked }) => checked))

  function choose(quote: QuoteItem, checked: boolean) {
    if (checked && !quote.checked && chosen.value.length >= limit) {
      toast(`每次最多可添加${limit}个商品哦！`)
    } else quote.checked = checked
  }

  return {
    chosen,
    choose,
    isAllChosen: computed(() => chosen.value.length === quotes.value.length),
    pieces: computed(() => sumOf(chosen.value, piecesOf)),
    total: computed(() =>
      sumOf(chosen.value, (quote) => new Big(quote.sellPrice || 0).times(piecesOf(quote))),
    ),

    /** Whoever says how many wants the quote. */
    setAmount(quote: QuoteItem, amount: number) {
      quote.amount = amount
      choose(quote, true)
    },

    chooseAll(checked: boolean) {
      quotes.value.forEach((quote, index) => (quote.checked = checked && index < limit))
      if (checked && quotes.value.length > limit) {
        toast(`每次最多可添加${limit}个商品哦！已自动帮你选择前${limit}个商品`)
      }
    },
  }
}

export type QuoteSelection = ReturnType<typeof useQuoteSelection>
