import { watch } from 'vue'
import { baseDialog } from '@mall/dialogs/baseDialog'
import { markup } from '@mall/dialogs/markup'
import { toast } from '@mall/dialogs/toast'
import { useLeave } from '@mall/router/pageHooks'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'

/** Goods that are sent together, with what the user has said about them. */
interface Group {
  groupName?: string
  notes?: string
  deliveryTypeChoosed?: unknown
  pickUpTime?: unknown
}

interface Info {
  partiallyInvalidHint?: string
  productGroups: Group[]
}

/** What the user has said about a group outlasts a load. */
function keepTyped(groups: Group[], before: Group[]) {
  groups.forEach((group, place) => {
    // Some have the same name, or none.
    const same = [before[place], ...before].find((one) => one?.groupName === group.groupName)
    const { notes, deliveryTypeChoosed, pickUpTime } = same ?? {}
    Object.assign(group, { notes, deliveryTypeChoosed, pickUpTime })
  })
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
      const { code, message } = failure as { code?: number; message?: string }
      // While the backend can't be heard, the order stays on the screen.
      if (order.value && code === undefined) toast(message || '网络异常，请稍后再试')
      else await tellAndLeave({ message })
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
