/*
 * Spells out which actions a wash order offers in each state, as one string of button texts.
 */
import { expect, test } from '@rstest/core'
import type { WashOrder } from './api'
import { washOrderActions } from './states'

test.each<[Partial<WashOrder>, string]>([
  [{ status: 'INIT' }, '作废 编辑 | 派工/改派 完工'],
  [{ status: 'EDITING' }, '编辑 | 派工/改派 完工'],
  [{ status: 'FINISH' }, '| 取消完工 收款'],
  [{ status: 'RECEIPT', paymentStatus: 'PAYMENT_SOME' }, '| 收款'],
  [{ status: 'RECEIPT', paymentStatus: 'PAYMENT_OK' }, '|'],
  [{ status: 'OBSOLETE' }, '|'],
])('a wash order %j offers "%s"', (states, expected) => {
  // The "|" divides the further actions from the buttons; `more` may be missing and then counts as
  // empty.
  const { more = [], buttons } = washOrderActions(states as WashOrder)
  expect([...more, { text: '|' }, ...buttons].map(({ text }) => text).join(' ')).toBe(expected)
})
