import { ref, shallowRef } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { recordName } from '@shared/recordName'
import { isUnanswered, useSubmit } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { cartWasOrdered } from '../shopping-cart/cart'

interface Steps {
  /** Orders the goods; gives the orders' numbers. */
  place: () => Promise<string[] | null | undefined>
  /** What follows; it knows whether the user is still there. */
  pay: (orderNos: string[]) => Promise<unknown>
}

/**
 * One order, however often the user taps: once it is placed, further taps only pay it. When nobody
 * answered, the order may exist, and the user has to decide whether to place it once more: here, and
 * in every later settlement.
 */
export function useOrdering({ place, pay }: Steps) {
  const isShown = useIsShown()
  const orderNos = ref<string[]>()
  /** While the user is asked whether to order once more. */
  const decide = shallowRef<(again: boolean) => void>()

  const order = useSubmit(
    recordName('order'),
    async () => {
      if (!orderNos.value) {
        const placed = await place().catch((failure: unknown) => {
          if (isUnanswered(failure)) cartWasOrdered()
          throw failure
        })
        if (!placed) return void toast('订单提交失败')
        orderNos.value = placed
        cartWasOrdered()
        if (!isShown.value) return void pay(placed)
      }
      return () => pay(orderNos.value!)
    },
    {
      adds: 'order',
      askAgain: async () =>
        !!orderNos.value || new Promise<boolean>((resolve) => (decide.value = resolve)),
    },
  )

  return {
    orderNos,
    order,
    isAsking: () => !!decide.value,
    answer(again: boolean) {
      decide.value?.(again)
      decide.value = undefined
    },
  }
}
