import { type MaybeRefOrGetter, toValue } from 'vue'
import { until } from '@vueuse/core'
import { showFailToast, showSuccessToast } from 'vant'
import { confirmed } from '@shared/confirmed'
import type { RecordName } from '@shared/recordName'
import { beforehand, isUnanswered, useChange } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import type { Reloadable } from '@shared/useRecord'
import type { PayResult } from './nativeBridge'

/** What a backend knows of a payment; `open` while it may still go either way. */
export type PaymentState = 'paid' | 'failed' | 'open'

const MOST_QUERIES = 11
const PAUSE = 2000

/**
 * What was paid for without anybody learning how that ended. Loading it again settles nothing: it may
 * read unpaid while the money is on its way.
 */
const undecided = new Set<RecordName>()

const askBeforePayingAgain = () =>
  confirmed({
    title: '仍要再次付款吗？',
    message: '上次付款还没有结果，款项可能已经支付。请先查看，以免重复付款。',
    confirmButtonText: '再次付款',
  })

/**
 * Pays in the host's cashier, then asks the backend until it knows how that went. Gives what a button
 * calls, busy from the tap to the end; `order` is whatever the button hands over. After a payment
 * whose end nobody knows, the next one asks first.
 *
 *     const pay = payInHost({
 *       record: () => recordName('statement', id),
 *       loading,
 *       start: async () => {
 *         const url = await getCashier(id)
 *         return () => nativePay({ url })
 *       },
 *       query: ({ payInstructionId }) => getPaymentState(payInstructionId),
 *       onPaid: loading.reload,
 *     })
 */
export function payInHost<Order = void>({
  record,
  loading,
  start,
  query,
  onPaid,
}: {
  /** As for `useChange`: what is paid, and how it is loaded again when nobody knows. */
  record: MaybeRefOrGetter<RecordName>
  loading: Reloadable
  /** Gives what opens the cashier, or nothing when the user has been told why it stays closed. */
  start: (order: Order) => Promise<(() => Promise<PayResult>) | undefined>
  query: (result: PayResult, order: Order) => Promise<PaymentState>
  onPaid: (order: Order) => unknown
}) {
  const isShown = useIsShown()

  /** A query that fails tells nothing: the money may be on its way all the same. */
  async function ask(result: PayResult, order: Order): Promise<PaymentState> {
    try {
      return await query(result, order)
    } catch (failure) {
      if (failure instanceof Error) throw failure
      return 'open'
    }
  }

  async function outcome(result: PayResult, order: Order) {
    let state = await ask(result, order)
    for (let queries = 1; state === 'open' && queries < MOST_QUERIES; queries++) {
      await until(isShown).toBe(false, { timeout: PAUSE })
      if (!isShown.value) break
      state = await ask(result, order)
    }
    return state
  }

  async function pay(order: Order) {
    const name = toValue(record)
    if (undecided.has(name) && !(await askBeforePayingAgain())) return undefined
    const openCashier = await beforehand(start(order))
    // Who has left meanwhile isn't asked for money.
    if (!isShown.value || !openCashier) return undefined
    // Some hosts never answer, and then the user goes back by themselves. A touch alone, as for other
    // dialogs, doesn't give up the answer: the money may be on its way.
    const hasLeft = until(isShown).toBe(false)
    const result = await Promise.race([
      // Only a failure that the host names means that nothing was paid.
      openCashier().catch((failure) =>
        isUnanswered(failure) ? undefined : Promise.reject(failure),
      ),
      hasLeft.then(() => undefined),
    ])
    if (!result) {
      undecided.add(name)
      return undefined
    }
    if (String(result.resultType) === '1') return () => showFailToast('用户取消')
    const state = await outcome(result, order)
    if (state === 'open') undecided.add(name)
    if (state === 'paid') undecided.delete(name)
    return () => {
      if (state === 'paid') {
        showSuccessToast('支付成功')
        return onPaid(order)
      }
      showFailToast(state === 'failed' ? '支付失败' : '网关超时！')
      return state === 'open' ? loading.reload() : undefined
    }
  }

  return useChange(record, pay, loading)
}
