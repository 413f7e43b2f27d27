import { expect, test } from '@rstest/core'
import { cutYuan, fenOf } from './cutYuan'
import { stateOf } from './stateOf'
import { sumOf } from './sumOf'

test.each([
  [[0.1, 0.2, 0.3], 0.6],
  [['1.10', 2.2, null, undefined, '', 'no number'], 3.3],
  [[999_999.99, 0.01, -1_000_000], 0],
  [undefined, 0],
])('the sum of %j is %s', (amounts, sum) => {
  expect(sumOf(amounts, (amount) => amount)).toBe(sum)
})

test.each([
  ['12.345', undefined, '12.34', 1234],
  ['0.29', undefined, '0.29', 29],
  ['4.35', undefined, '4.35', 435],
  ['1.2.3', undefined, '1.2', 120],
  ['.5', undefined, '.5', 50],
  ['.', undefined, '.', 0],
  ['abc', undefined, '', 0],
  ['1000000', undefined, '999999.99', 99_999_999],
  ['350', 30_000, '300.00', 30_000],
  ['300', 30_000, '300', 30_000],
  ['0.30', 29, '0.29', 29],
])('typing %s, with %s fen at most, leaves %s', (typed, most, left, fen) => {
  expect(cutYuan(typed, most)).toBe(left)
  expect(fenOf(left)).toBe(fen)
})

test('a state is found by its code as number or text; an unknown one has no word', () => {
  const table = [
    { value: 0, label: '待派工', color: 'orange' },
    { value: 1, label: '施工中' },
  ]
  expect(stateOf(table, '0')).toEqual({ value: 0, label: '待派工', color: 'orange' })
  expect([2, '', null, undefined].map((code) => stateOf(table, code).label).join('')).toBe('')
})
