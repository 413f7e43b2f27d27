/*
 * Checks the rules of settlement that need no page: which ways of delivery a group gets, what it
 * then costs, how totals round, when a receiver is complete and how a cashier's answer is read.
 * The pure functions are called directly with small fixtures. The last test mounts a throwaway
 * component, because it follows a note through a load and a refresh.
 */
import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { amountsOf } from '../amounts'
import { isPaid } from '../cashier'
import { receiverError } from '../receiver'
import { useCheckout } from '../useCheckout'
import type { FulfillmentGroup, OfferedOption } from './api'
import { deliveryDetailOf, firstChoice, optionsOf, type OrderGroup } from './useOrderGroups'

/**
 * Groups and options match on both of these fields, so fixtures that share them belong together
 * unless a test overrides one.
 */
const keys = { fulfillmentGroupRealCode: 'A', fulfillmentSendType: 1 }

const group = (fields: Partial<FulfillmentGroup> = {}): FulfillmentGroup => ({
  ...keys,
  productList: [],
  ...fields,
})

/**
 * The fee is ten times the type, so an expected amount shows which option it came from.
 */
const offered = (...types: number[]): OfferedOption[] =>
  types.map((subdivideDeliveryType) => ({
    ...keys,
    subdivideDeliveryType,
    subdivideDeliveryTypeDesc: `${subdivideDeliveryType}`,
    deliveryDetail: { reallyDeliveryFee: subdivideDeliveryType * 10 },
  }))

const pickUp = { deliverySendTypeList: [{ deliverySendType: 'SELF_PICK_UP' }] }

// Options come out sorted by type with picking up last. Type 1 is preferred as first choice;
// without it the first in order is taken, so 3 and 2 give 2. In the last case the send types
// differ, which leaves no option and no choice.
test.each([
  [offered(3, 2), group(), [2, 3], 2],
  [offered(3, 1), group(pickUp), [1, 3, 'SELF_PICK_UP'], 1],
  [offered(), group(pickUp), ['SELF_PICK_UP'], 'SELF_PICK_UP'],
  [offered(1), group({ fulfillmentSendType: 2 }), [], undefined],
])('the ways to send a group, and the first choice (%#)', (all, one, types, first) => {
  const options = optionsOf(one, all)
  expect(options.map(({ subdivideDeliveryType }) => subdivideDeliveryType)).toEqual(types)
  expect(firstChoice(options)).toBe(first)
})

test('who fetches the goods pays no delivery, also before the times are known', () => {
  const sendTypeList = optionsOf(group(pickUp), offered(1))
  // No pickUpTime is set here, so picking up falls back to an empty detail without a fee.
  const chosen = (deliveryTypeChoosed: 1 | 'SELF_PICK_UP') =>
    deliveryDetailOf({ ...group(), sendTypeList, deliveryTypeChoosed })
  expect(chosen(1)).toEqual({ reallyDeliveryFee: 10 })
  expect(chosen('SELF_PICK_UP')).toEqual({})
})

test('the total is what the shown amounts add up to', () => {
  expect(amountsOf(0.1, 0.2)).toEqual({ goods: 0.1, freight: 0.2, total: 0.3 })
  // In binary floating point 2.675 is stored slightly below its written value, hence 2.67 and not
  // 2.68.
  expect(amountsOf(2.675, 0).total).toBe(2.67)
})

test.each([
  [{ name: '   ', phone: '13800006621' }, '请完善收货人信息'],
  [{ name: '王师傅' }, '请完善收货人信息'],
  [{ name: '王师傅', phone: '12800006621' }, '收货人信息格式不正确'],
  [{ name: '王师傅', phone: '1380000662' }, '收货人信息格式不正确'],
  [{ name: '王师傅', phone: '13800006621' }, undefined],
])('the receiver %j: %s', (receiver, error) => {
  expect(receiverError(receiver)).toBe(error)
})

test.each([
  [{ success: true }, true],
  ['{"success":true}', true],
  [{ success: false, msg: '已取消支付' }, false],
  ['{"error":{"message":"已取消支付"}}', false],
  // Nobody knows: the user is asked before the cashier opens once more.
  [{ success: false, isEmpty: true }, undefined],
  [{ data: null }, undefined],
  ['<html>', undefined],
  [null, undefined],
])('a cashier that answers %j: paid %s', (answer, paid) => {
  expect(isPaid(answer)).toBe(paid)
})

test('a note stays with its goods when others of the same warehouse are gone', async () => {
  // The cart id is what tells the two groups apart; neither has any other field.
  const [first, second] = ['1', '2'].map((cartId) => ({ productList: [{ cartId }] }))
  const answers = [[first, second], [second]]
  // Each load takes the next answer and clones it, so notes written to the loaded order don't leak
  // into the answer for the refresh.
  const load = async () => ({ productGroups: structuredClone(answers.shift()!) as OrderGroup[] })
  let checkout!: ReturnType<typeof useCheckout<object, Awaited<ReturnType<typeof load>>>>
  mount({ setup: () => ((checkout = useCheckout({}, load)), () => null) })
  await flushPromises()
  const [order, loading] = checkout
  order.value!.productGroups.forEach((group, place) => (group.notes = `note ${place}`))
  await loading.refresh()
  // The remaining group has moved from place 1 to place 0, so notes kept by position would give
  // "note 0" here.
  expect(order.value!.productGroups.map(({ notes }) => notes)).toEqual(['note 1'])
})
