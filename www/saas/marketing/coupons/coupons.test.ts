/*
 * Tests the rules behind coupons without a backend: what is left to give, what remains of a
 * refused gift, what a form saves and which terms it requires. Most cases call plain functions
 * with partial objects cast to the full type, so they hold just the fields that the function under
 * test reads. The last one mounts the real fields in a form.
 */
import { h } from 'vue'
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { Form, type FormInstance } from 'vant'
import type { Coupon } from './api'
import { type CouponForm, couponOf } from './draft'
import { chosenOf, type GivenCoupon, mostOf, remainderOf } from './giving'
import { leftOf } from './terms'
import TermsFields from './TermsFields.vue'

const figures = (grantNumber: number, sendNumber: number, occupyNum: number) =>
  ({ grantNumber, sendNumber, occupyNum }) as Coupon

// 100 - 30 - 5 leaves 65, but one gift is capped at 10 pieces. A `grantNumber` of -1 means no
// limit, so the cap alone counts.
test.each([
  [figures(10, 7, 3), 0, 0],
  [figures(25, 20, 2), 3, 3],
  [figures(100, 30, 5), 65, 10],
  [figures(-1, 7, 3), Infinity, 10],
])('%j leaves %s, of which a customer can get %s', (coupon, left, most) => {
  expect([leftOf(coupon), mostOf(coupon)]).toEqual([left, most])
})

const given = (id: number, num: number) => ({ id, num }) as GivenCoupon
const gifts = [given(1, 2), given(2, 1), given(3, 4)]

test('coupons that stay chosen keep their number', () => {
  // The id '1' must match the number 1, as ids are compared as strings. Coupon 4 wasn't chosen
  // before and starts at 1.
  const picked = [{ id: '1' }, { id: 4 }, { id: 3 }] as Coupon[]
  expect(chosenOf(picked, gifts).map(({ num }) => num)).toEqual([2, 1, 4])
})

const out = { code: 1000 }
const refused = { code: '40011', message: '已送完' }
// Results are matched to coupons by place, so with two results for three coupons all three remain.
// Codes count as numbers: '1000' is a success too.
test.each([
  [[out, refused, { code: '1000' }], [2], '部分优惠券已送出。已送完'],
  [[refused, refused, refused], [1, 2, 3], '已送完'],
  // Nobody knows whose result is missing.
  [[out, refused], [1, 2, 3], '部分优惠券已送出。已送完'],
  [null, [1, 2, 3], undefined],
])('of a gift refused with %j remain %j', (data, ids, reason) => {
  const remainder = remainderOf(gifts, { code: 40010, data })
  expect([remainder.coupons.map(({ id }) => id), remainder.reason]).toEqual([ids, reason])
})

test('what a switch turns off is saved as no limit', () => {
  // `conditionLimit` and `grantNumber` stay filled in, to show that the switches decide and not
  // the typed values.
  const form = { couponType: 2, conditionLimit: 50, grantNumber: 9, status: true } as CouponForm
  expect(couponOf({ ...form, amountLimit: false, numLimit: false })).toMatchObject({
    conditionLimit: -1,
    grantNumber: -1,
    status: 1,
    couponPurpose: '活动券',
  })
  expect(couponOf({ ...form, amountLimit: true, numLimit: true })).toMatchObject({
    conditionLimit: 50,
    grantNumber: 9,
  })
})

test.each([
  ['needs days to be valid', '', 0, ['relativeDaysNum']],
  ['needs more than none', 0, 0, ['relativeDaysNum']],
  ['can be switched off without them, once customers have it', 0, 5, []],
])('a coupon %s', async (_, relativeDaysNum, sendNumber, faults) => {
  const terms = { title: '洗车立减', contentValue: 10, relativeDaysNum, amountLimit: false }
  const modelValue = { ...terms, couponType: 1, remark: '', sendNumber } as CouponForm
  const form = mount(Form, { slots: { default: () => h(TermsFields, { modelValue }) } })
  // Vant's `validate` rejects with the list of failed fields; both outcomes become a list here,
  // empty when the form is valid.
  const found: { name: string }[] = await (form.vm as unknown as FormInstance).validate().then(
    () => [],
    (failed) => failed,
  )
  expect(found.map(({ name }) => name)).toEqual(faults)
})
