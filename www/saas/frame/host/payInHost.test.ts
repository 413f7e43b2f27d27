/*
 * Pays on small mounted pages under fake timers, with the host, the backend and the dialogs
 * replaced by mocks, and counts what was asked, told and reloaded. `payInHost` keeps its undecided
 * payments in a set of its module, which outlives a page and a test. So pages get a fresh order
 * number by default, and a test that pays twice for one record gives it a fixed name.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { showFailToast, showSuccessToast } from 'vant'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import type { PayResult } from './nativeBridge'
import { payInHost, type PaymentState } from './payInHost'

// The user agrees to pay again unless a test answers otherwise for one call.
rs.mock('@shared/confirmed', () => ({ confirmed: rs.fn(async () => true) }))
rs.mock('vant', () => ({ showFailToast: rs.fn(), showSuccessToast: rs.fn(), showToast: rs.fn() }))

beforeEach(() => void rs.useFakeTimers())
afterEach(() => {
  rs.useRealTimers()
  // Forgets the calls but keeps the implementations, so `confirmed` goes on answering true.
  rs.clearAllMocks()
})

let orders = 0

/** A page with a button that pays; `states` are the backend's answers, the last one for ever. */
function payingPage(
  result: PayResult | undefined,
  states: (PaymentState | 'no answer')[] = [],
  order: string | number = ++orders,
) {
  const openCashier = rs.fn(async () => result!)
  // Without a result `start` gives no cashier, as when the user has been told why it stays closed.
  const start = rs.fn(async () => result && openCashier)
  const query = rs.fn(async () => {
    // The last state is never taken off: `['open', 'failed']` answers open once, then failed for
    // ever.
    const state = states.length > 1 ? states.shift()! : states[0]!
    // What the request layer rejects with is no error of the program.
    // oxlint-disable-next-line prefer-promise-reject-errors
    return state === 'no answer' ? Promise.reject({ status: 600 }) : state
  })
  const onPaid = rs.fn()
  const reload = rs.fn(async () => {})
  // Set inside `setup`, which `mount` runs before it returns.
  let pay!: ReturnType<typeof payInHost<void>>
  const page = mount({
    setup() {
      const record = recordName('order', order)
      pay = payInHost({ record, loading: { reload }, start, query, onPaid })
      return () => null
    },
  })
  return { page, pay, start, openCashier, query, onPaid, reload }
}

const toasts = () =>
  [showSuccessToast, showFailToast].flatMap((toast) => rs.mocked(toast).mock.calls.flat())

// After the host's result and the backend's states come the expected queries, toasts, calls of
// `onPaid` and reloads. An open payment takes 11 queries: one at once, then one after each of ten
// pauses of 2 seconds.
test.for<
  [string, PayResult | undefined, (PaymentState | 'no answer')[], number, string[], number, number]
>([
  ['an old host', undefined, [], 0, [], 0, 0],
  ['cancelled, as number', { resultType: 1 }, [], 0, ['用户取消'], 0, 0],
  ['cancelled, as text', { resultType: '1' }, [], 0, ['用户取消'], 0, 0],
  ['paid at once', { resultType: 0 }, ['paid'], 1, ['支付成功'], 1, 0],
  ['paid in the end', {}, ['open', 'no answer', 'paid'], 3, ['支付成功'], 1, 0],
  ['refused', {}, ['open', 'failed'], 2, ['支付失败'], 0, 0],
  ['open for ever', {}, ['open'], 11, ['网关超时！'], 0, 1],
  ['never answered', {}, ['no answer'], 11, ['网关超时！'], 0, 1],
])('%s', async ([, result, states, queries, told, paid, reloads]) => {
  const { page, pay, start, query, onPaid, reload } = payingPage(result, states)
  // Two taps in a row: the second must do nothing, so `start` is expected once below.
  void pay()
  void pay()
  await rs.advanceTimersByTimeAsync(0)
  for (let asked = 1; asked < queries; asked++) {
    // A millisecond before the pause ends nothing new has been asked; the next millisecond brings
    // the query.
    await rs.advanceTimersByTimeAsync(1999)
    expect([query.mock.calls.length, pay.busy]).toEqual([asked, true])
    await rs.advanceTimersByTimeAsync(1)
  }
  expect(query).toHaveBeenCalledTimes(queries)
  expect([toasts(), pay.busy]).toEqual([told, false])
  expect([start, onPaid, reload].map(({ mock }) => mock.calls.length)).toEqual([1, paid, reloads])
  page.unmount()
})

test('the cashier opens for nobody who has left', async () => {
  const { page, pay, start, openCashier } = payingPage({}, ['paid'])
  const paying = pay()
  // Leaves while `start` is still pending. `pay` looks at `isShown` only after it, so the order
  // was started but the cashier stays closed.
  page.unmount()
  await paying
  expect([start, openCashier].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
})

test('a host that never answers is waited for on its page only; paying again asks first', async () => {
  const { page, pay, openCashier, query } = payingPage({}, [], 'silent')
  openCashier.mockReturnValue(new Promise(() => {}))
  void pay()
  // A minute without an answer changes nothing, for only leaving the page ends the wait. It then
  // gives no result, so the backend isn't queried and the record becomes undecided.
  await rs.advanceTimersByTimeAsync(60_000)
  expect(pay.busy).toBe(true)
  page.unmount()
  await rs.advanceTimersByTimeAsync(0)
  expect([pay.busy, query.mock.calls.length]).toEqual([false, 0])

  const again = payingPage({}, ['paid'], 'silent')
  // Declining ends the payment before `start`.
  rs.mocked(confirmed).mockResolvedValueOnce(false)
  await again.pay()
  expect(again.start).not.toHaveBeenCalled()
})

test.each([
  ['an answer that nobody can read', { status: 600 }, 1],
  ['a failure that the host names', { status: 200, code: 7 }, 0],
])('paying again after %s: %j, questions: %d', async (name, failure, questions) => {
  const { pay, openCashier } = payingPage({}, ['paid'], name)
  // An unanswered failure leaves the record undecided, so the second payment asks once; a named
  // one rejects and leaves no trace. The cashier opens twice either way, as the question is
  // answered with yes.
  openCashier.mockRejectedValueOnce(failure)
  await pay()
  await pay()
  expect([rs.mocked(confirmed).mock.calls.length, openCashier.mock.calls.length]).toEqual([
    questions,
    2,
  ])
})

test('a page that is left asks the backend no more, and says nothing; paying again asks first', async () => {
  const { page, pay, query } = payingPage({}, ['open'], 'left')
  void pay()
  // Queries went out at 0 and 2000 ms; leaving at 3000 cuts the second pause short, and the third
  // is never sent.
  await rs.advanceTimersByTimeAsync(3000)
  page.unmount()
  await rs.advanceTimersByTimeAsync(0)
  expect(pay.busy).toBe(false)
  await rs.advanceTimersByTimeAsync(60_000)
  expect([query.mock.calls.length, toasts()]).toEqual([2, []])

  const again = payingPage({}, ['paid'], 'left')
  rs.mocked(confirmed).mockResolvedValueOnce(false)
  await again.pay()
  expect(again.start).not.toHaveBeenCalled()
  // Once paid, whatever else is due of the record is another matter.
  for (const questions of [2, 2]) {
    // The first round asks, the second question in all after the declined one, and ends paid,
    // which takes the record out of the set. The second round therefore pays without asking.
    await again.pay()
    expect(confirmed).toHaveBeenCalledTimes(questions)
  }
  expect(again.onPaid).toHaveBeenCalledTimes(2)
})
