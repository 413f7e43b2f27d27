/*
 * Checks the rules of purchase returns without a page: which actions each state offers, how a
 * draft grows out of a purchase order, and how a stored return is read and sent again.
 * `answerWith` sets the one answer that all requests get, and `lastSent` parses the body of the
 * latest request.
 */
import { expect, test } from '@rstest/core'
import { server } from '@shared/testServer'
import type { PurchaseOrder } from '../purchases/api'
import { getReturnDetail, outbound, returnAdd } from './api'
import { beginReturn } from './beginReturn'
import { returnActions, returnFigures } from './states'

const waiting = { inventoryStatus: 'NOT_OUTBOUND', amountStatus: 'NOT_REFUND' }
const gone = { inventoryStatus: 'OUTBOUND_FINISH' }
const refunded = { amountStatus: 'REFUND_FINISH' }

// Each row changes only the states it names; the rest comes from `waiting`. Entries behind "…"
// belong to the menu, not to the buttons.
test.each([
  [{}, '收款 出库 …编辑 …作废'],
  [{ type: 1 }, '收款 出库'],
  [gone, '收款'],
  [refunded, '出库'],
  [{ ...gone, ...refunded }, ''],
  [{ orderStatus: 'OBSOLETE' }, ''],
])('a return with %j offers "%s"', (states, offered) => {
  const order = { type: 0, orderStatus: 'INIT', ...waiting, ...states }
  const { buttons, more = [] } = returnActions(order)
  const texts = [...buttons.map(({ text }) => text), ...more.map(({ text }) => `…${text}`)]
  expect(texts.join(' ')).toBe(offered)
})

const oil = { cgdGoodsId: 1, goodsId: 41, goodsName: '机油', goodsPrice: 1250, quantityExpect: 5 }

const answerWith = (data: object) => {
  server.answer = () => ({ body: { code: 10000, data } })
}
const lastSent = () => JSON.parse(server.sent.at(-1)!.data)

// Type 1 goes back whole: its 3 pieces are the line's limit, and 3750 fen show as ￥37.50. Type 0
// starts with no pieces, so its goods come to nothing although 3750 is refundable.
test.each([
  [0, 0, '￥0.00'],
  [1, 3, '￥37.50'],
])('a new return of type %i begins with %i pieces', async (type, count, amount) => {
  const order: Partial<PurchaseOrder> = {
    id: 7,
    orderCode: 'CG7',
    type,
    refundableAmount: 3750,
    goodsList: [{ ...oil, quantityRelease: 4, quantityLimit: 3 }],
  }
  answerWith(order)
  const draft = (await beginReturn({ orderId: 7 }))!
  expect(returnFigures(draft).at(-1)!.value).toBe(amount)
  await returnAdd(draft)
  expect(lastSent()).toMatchObject({
    sourceId: 7,
    sourceCode: 'CG7',
    amountRelease: 3750,
    operatorId: '',
    purchaseProductReqs: [{ quantityExpect: count, quantityLimit: 3, cgdQuantityRelease: 4 }],
  })
})

// The limit of 4 is worked out from 5 received less 1 returned before. The line with quantity 0 is
// dropped on reading, and the empty `amountStatus` isn't 'NOT_REFUND', so it is sent as
// 'REFUND_FINISH'.
test('a stored return has the lines that go back; it is sent with the states as codes', async () => {
  answerWith({
    id: 9,
    orderCode: 'TH9',
    inventoryStatus: 'NOT_OUTBOUND',
    amountStatus: '',
    purchaseReturnGoodsDetailRespList: [
      { ...oil, id: 91, quantityExpect: 2, cgdQuantityRelease: 5, quantityReturned: 1 },
      { ...oil, id: 92, quantityExpect: 0 },
    ],
  })
  const stored = (await getReturnDetail(9))!
  await outbound(stored, { operatorId: 3 })
  expect(lastSent()).toMatchObject({
    cgOrderCode: 'TH9',
    operatorId: 3,
    inventoryStatus: 'NOT_OUTBOUND',
    amountStatus: 'REFUND_FINISH',
    purchaseReturnGoodsDetailRespList: [{ thdGoodsId: 91, quantityExpect: 2, quantityLimit: 4 }],
  })
})
