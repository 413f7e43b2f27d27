import { onScopeDispose, ref } from 'vue'
import { newest } from '@shared/newest'
import type { Id } from '@saas/frame/types'
import { delay } from '@saas/frame/utils/commonUtils'
import { getTradeOrderState } from './api'

export const TRADE_PAID = 1
export const TRADE_FAILED = 2
export const TRADE_CANCELLED = 4
const OPEN = 0
/** The payment service hasn't decided either. */
const PENDING = 3

const mostQueries = 101

/**
 * Asks how a collection online goes on until that is settled, then calls `onEnd`: with a state that
 * is still open when it took too long. Another collection, or leaving the page, ends it.
 */
export function useTradeState(onEnd: (state: number, transactionNo: Id) => unknown) {
  const begin = newest()
  const isAsking = ref(false)
  onScopeDispose(begin)

  /** The customer may have paid although the query failed. */
  async function ask(transactionNo: Id) {
    try {
      return (await getTradeOrderState(transactionNo)).status
    } catch {
      return OPEN
    }
  }

  async function follow(transactionNo: Id, firstWait: number) {
    const isNewest = begin()
    isAsking.value = true
    let state = OPEN
    for (let query = 0; query < mostQueries && [OPEN, PENDING].includes(state); query++) {
      await delay(query ? 1500 : firstWait)
      if (!isNewest()) return
      state = await ask(transactionNo)
      if (!isNewest()) return
    }
    isAsking.value = false
    await onEnd(state, transactionNo)
  }

  return { isAsking, follow }
}
