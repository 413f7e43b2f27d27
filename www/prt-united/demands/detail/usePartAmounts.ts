import { onScopeDispose, reactive, type Ref } from 'vue'
import { isUnanswered } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import { type DemandDetail, type DemandItem, updateDemandItemNum } from './api'

type PartId = DemandItem['enquiryItemId']

/**
 * The pieces that the user wants of each part. They are sent once the user has stopped changing
 * them; refused ones go back to what they were.
 */
export function usePartAmounts(
  enquiryNo: string,
  [demand, loading]: [Ref<DemandDetail | undefined>, Reloadable],
) {
  /** What the backend hasn't taken yet. */
  const wanted = reactive(new Map<PartId, number>())
  const waiting = new Map<PartId, ReturnType<typeof setTimeout>>()
  const running = new Set<Promise<void>>()

  async function take(id: PartId) {
    // The last count has to arrive last.
    await Promise.allSettled(running)
    const itemAmount = wanted.get(id)
    if (itemAmount === undefined) return
    try {
      await updateDemandItemNum({ enquiryNo, id, itemAmount })
      const part = demand.value?.items?.find(({ enquiryItemId }) => enquiryItemId === id)
      if (part) part.itemAmount = itemAmount
    } catch (failure) {
      // It may be taken all the same.
      if (isUnanswered(failure)) await loading.refresh?.()
      throw failure
    } finally {
      if (wanted.get(id) === itemAmount && !waiting.has(id)) wanted.delete(id)
    }
  }

  function send(id: PartId) {
    clearTimeout(waiting.get(id))
    waiting.delete(id)
    const request = take(id)
    running.add(request)
    const end = () => running.delete(request)
    request.then(end, end)
  }

  /** Sends at once what still waits. */
  const flush = () => [...waiting.keys()].forEach(send)
  onScopeDispose(flush)

  return {
    flush,
    /** Waits until all has been taken; rejects when a count is refused. */
    async settle() {
      flush()
      await Promise.all(running)
    },
    of: (part: DemandItem) => wanted.get(part.enquiryItemId) ?? part.itemAmount,
    change({ enquiryItemId: id }: DemandItem, amount: number) {
      wanted.set(id, amount)
      clearTimeout(waiting.get(id))
      waiting.set(
        id,
        setTimeout(() => send(id), 500),
      )
    },
  }
}
