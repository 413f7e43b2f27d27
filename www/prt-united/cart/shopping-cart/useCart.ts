import { computed, watch } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { onReturn } from '@mall/router/pageHooks'
import { recordName } from '@shared/recordName'
import { useChange, useLateChanges } from '@shared/useChange'
import { useRecord } from '@shared/useRecord'
import { type CartLine, deleteLines, getCartSections, updateCount } from './api'
import { cart as cartButton, onOrdered } from './cart'
import { cardsOf, linesOf, without } from './lines'
import { useTicked } from './useTicked'

/** What is in the cart, what the user has chosen of it, and how it is changed. */
export function useCart() {
  /** Loads that are on their way. */
  let loads = 0
  const [cart, loading] = useRecord('cart', async () => {
    loads++
    const sections = await getCartSections().finally(() => loads--)
    return { cards: cardsOf(sections) }
  })
  const ticked = useTicked(computed(() => cart.value?.cards ?? []))
  watch(cart, (loaded) => loaded && ticked.keep())
  onOrdered(() => {
    // Also lines that are still there may be on their way.
    ticked.edit(false)
    return loading.reload()
  })
  onReturn(loading.refresh)
  useLateChanges(loading.refresh)

  /** After a change: an answer that is on its way may have been given before it. */
  function update() {
    void cartButton.refresh()
    if (loads) void loading.refresh()
  }

  const changeCount = useChange(
    recordName('cart'),
    async (line: CartLine, count: number) => {
      if (!(await updateCount(line.id, count))) return undefined
      return () => {
        // The cart may have been loaded again meanwhile.
        const shown = linesOf(cart.value?.cards ?? []).find((one) => one.line.id === line.id)
        if (shown) shown.line.productCount = count
        update()
        if (ticked.has([line])) void ticked.reckon()
      }
    },
    loading,
  )

  const remove = useChange(
    recordName('cart'),
    async (ids: CartLine['id'][], message: string) => {
      await deleteLines(ids)
      return () => {
        cart.value!.cards = without(cart.value!.cards, ids)
        ticked.forget(ids)
        update()
        toast(message)
      }
    },
    loading,
  )

  return {
    cart,
    loading,
    ticked,
    changeCount,
    removeLine: ({ id }: CartLine) => remove([id], '删除成功'),

    removeChosen() {
      if (ticked.ids.length) void remove(ticked.ids, '删除成功')
      else toast('未选择需删除的商品')
    },

    /** Clears out all that can't be ordered any more. */
    removeInvalid() {
      const valid = ticked.all.map(({ id }) => id)
      const ids = linesOf(cart.value!.cards).map(({ line }) => line.id)
      const invalid = ids.filter((id) => !valid.includes(id))
      if (invalid.length) void remove(invalid, '移除成功')
      else toast('没有需移除的商品')
    },
  }
}
