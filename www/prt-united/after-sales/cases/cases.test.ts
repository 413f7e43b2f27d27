/*
 * Pins down which actions a case offers in each state and how a filter draft becomes a query. The
 * case rows are partial records, cast to a full case because `caseActions` reads just a few
 * fields. The filter tests cover the cutting and swapping of price bounds and the widening of days
 * to whole days.
 */
import { expect, test } from '@rstest/core'
import type { AfterSalesCase } from './api'
import { caseActions } from './detail/caseActions'
import { emptyFilter, filterOf, inOrder } from './list/filter'

const waiting = { afterSalesStatus: 'WaitAudit' }
const toSend = { afterSalesStatus: 'WaitDelivery', receiveStatus: 'WaitDelivery' }
const choosesWay = { ...toSend, type: 'ReturnRefund', extendJson: { selfAndPurchase: true } }

// Each row holds the fields, the actions beside the state and those in the foot, in their exact
// order. A case where the shop chooses the way offers `sendBack` only once `logistics` exists
// without `cquote`; with no `logistics` at all it offers nothing beside.
test.each([
  [{ ...waiting, type: 'Freight' }, ['addPictures'], ['returnGoods', 'withdraw']],
  [{ ...waiting, type: 'ReturnRefund' }, ['addPictures'], ['returnFreight', 'withdraw']],
  [{ ...waiting, type: 'ExchangeV2' }, ['addPictures'], ['askService']],
  [{ ...waiting, type: 'ReissueGoods' }, [], ['askService']],
  [{ ...toSend, type: 'Exchange' }, ['fillLogistics'], ['withdraw']],
  [{ ...toSend, type: 'Exchange', receiveStatus: 'Received' }, [], ['withdraw']],
  [{ ...choosesWay, logistics: {} }, ['sendBack'], ['withdraw']],
  [{ ...choosesWay, logistics: { cquote: true } }, [], ['withdraw']],
  [choosesWay, [], ['withdraw']],
  [{ afterSalesStatus: 'Refunding', type: 'ReturnRefund' }, [], []],
])('%j offers %j, and %j in the foot', (fields, beside, foot) => {
  const shown = fields as unknown as AfterSalesCase
  expect(caseActions(shown, true)).toEqual({ beside, foot })
  // Outside the shop app just `askService` drops out; the other actions stay as they were.
  const outside = foot.filter((action) => action !== 'askService')
  expect(caseActions(shown, false)).toEqual({ beside, foot: outside })
})

// Digits past the second are cut, not rounded, and a million is capped at 999999.99. An upper
// bound of 0 sets no limit, so 0.29 and 0 stay in place while 3 and 2 swap.
test.each([
  ['12.345', '', '12.34', ''],
  ['0.29', '0', '0.29', '0'],
  ['1000000', '', '999999.99', ''],
  ['3', '2', '2', '3'],
])('the bounds %s and %s become %s and %s', (low, high, least, most) => {
  expect(inOrder({ least: low, most: high })).toEqual({ least, most })
})

test('a filter holds whole days, and nothing where nothing is chosen', () => {
  // A local date, so the expected UTC texts come out right in whatever time zone the test runs.
  const day = new Date(2027, 0, 5)
  const filter = filterOf({ ...emptyFilter(), applied: [day, day], least: '0', most: '20.5' })
  expect(filter).toEqual({
    afterSalesTypeName: [],
    afterSalesType: null,
    applyTime: `${day.toLocaleDateString()} - ${day.toLocaleDateString()}`,
    applyTimeBegin: day.toISOString(),
    applyTimeEnd: new Date(+new Date(2027, 0, 6) - 1).toISOString(),
    completedTime: null,
    completedTimeBegin: null,
    completedTimeEnd: null,
    totalPriceBegin: null,
    totalPriceEnd: 20.5,
  })
})
