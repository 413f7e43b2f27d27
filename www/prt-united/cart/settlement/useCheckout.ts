import { watch } from 'vue'
import { baseDialog } from '@mall/dialogs/baseDialog'
import { markup } from '@mall/dialogs/markup'
import { toast } from '@mall/dialogs/toast'
import { useLeave } from '@mall/router/pageHooks'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'
import type { CartLineId } from './settleInfo'

/** Goods that are sent together, with what the user has said about them. */
interface Group {
  productList: { cartId?: CartLineId }[]
  notes?: string
  deliveryTypeChoosed?: unknown
  pickUpTime?: unknown
}

interface Info {
  partiallyInvalidHint?: string
  productGroups: Group[]
}

/** What the user has said about goods outlasts a load. Their groups may share a name. */
function keepTyped(groups: Group[], before: Group[]) {
  for (const group of groups) {
    const ids = group.productList.map(({ cartId }) => cartId)
    const same = before.find((one) => one.productList.some(({ cartId }) => ids.includes(cartId)))
    const { notes, deliveryTypeChoosed, pickUpTime } = same ?? {}
    Object.assign(group, { notes, deliveryTypeChoosed, pickUpTime })
  }
}

/**
 * What is to be ordered, as the backend sees it. Without it there is nothing to settle: the user
 * reads why, and is back where they chose. `load` keeps quiet about its failures.
 */
export function useCheckout<Key extends object, Order extends Info>(
  key: Key | undefined,
  load: (key: Key) => Promise<Order | null | undefined>,
) {
  const isShown = useIsShown()
  const leave = useLeave()

  async function tellAndLeave({ message }: { message?: string } = {}) {
    const text = markup`${message || '接口异常'}`
    if (isShown.value) await baseDialog({ title: '提示', text }).catch(() => {})
    leave()
  }

  const [order, loading] = useRecord(key, async (wanted) => {
    try {
      const info = await load(wanted)
      if (!info) await tellAndLeave()
      return info
    } catch (failure) {
      if (failure instanceof Error) throw failure
      const { message } = failure as { message?: string }
      // What is on the screen stays there. A refused order has a dialog of its own already.
      if (!order.value) await tellAndLeave({ message })
      else if (isShown.value) toast(message || '网络异常，请稍后再试')
      throw failure
    }
  })

  watch(
    order,
    (info, before) => {
      if (info && before) keepTyped(info.productGroups, before.productGroups)
      if (info?.partiallyInvalidHint && isShown.value) toast(info.partiallyInvalidHint)
    },
    { flush: 'sync' },
  )
  return [order, loading] as const
}
