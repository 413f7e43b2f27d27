/*
 * Checks which actions a payable offers and whether a receivable can be collected, by type,
 * payment state and business category.
 */
import { expect, test } from '@rstest/core'
import { payableActions } from '../payables/states'
import { canCollect } from '../receivables/states'

// The third row differs from the second only in its category, the fourth from the first only in
// its type; either leaves nothing to offer.
test.each([
  [0, 'UNPAID', 'PURCHASE_ORDER', ['付款']],
  [0, 'PAID', 'PURCHASE_ORDER', ['取消付款']],
  [0, 'PAID', 'VALUE_CARD_CHANGE', []],
  [1, 'UNPAID', 'PURCHASE_ORDER', []],
])('a payable of type %i, %s, for %s offers %j', (type, settlementStatus, category, offered) => {
  const actions = payableActions({ type, settlementStatus, businessCategoryCode: category })
  expect(actions.map(({ text }) => text)).toEqual(offered)
})

// Each later row changes one value of the first, and that alone is enough to rule out collecting.
test.each([
  [0, '未收款', 'SERVICE_ORDER', true],
  [0, '已结清', 'SERVICE_ORDER', false],
  [0, '未收款', 'SECKILL_ACTIVITY_ORDER', false],
  [1, '未收款', 'SERVICE_ORDER', false],
])('a receivable of type %i, %s, for %s: %s', (type, paymentStatusName, category, expected) => {
  expect(canCollect({ type, paymentStatusName, businessCategoryCode: category })).toBe(expected)
})
