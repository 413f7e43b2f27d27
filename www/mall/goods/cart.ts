import { reactive } from 'vue'
import { promiseTimeout } from '@vueuse/core'
import { newest } from '@shared/newest'
import type { Goods } from './goods'

interface CartRoads {
  /** Asks how many goods the cart holds. */
  count: () => Promise<number>
  /** Shows the cart. */
  open: () => unknown
  /** Puts goods into the cart; false when nothing came of it. None where the host has no way. */
  add?: (goods: Pick<Goods, 'uid'>) => Promise<boolean>
  /** The host does that in a dialog of its own, and may never say that it was left. */
  addsInHost?: boolean
}

/**
 * The shop's cart as pages with goods need it. Each mall has one, so that all its buttons show the
 * same count:
 *
 *     export const cart = createCart({ count, open: () => locate({ path: '/ShopCart' }), add })
 */
export function createCart({ count, open, add, addsInHost }: CartRoads) {
  const begin = newest()
  const cart = reactive({
    count: 0,
    open,
    add,
    addsInHost,
    async refresh() {
      const isNewest = begin()
      const counted = await count().catch(() => undefined)
      if (counted !== undefined && isNewest()) cart.count = counted
    },
    /** Follows when goods have gone in. A double tap is meant as one, however fast the answer. */
    async added() {
      await Promise.all([cart.refresh(), promiseTimeout(500)])
    },
  })
  return cart
}

export type GoodsCart = ReturnType<typeof createCart>
