import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { transport } from '@shared/transport'
import type { ReceivingDetail } from '../receivables/api'
import CollectionFrame from './CollectionFrame.vue'
import { settlementOf, splitDue } from './settleOrder'
import { useTradeState } from './useTradeState'

test.each([
  [{ actualAmount: 900, payedAmount: 200, valueCardAmout: 300 }, [700, 300, 400]],
  [{ actualAmount: 900, payedAmount: 200, valueCardAmout: 5000 }, [700, 700, 0]],
  [{ actualAmount: 900, payedAmount: 1000, valueCardAmout: 300 }, [0, 0, 0]],
])('of %j stored value pays its part', (bill, [due, fromCard, left]) => {
  expect(splitDue(bill, true)).toEqual({ due, fromCard, left })
  expect(splitDue(bill, false)).toEqual({ due, fromCard: 0, left: due })
})

const line = { cashierId: '7', cashierName: '王师傅', invoice: true, invoiceNo: 'A1' }
const payer = { traderId: 501, traderName: '张先生' }

test.each([
  ['nothing is due', {}, { onlySettle: true }],
  [
    'stored value covers all',
    { paid: { VALUE_CARD: 700 } },
    {
      onlySettle: false,
      ...payer,
      receiveVoList: [{ paymentModeCode: 'VALUE_CARD', amount: 700, ...line }],
    },
  ],
  [
    'all of it will be scanned',
    { paid: { VALUE_CARD: 0 }, toScan: 400 },
    { onlySettle: true, amount: 400 },
  ],
  [
    'the rest will be scanned',
    { paid: { VALUE_CARD: 300 }, toScan: 400 },
    {
      onlySettle: false,
      amount: 700,
      receiveVoList: [{ paymentModeCode: 'VALUE_CARD', amount: 300, ...line }],
    },
  ],
  [
    'the rest was paid in cash',
    { paid: { CASH: 400, VALUE_CARD: 300 } },
    {
      onlySettle: false,
      ...payer,
      receiveVoList: [
        { paymentModeCode: 'CASH', amount: 400, ...line },
        { paymentModeCode: 'VALUE_CARD', amount: 300, ...line },
      ],
    },
  ],
])('an order is settled when %s', (_, payments, body) => {
  const collector = { cashierId: '7', cashierName: '王师傅', invoiceNo: 'A1' }
  const order = { orderId: 12, bill: {} as ReceivingDetail, collector, payer }
  expect(settlementOf(order, payments)).toEqual({ id: 12, ...body })
})

/** The payment service's answers, one after the other; `undefined` is none. */
function answerWith(...states: (number | undefined)[]) {
  const asked: string[] = []
  rs.spyOn(transport, 'send').mockImplementation(({ params }) => {
    asked.push((params as { id: string }).id)
    const status = states.length > 1 ? states.shift() : states[0]
    if (status === undefined) return Promise.reject(new Error('no network'))
    const body = { code: 10000, data: { status } }
    return Promise.resolve({
      status: 200,
      text: '',
      body,
      headers: '',
      address: '',
      requestId: null,
    })
  })
  return asked
}

beforeEach(() => void rs.useFakeTimers())
afterEach(() => {
  rs.useRealTimers()
  rs.restoreAllMocks()
})

test('a payment is waited for, whatever becomes of a single query', async () => {
  const asked = answerWith(0, undefined, 3, 1)
  const ended = rs.fn()
  const { isAsking, follow } = effectScope().run(() => useTradeState(ended))!
  void follow('T1', 3500)
  await rs.advanceTimersByTimeAsync(3499)
  expect(asked).toEqual([])
  await rs.advanceTimersByTimeAsync(1 + 2 * 1500)
  expect([asked.length, isAsking.value]).toEqual([3, true])
  await rs.advanceTimersByTimeAsync(1500)
  expect([ended.mock.calls, isAsking.value]).toEqual([[[1, 'T1']], false])
})

test('the wait has an end, and ends with its page or by another collection', async () => {
  const asked = answerWith(0)
  const ended = rs.fn()
  const scope = effectScope()
  const { follow } = scope.run(() => useTradeState(ended))!
  void follow('T1', 3500)
  void follow('T2', 3500)
  await rs.advanceTimersByTimeAsync(200_000)
  expect([asked.length, new Set(asked)]).toEqual([101, new Set(['T2'])])
  expect(ended.mock.calls).toEqual([[0, 'T2']])
  void follow('T3', 3500)
  scope.stop()
  await rs.advanceTimersByTimeAsync(10_000)
  expect(asked).not.toContain('T3')
})

test('only the page in the frame ends a collection; scans go to it alone', () => {
  const view = mount(CollectionFrame, { props: { url: 'https://pay.test/scan?trade=1' } })
  const { contentWindow } = document.querySelector('iframe')!
  const post = (source: Window | null) =>
    window.dispatchEvent(new MessageEvent('message', { data: { event: 'cashResult' }, source }))
  const postMessage = rs.spyOn(contentWindow!, 'postMessage')
  const { scanCode } = window as unknown as { scanCode: (result: object) => void }

  scanCode({ data: '6901' })
  expect(postMessage).toHaveBeenCalledWith(
    { event: 'scanCode', message: '6901' },
    'https://pay.test',
  )
  post(null)
  post(window)
  expect(view.emitted('close')).toBeUndefined()
  post(contentWindow)
  scanCode({ error: { message: 'cancelled' } })
  expect(view.emitted('close')).toHaveLength(2)
  view.unmount()
  scanCode({ data: 'nobody is there' })
})
