/*
 * Runs `saveOrder` and `learnStored` against stored orders given by hand, with the real merge and
 * the real sale actions; just vant's toasts are mocked. The tests look at the form, which both
 * functions change in place, and at whether `send` was reached. An id of undefined marks a line
 * that the form doesn't know to be stored.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { showFailToast, showToast } from 'vant'
import type { SaleGoodsLine } from './lines/line'
import type { SaleOrder } from './sale/api'
import type { OpenSaleOrder } from './sale/begin'
import { saleOrderActions } from './sale/states'
import { learnStored, saveOrder } from './saveOrder'

rs.mock('vant', () => ({ showFailToast: rs.fn(), showToast: rs.fn() }))
// `send` keeps its implementation and loses its calls, so a test may check that it wasn't called.
beforeEach(() => void rs.clearAllMocks())

const water = (id?: number): SaleGoodsLine => ({
  id,
  name: '玻璃水',
  goodsId: 4106,
  price: 1500,
  quantity: 1,
})
const order = (more: Partial<SaleOrder>, ...goodsInfoList: SaleGoodsLine[]) =>
  ({ id: 7, status: 'INIT', goodsInfoList, ...more }) as SaleOrder

const openWith = (...added: SaleGoodsLine[]): OpenSaleOrder => ({
  draft: { goodsInfoList: [water(1), ...added] },
  saved: order({}, water(1)),
})
const idsIn = ({ draft }: OpenSaleOrder) => draft.goodsInfoList!.map(({ id }) => id)

const from = (stored: SaleOrder | null, inAnyState = false) => ({
  load: async () => stored,
  actions: saleOrderActions,
  inAnyState,
})
const send = rs.fn(async () => 7)

test("a colleague's line is told of, and goes with the next tap", async () => {
  const opened = openWith(water())
  const now = from(order({}, water(1), water(2)))
  expect(await saveOrder(opened, now, send)).toBeUndefined()
  expect(showToast).toHaveBeenCalledWith({
    message: '订单有变动，请核对后再提交\n新增：玻璃水',
    duration: 5000,
  })
  expect(send).not.toHaveBeenCalled()
  expect(await saveOrder(opened, now, send)).toEqual({ id: 7 })
  expect(idsIn(opened)).toEqual([1, undefined, 2])
})

test.each([
  ['answered with a refusal', { status: 200, code: 20001 }, [1, undefined, 2]],
  ['not answered', { status: 504 }, [1, 2]],
])('a new line whose attempt was %s', async (_, failure, ids) => {
  const opened = openWith(water())
  const failing = saveOrder(opened, from(order({}, water(1))), () => Promise.reject(failure))
  await expect(failing).rejects.toBe(failure)
  await saveOrder(opened, from(order({}, water(1), water(2))), send)
  expect(idsIn(opened)).toEqual(ids)
})

test('what a card pays for is as it was saved when no more can be taken from it', async () => {
  const byCard = (id?: number) => ({ ...water(id), cardId: 5 })
  const stored = order({}, water(1), byCard(2), byCard(3))
  const opened: OpenSaleOrder = {
    draft: { goodsInfoList: [{ ...water(1), price: 1000 }, byCard(3), byCard()] },
    saved: stored,
  }
  const failure = { status: 200, code: 20001, message: '次卡无法使用，请核对' }
  const failing = saveOrder(opened, from(stored), () => Promise.reject(failure))
  await expect(failing).rejects.toBe(failure)
  expect(opened.draft.goodsInfoList).toMatchObject([{ id: 1, price: 1000 }, { id: 2 }, { id: 3 }])
})

test('what an unanswered attempt has stored is known at once, or as soon as it is there', async () => {
  const opened = openWith(water())
  const [before, after] = [from(order({}, water(1))), from(order({}, water(1), water(2)))]
  await saveOrder(opened, before, () => Promise.reject({ status: 600 })).catch(() => {})
  await learnStored(opened, () => Promise.reject({ status: 600 }))
  await learnStored(opened, before.load)
  expect(idsIn(opened)).toEqual([1, undefined])
  await learnStored(opened, after.load)
  expect(idsIn(opened)).toEqual([1, 2])
  expect(opened.saved!.goodsInfoList).toHaveLength(2)
})

const takenOut = { status: 'OUTBOUNDING', requisitionStatus: 'REQUISITION_OK' } as const

test.each([
  [order(takenOut), '该订单已领料/待出库，不能再编辑'],
  [order({ status: 'OBSOLETE' }), '该订单已作废，不能再编辑'],
  [null, '该订单状态已变更，不能再编辑'],
])('an order that has no "编辑" any more is not changed: %#', async (stored, notice) => {
  expect(await saveOrder(openWith(), from(stored), send)).toBeUndefined()
  expect(showFailToast).toHaveBeenCalledWith(notice)
  expect(send).not.toHaveBeenCalled()
})

test('an order is changed in any state when the backend has asked for it', async () => {
  // Taken goods leave no `edit` button; `inAnyState` passes over that check, and the same line on
  // both sides gives no news.
  expect(await saveOrder(openWith(), from(order(takenOut, water(1)), true), send)).toEqual({
    id: 7,
  })
})
