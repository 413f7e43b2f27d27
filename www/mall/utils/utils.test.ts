import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { arrivedTime, distance, price, priceParseFloat, salesVolume } from '../filters'
import { remScale } from '../remScale'
import { toChineseNumber } from './chineseNumber'
import { compareVersion } from './compareVersion'
import { copyText } from './copyText'
import { dateHelper, formatDate, getDayDesc } from './dates'
import { getUrlParam } from './urlParams'

beforeEach(() => {
  rs.useFakeTimers()
  rs.setSystemTime(new Date(2024, 0, 5, 23, 20))
})

afterEach(() => void rs.useRealTimers())

test.each([
  ['https://mall/#/InquiryList?prePage=prth5', 'prePage', 'prth5'],
  ['https://mall/?prePage=prth5#/InquiryList', 'prePage', 'prth5'],
  ['https://mall/?a=%2520b', 'a', ' b'],
  ['https://mall/?a=100%', 'a', '100%'],
  ['https://mall/?token=YWJj==&b', 'token', 'YWJj=='],
  ['https://mall/?token=YWJj==&b', 'b', undefined],
  ['https://mall/', 'a', undefined],
])('%s: %s is %s', (address, name, value) => {
  expect(getUrlParam(name, address)).toBe(value)
})

const minutes = (count: number) => Date.now() + count * 60_000

test.each([
  [formatDate('2024-01-05T08:03:09.000Z'), '2024-01-05 08:03:09'],
  [formatDate('2024-01-05 08:03:09', 'M月D日'), '1月5日'],
  [formatDate(0), '-'],
  [dateHelper.day('2024-01-07'), '周日'],
  [dateHelper.month('2024-01-07T09:05:00+08:00'), 1],
  [dateHelper.format('2024-01-07 09:05:00'), '2024.01.07 09:05'],
  [dateHelper.format(''), ''],
])('a date reads %s', (text, expected) => expect(text).toBe(expected))

test('days and delivery times go by the calendar, not by 24 hours', () => {
  const days = [-1500, 39, 41, 1500, 2800, 3000].map((count) => getDayDesc(minutes(count)))
  expect(days).toEqual(['今天', '今天', '明天', '后天', '后天', '1月8日'])
  const waits = [30, 90, 150, 1440, 0, 'abc'].map((wait) => arrivedTime(wait))
  expect(waits).toEqual(['30分钟达', '2小时达', '3小时达', '明天达', 0, 'abc'])
  expect([30, 45].map((wait) => arrivedTime(wait, 'bigWareHouse'))).toEqual(['今天达', '明天达'])
})

test.each([
  [price, [0, '', '12.345', 12.5], ['0.00', '0.00', '12.35', '12.50']],
  [priceParseFloat, ['', 12.5, '3.00'], ['0', 12.5, 3]],
  [distance, ['', null, 0, 9.999, 12.5], ['', '', '0.00km', '10.00km', '13km']],
  [salesVolume, ['', 0, 9999, 10_000, 12_345], ['', 0, 9999, '1.0万', '1.2万']],
])('%o', (filter, values, texts) => {
  expect(values.map((value) => filter(value))).toEqual(texts)
})

test.each([
  ['5.9', '5.44.0', false],
  ['5.44.1', '5.44', true],
  ['5.44', '5.44.0', true],
  ['', '1', false],
  [undefined, '5.31.0', false],
])('version %s is at least %s: %s', (a, b, expected) => expect(compareVersion(a, b)).toBe(expected))

test('Chinese numerals', () => {
  const numbers = [0, 7, 10, 15, 101, 1001, 1010, 10_005, 20_000, 12_345_678]
  expect(numbers.map(toChineseNumber).join(' ')).toBe(
    '零 七 一十 一十五 一百零一 一千零一 一千零一十 一万零五 二万 一千二百三十四万五千六百七十八',
  )
})

test('copying tells how it went', () => {
  const copied: string[] = []
  document.execCommand = () => {
    copied.push(document.querySelector('textarea')!.value)
    return copied.length === 1
  }
  copyText('LSVCB6C4XMN012345')
  expect([copied, document.body.textContent?.trim()]).toEqual([['LSVCB6C4XMN012345'], '复制成功'])
  copyText('LSVCB6C4XMN012345')
  expect(document.body.textContent?.trim()).toBe('复制失败')
})

test.each([
  [414, '100px'],
  [360, '96px'],
  [300, '85px'],
  [0, '100px'],
])('on a screen %i px wide the root font is %s, at once', (clientWidth, fontSize) => {
  const root = document.documentElement
  Object.defineProperty(root, 'clientWidth', { value: clientWidth, configurable: true })
  remScale()
  expect(root.style.fontSize).toBe(fontSize)
})
