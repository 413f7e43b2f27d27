import { ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { isUnanswered, useChange } from '@shared/useChange'
import { cartWasOrdered } from '../shopping-cart/cart'
import type { CartLineId } from './settleInfo'

interface Steps {
  /** Orders the goods; gives the orders' numbers. */
  place: () => Promise<string[] | null | undefined>
  /** What follows, while the user is still there. */
  pay: (orderNos: string[]) => Promise<unknown>
}

/**
 * One order, however often the user taps: once it is placed, further taps only pay it. When nobody
 * answered, the order may exist, and the user has to decide whether to place it once more.
 */
export function useOrdering(lines: CartLineId[], { place, pay }: Steps) {
  const orderNos = ref<string[]>()
  const isUncertain = ref(false)
  const isAsking = ref(false)

  const order = useChange(
    `order/${lines.join()}`,
    async () => {
      if (!orderNos.value) {
        const placed = await place().catch((failure: unknown) => {
          if (isUnanswered(failure)) cartWasOrdered()
          throw failure
        })
        if (!placed) return () => toast('订单提交失败')
        orderNos.value = placed
        cartWasOrdered()
      }
      return () => pay(orderNos.value!)
    },
    {
      async reload() {
        isUncertain.value = true
      },
    },
  )

  return {
    orderNos,
    isAsking,
    /** Places the order, or pays it. */
    order,
    /** Asks first when the order may exist already. */
    submit() {
      if (isUncertain.value && !orderNos.value) isAsking.value = true
      else void order()
    },
  }
}
