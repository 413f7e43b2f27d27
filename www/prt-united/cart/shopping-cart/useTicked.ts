import { computed, reactive, type Ref, ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { newest } from '@shared/newest'
import { type Arrival, calcPrice, type CartLine } from './api'
import { type CartCard, choosableIn, linesOf, whyNotTogether } from './lines'

/** What the chosen lines cost together, in yuan. */
interface ChoicePrice {
  total: number
  /** After its discount. */
  delivery: number
  deliveryDiscount: number
}

/** The lines that the user has chosen: to order them, or, while editing, to delete them. */
export function useTicked(cards: Ref<CartCard[]>) {
  /** In the order in which they were chosen. */
  const ids = ref<CartLine['id'][]>([])
  const isEditing = ref(false)
  const price = ref<ChoicePrice>()
  /** By the line's `cartId`. */
  const arrivals = ref(new Map<CartLine['cartId'], Arrival>())

  const begin = newest()

  /** Asks what the chosen lines cost, and when they arrive. */
  async function reckon() {
    const isNewest = begin()
    price.value = undefined
    if (!ids.value.length || isEditing.value) return
    const answer = await calcPrice(ids.value).catch(() => undefined)
    if (!isNewest()) return
    const costs = answer?.productPriceInfo
    if (!costs) {
      ids.value = []
      return
    }
    const deliveryDiscount = costs.finalDiscountDeliveryPrice ?? 0
    price.value = {
      total: costs.finalProductTotalPrice ?? 0,
      delivery: (costs.orgDeliveryTotalPrice ?? 0) - deliveryDiscount,
      deliveryDiscount,
    }
    for (const arrival of answer.cartDeliveryAgingInfo ?? []) {
      arrivals.value.set(arrival.cartId, arrival)
    }
  }

  function choose(wanted: CartLine['id'][]) {
    ids.value = wanted
    void reckon()
  }

  const placed = (wanted: CartLine['id'][]) => {
    const lines = linesOf(cards.value)
    return wanted.flatMap((id) => lines.find(({ line }) => line.id === id) ?? [])
  }

  const has = (lines: CartLine[]) =>
    lines.length > 0 && lines.every(({ id }) => ids.value.includes(id))

  /** All that can be chosen. */
  const all = computed(() => cards.value.flatMap(({ groups }) => groups.flatMap(choosableIn)))

  return reactive({
    ids,
    isEditing,
    price,
    reckon,
    has,
    lines: computed(() => placed(ids.value)),
    all,

    /** When a chosen line arrives; empty until that is known. */
    arrivalOf: (line: CartLine) =>
      has([line]) ? (arrivals.value.get(line.cartId) ?? {}) : undefined,

    edit(on: boolean) {
      isEditing.value = on
      choose([])
    },

    /** Ticks the lines, or unticks them when all are ticked. */
    toggle(lines: CartLine[]) {
      const own = lines.map(({ id }) => id)
      const others = ids.value.filter((id) => !own.includes(id))
      const wanted = has(lines) ? others : [...others, ...own]
      const hindrance = isEditing.value ? undefined : whyNotTogether(placed(wanted))
      if (hindrance) toast(hindrance)
      else choose(wanted)
    },

    /** After a load: lines that can't be chosen any more are no longer ticked. */
    keep: () => choose(ids.value.filter((id) => all.value.some((line) => line.id === id))),

    /** Of lines that are gone. */
    forget(gone: CartLine['id'][]) {
      ids.value = ids.value.filter((id) => !gone.includes(id))
    },
  })
}

export type Ticked = ReturnType<typeof useTicked>
