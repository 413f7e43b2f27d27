/*
 * Checks which buttons `adjustmentActions` offers for an adjustment, and in which order.
 */
import { expect, test } from '@rstest/core'
import type { Adjustment } from './api'
import { adjustmentActions } from './states'

const paid = { lossOrderId: 'PC1', omsPayStatus: '2Paid' }

test.each<[string, Partial<Adjustment>, string[]]>([
  ['a gain', {}, ['重盘', '门店盘盈']],
  ['a loss', { countResult: 'Loss' }, []],
  ['a loss with an order to pay', { countResult: 'Loss', lossOrderId: 'PC1' }, []],
  ['a gain with an order to pay', { lossOrderId: 'PC1' }, ['支付赔偿']],
  ['the same, paid', paid, ['已处理']],
  ['one that is settled', { ...paid, status: 'Accepted' }, []],
  ['one that is counted again', { status: 'Reseted' }, []],
])('%s offers %j', (_, fields, texts) => {
  // Each case changes a waiting gain that has no order. A settled one offers nothing even when
  // paid, as the status is looked at before the payment.
  const adjustment = { status: 'New', countResult: 'Gain', ...fields } as Adjustment
  expect(adjustmentActions(adjustment).map(({ text }) => text)).toEqual(texts)
})
