/*
 * Checks how `billState` derives the debtor, the state and the right to pay from the sign of
 * `backMoney`, the backend's status and `accValue`.
 */
import { expect, test } from '@rstest/core'
import type { Yuan } from '@saas/frame/utils/money'
import type { PlatformBill } from './api'
import { billState } from './bill'

test.for<[string, Partial<PlatformBill>, [isOurs: boolean, state: string, canPay: boolean]]>([
  ['owed by the shop', { backMoney: 120 }, [true, '未付款', true]],
  ['paid, but not looked at', { backMoney: 120, accValue: '1' }, [true, '已付款/未审核', false]],
  ['paid', { backMoney: 120, payOffStatus: '已付款', accValue: '1' }, [true, '已付款', false]],
  ['refused by the bank', { backMoney: 120, payOffStatus: '付款失败' }, [true, '付款失败', false]],
  ['owed by the platform', { backMoney: -80 }, [false, '未付款', false]],
  ['even, as a text', { backMoney: '0.00' as unknown as Yuan }, [false, '无需付款', false]],
])('a bill that is %s', ([, fields, [isOurs, state, canPay]]) => {
  // The row's fields come last, so one without `payOffStatus` is an unpaid bill. The text `0.00`
  // is truthy and counts as nothing due only once it is a number.
  const bill = { shopPayoffId: 1, payOffStatus: '未付款', ...fields }
  expect(billState(bill)).toEqual({ isOurs, state, canPay })
})
