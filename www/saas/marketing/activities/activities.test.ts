import { expect, test } from '@rstest/core'
import { readCode } from '../shared/scanQrcode'
import type { ActivityItem } from './api'
import { type ActivityForm, activityOf, lastDayOf } from './draft'
import { newAmong, totalsOf } from './items'

const service: ActivityItem = {
  goodsId: 1,
  goodsName: '小保养',
  goodsType: 1,
  itemQuantity: 1,
  originalPrice: 5000,
  actualPrice: 3000,
}
const goods: ActivityItem = {
  goodsId: 2,
  goodsName: '玻璃水',
  goodsType: 0,
  itemQuantity: 3,
  originalPrice: 2000,
  actualPrice: 1500,
}

test('a service is priced as a whole, goods by the piece', () => {
  const total = (...services: ActivityItem[]) => totalsOf({ services, goods: [goods] })
  expect(total(service)).toEqual({ price: 7500, listPrice: 11000 })
  expect(total({ ...service, actualPrice: '' })).toEqual({ price: 4500, listPrice: 11000 })
  expect(newAmong([{ ...service, goodsId: '1' }, goods], [service])).toEqual([goods])
})

const form = {
  startTime: '2024-05-01 00:00:00',
  endTime: '2024-05-10 23:59:59',
  activeDays: 7,
  activeDate: '2024-05-17 00:00:00',
  services: [service],
  goods: [goods],
} as ActivityForm

test('an activity is valid for days or until the end of a day', () => {
  expect(lastDayOf(form)).toBe('2024-05-17 23:59:59')
  expect(activityOf({ ...form, activeType: 0 })).toMatchObject({ activeDays: 7, activeDate: null })
  expect(activityOf({ ...form, activeType: 1 })).toEqual({
    startTime: form.startTime,
    endTime: form.endTime,
    activeType: 1,
    activeDays: null,
    activeDate: '2024-05-17 23:59:59',
    items: [goods, service],
  })
})

test.each([
  ['YZ-1', { code: 'YZ-1' }],
  ['6901234567892', { code: '6901234567892' }],
  ['[1]', { code: '[1]' }],
  ['null', { code: 'null' }],
  ['{"code":"A1","type":"2"}', { code: 'A1', type: '2' }],
  ['{"code": 202401051230456789,"type":1}\n', { code: '202401051230456789', type: 1 }],
])('the scanned text %s says %j', (text, said) => {
  expect(readCode(text)).toEqual(said)
})
