/*
 * Pins down the exact decimals and the money texts built on them. The table runs yuan and fen
 * formatters side by side, so their differences in cutting, rounding and placing the sign stay
 * visible.
 */
import { expect, test } from '@rstest/core'
import { formatDivide, formatPrice, formatSignedPrice, toMoney } from './money'
import { divide, multiply, toFixed } from './numberUtils'

test('decimals are exact, and ties round away from zero', () => {
  expect([toFixed(1.005, 2), toFixed(-1.005, 2), toFixed(2.5, 2)]).toEqual([
    '1.01',
    '-1.01',
    '2.50',
  ])
  // A third is cut off after many decimals, so the product falls just short of 1 and only rounding
  // restores it.
  expect(multiply(divide(1, 3), 3).toFixed(2)).toBe('1.00')
  // Floating point would give 3.3000000000000003.
  expect(JSON.stringify({ price: multiply(1.1, 3) })).toBe('{"price":"3.3"}')
  expect(() => multiply('', 1)).toThrow()
})

test.each([
  [toMoney(1234567), '¥1,234,567.00'],
  [toMoney(-123456), '¥-123,456.00'],
  [toMoney(100.999, false), '100.99'],
  [toMoney(1234.5, false), '1,234.50'],
  [toMoney(null), '¥0.00'],
  [formatDivide(12345), '123.45'],
  [formatDivide('5', 1), '5.00'],
  [formatDivide('no number'), '0.00'],
  [formatPrice(12345.5), '￥123.46'],
  [formatPrice(-250), '￥-2.50'],
  [formatPrice(100, 100, false), '1.00'],
  [formatPrice(undefined), '￥0.00'],
  [formatSignedPrice(-250), '-￥2.50'],
  [formatSignedPrice('-12.3', 1), '-￥12.30'],
  [formatSignedPrice(0), '￥0.00'],
])('money text %s', (text, expected) => {
  expect(text).toBe(expected)
})
