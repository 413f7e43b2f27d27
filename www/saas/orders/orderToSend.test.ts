/*
 * Runs orderToSend on an order held in a form, with a load function standing for what the backend
 * has stored by then. The assertions compare line ids and toasts. Two cases pass the same opened
 * object through twice, because orderToSend keeps isTried and the joined lines on it between
 * calls.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { showFailToast, showToast } from 'vant'
import type { OrderServiceLine } from './lines/line'
import { orderToSend } from './orderToSend'

rs.mock('vant', () => ({ showFailToast: rs.fn(), showToast: rs.fn() }))
beforeEach(() => void rs.clearAllMocks())

const wash = { name: '精洗', serviceCode: 'FW2', price: 6800, quantity: 150 }
const byCard = { ...wash, cardId: 5 }
/**
 * As the backend returns a service: the code comes in goodsCode, where a new line has it in
 * serviceCode, and the two must still match.
 */
const stored = (id: number, more: object = {}): OrderServiceLine => ({
  ...{ ...wash, serviceCode: undefined, goodsCode: 'FW2' },
  id,
  ...more,
})
const paidByCard = { cardConsumptionReq: { cardId: 5, usedQuantity: 1 as const } }

const openWith = (...added: OrderServiceLine[]) => ({
  draft: { serviceOrderItemResps: [stored(1), ...added] },
  saved: { status: 'INIT', serviceOrderItemResps: [stored(1), stored(2)] },
})
const load = (status: string, ...lines: OrderServiceLine[]) =>
  rs.fn(async () => ({ status, serviceOrderItemResps: lines }))

test('what an unanswered attempt has stored is sent with its ids, also the same service twice', async () => {
  const opened = openWith(wash, byCard, wash)
  const first = await orderToSend(opened, load('INIT', stored(1), stored(2)))
  expect(first!.draft.serviceOrderItemResps.map(({ id }) => id)).toEqual([
    1,
    undefined,
    undefined,
    undefined,
  ])

  // Unknown are 5, 3 and 4. The first wash passes over 5, which a card paid, and takes 3; byCard
  // takes 5, and the second wash gets 4, since a used id is spliced out.
  const now = load('EDITING', stored(5, paidByCard), stored(1), stored(3), stored(4))
  const second = await orderToSend(opened, now)
  expect(second!.draft.serviceOrderItemResps.map(({ id }) => id)).toEqual([1, 3, 5, 4])
  expect(showToast).not.toHaveBeenCalled()
})

test("a colleague's line joins the form, which is sent with the next tap", async () => {
  const opened = openWith(wash)
  const now = load('INIT', stored(1), stored(2), stored(3))
  expect(await orderToSend(opened, now)).toBeUndefined()
  expect(showToast).toHaveBeenCalledWith('订单里新增了精洗，请核对后再提交')
  // Taken off at once, it goes by its id.
  expect(opened.saved.serviceOrderItemResps.map(({ id }) => id)).toEqual([1, 2, 3])
  const sent = await orderToSend(opened, now)
  expect(sent!.draft.serviceOrderItemResps.map(({ id }) => id)).toEqual([1, undefined, 3])
})

test.each([
  ['RECEIPT', '该订单已结算'],
  ['OBSOLETE', '该订单已作废'],
  [undefined, '该订单状态已变更'],
])('an order that has become %s meanwhile is not changed', async (status, notice) => {
  const now = async () => (status ? { status } : null)
  expect(await orderToSend(openWith(wash), now)).toBeUndefined()
  expect(showFailToast).toHaveBeenCalledWith(notice)
})
