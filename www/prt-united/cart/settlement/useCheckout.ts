import { watch } from 'vue'
import { baseDialog } from '@mall/dialogs/baseDialog'
import { markup } from '@mall/dialogs/markup'
import { toast } from '@mall/dialogs/toast'
import { useLeave } from '@mall/router/pageHooks'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'

/**
 * What is to be ordered, as the backend sees it. Without it there is nothing to settle: the user
 * reads why, and is back where they chose. `load` keeps quiet about its failures.
 */
export function useCheckout<Key extends object, Info extends { partiallyInvalidHint?: string }>(
  key: Key | undefined,
  load: (key: Key) => Promise<Info | null | undefined>,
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
      if (!(failure instanceof Error)) await tellAndLeave(failure as { message?: string })
      throw failure
    }
  })

  watch(order, (info) => {
    if (info?.partiallyInvalidHint && isShown.value) toast(info.partiallyInvalidHint)
  })
  return [order, loading] as const
}
