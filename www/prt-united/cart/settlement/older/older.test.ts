/*
 * Checks the older settlement from the texts of a delivery time through grouping and freight to
 * the order that is sent. Most tests call pure functions with partial groups. The freight trial
 * runs inside a mounted component against a stubbed server, and the receiver card is mounted to
 * see that a late answer leaves typed text alone.
 */
import { ref } from 'vue'
import { expect, test } from '@rstest/core'
import { DOMWrapper, flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import ReceiverCard from '../ReceiverCard.vue'
import {
  type CalculateRule,
  type DeliveryTimeOption,
  merged,
  type OlderGroup,
  type OlderOrder,
} from './api'
import { daysOf } from './choices'
import { freightOf } from './freightOf'
import { demandOrderOf, goodsOrderOf, type OlderSubmission } from './submission'
import { chosenTimeText, dayOptionText } from './timeTexts'
import type { DeliveryDay } from './trial'
import { useFreightTrial } from './useFreightTrial'

const group = (fields: Partial<OlderGroup> = {}): OlderGroup => ({
  groupName: '华东汽配旗舰仓',
  productList: [],
  ...fields,
})

/**
 * A Saturday, 9:05 in local time; the month counts from 0. The expected texts below depend on
 * both.
 */
const expectedArrivedTime = new Date(2027, 0, 2, 9, 5).getTime()
const onOrder = { itemArrivalAging: 2 }
const fetched = {
  curDeliveryTypeInfo: { deliveryDesc: 'SELF_DELIVERY', deliveryName: '自提' },
}

// The cases vary one thing at a time: whether a type is known, whether its time may be told,
// whether the goods are on order or fetched, and whether just the day is known. Fetching drops the
// words for "before" and "arrives"; goods on order lose the clock unless the delivery is told by
// its speed.
test.each<[DeliveryTimeOption, Partial<OlderGroup>, string]>([
  [{}, {}, '【6元配送费】'],
  [{ deliveryReallyAmount: undefined }, {}, '【0元配送费】'],
  [{ deliveryTimeType: 'SEND_IMMEDIATELY' }, {}, '立即送出，【6元配送费】'],
  [
    { deliveryTimeType: 'SEND_IMMEDIATELY', displayTime: true, timeType: 'TODAY' },
    {},
    '立即送出，预计今天（周六）9:05前送达【6元配送费】',
  ],
  [{ deliveryTimeType: 'TOMORROW' }, {}, '预约时间，1月2日（周六）9:05前送达【6元配送费】'],
  [{ deliveryTimeType: 'TOMORROW' }, onOrder, '预约时间，1月2日（周六）送达【6元配送费】'],
  [{ deliveryTimeType: 'TOMORROW' }, fetched, '自提时间：1月2日（周六）9:05【6元配送费】'],
  [
    { deliveryTimeType: 'SLOW_COMMON_DELIVERY' },
    onOrder,
    '班车/物流，预计1月2日（周六）9:05前送达【6元配送费】',
  ],
  [
    { deliveryTimeType: 'EXPRESS_DELIVERY', sendType: 3 },
    {},
    '快递，预计1月2日（周六）送达【6元配送费】',
  ],
])('the time of %j in %j: %s', (option, fields, text) => {
  // The option is spread last, so an explicit undefined fee replaces the 6 and is told as 0.
  const deliveryDetail = { expectedArrivedTime, deliveryReallyAmount: 6, ...option }
  expect(chosenTimeText(group({ deliveryDetail, ...fields }))).toBe(text)
})

test('a time that nobody knows is left out', () => {
  // The time may be told but isn't there, so the text stops after the lead instead of showing an
  // empty clock.
  const atOnce = { deliveryTimeType: 'SEND_IMMEDIATELY', displayTime: true } as const
  expect(dayOptionText(atOnce, group())).toBe('立即送[0元配送费]')
  expect(dayOptionText({ deliveryTimeType: 'TODAY' }, group())).toBe('[0元配送费]')
})

/**
 * The fees stand in for the times, so that order and grouping can be read from plain numbers. No
 * arrival time is set, which keeps the weekday out of the labels.
 */
const day = (deliveryTimeType: DeliveryDay['deliveryTimeType'], ...fees: number[]) => ({
  deliveryTimeType,
  deliveryDetailList: fees.map((deliveryReallyAmount) => ({ deliveryReallyAmount })),
})

// Times sent at once join today's and come first. When no entry for today follows, they are not
// shown, so fee 1 is missing from the second case.
test.each([
  [[day('SEND_IMMEDIATELY', 1), day('TODAY', 2), day('TOMORROW', 3)], { 今天: [1, 2], 明天: [3] }],
  [[day('SEND_IMMEDIATELY', 1), day('TOMORROW', 3)], { 明天: [3] }],
  [[day('TODAY', 2)], { 今天: [2] }],
])('what is sent at once stands with the times of today (%#)', (days, shown) => {
  const fees = daysOf(days).map(({ label, times }) => [
    label,
    times!.map(({ deliveryReallyAmount }) => deliveryReallyAmount),
  ])
  expect(Object.fromEntries(fees)).toEqual(shown)
})

test('goods of several warehouses are shown as one group, and ordered from their own', () => {
  const sentGroups = [
    group({
      warehouseId: 'W1',
      productList: [{ userProductId: 1, listPrice: 58.1, productCount: 2 }],
    }),
    group({
      warehouseId: 'W2',
      productList: [{ userProductId: 2, listPrice: 46, productCount: 1 }],
    }),
  ]
  // The pieces add up to 2 + 1 = 3 and the prices to 58.1 × 2 + 46 = 162.2.
  const productGroups = merged(sentGroups)
  expect(productGroups).toMatchObject([{ totalProductCount: 3, totalProductPrice: 162.2 }])

  const orderSource = 'COMMON_SOURCE'
  const submission: OlderSubmission = {
    handedOver: { orderSource, chooseIds: [7, 8], goods: [] },
    order: { orderSource, sentGroups, productGroups },
    receiver: { name: '王师傅' },
  }
  // The merged group keeps just the first warehouse, so the order's lines have to come from the
  // sent groups to name W1 and W2.
  const { shoppingDetails, ...rest } = goodsOrderOf(submission)
  expect(shoppingDetails).toMatchObject([{ warehouseId: 'W1' }, { warehouseId: 'W2' }])
  expect(rest).toMatchObject({ deliveryType: null, deliveryTypeDesc: null })
  // A group whose delivery nobody has chosen goes out as the usual one.
  expect(demandOrderOf(submission).productGroups).toMatchObject([{ deliveryType: 9 }])
})

// No charge type is given, so this rule is told by distance.
test('a freight is explained by its rule, or by its own words', () => {
  const deliveryCalculateRule = {
    start: 10,
    fee: 8,
    addDistance: 1,
    unitAddFee: 2,
    ridingDistance: 12,
  }
  const explained = (fields: Partial<OlderGroup>) =>
    freightOf(group({ deliveryCalculateRule, ...fields })).rule
  expect(explained({ deliveryDetail: { deliveryOriginAmount: 12 } })).toBe(
    '区间最大距离为10km，超过10km，首费为8元，续距离1km，续费2元；发货仓库与收货地址之间骑行距离12km，则运费为12元',
  )
  // The null count removes the fragment on additional pieces. Riding distance and number of pieces
  // are unknown too, so the second half holds nothing but the freight, which is 0 without a
  // delivery detail.
  const byCount = { chargeType: 'BY_COUNT', start: 0, end: 10, count: 1, fee: 8, addCount: null }
  expect(explained({ deliveryCalculateRule: byCount as unknown as CalculateRule })).toBe(
    '0-10km内，首件为1件，首费为8元；则运费为0元',
  )
  const ownWords = { deliverySubdivideType: 2, deliveryAmountDesc: '快递包邮' }
  expect(explained({ deliveryDetail: ownWords })).toBe('快递包邮')
  // The description alone isn't enough: without a calculation rule there is no explanation.
  expect(explained({ deliveryDetail: ownWords, deliveryCalculateRule: null })).toBeUndefined()
})

test('each warehouse has its freight, until a delivery is chosen for all', async () => {
  // The mounted component gets no Pinia plugin, so a store used in it has to find this active
  // instance.
  setActivePinia(createPinia())
  const results = [6, 12].map((groupDeliverPrice, index) => ({
    groupName: `W${index}`,
    groupDeliverPrice,
    deliveryTimeDetail: [day('TODAY', groupDeliverPrice)],
  }))
  // Just the batch calculation gets the results; other requests get an empty list, so no delivery
  // types are offered.
  server.answer = (url) => ({
    body: { code: 10000, data: url.endsWith('trialCalculateByBatch') ? results : [] },
  })
  const sentGroups = ['W0', 'W1'].map((groupName) => group({ groupName }))
  // The order is shown as one group but still has two sent groups, which is what lets the freight
  // be told per warehouse.
  const order = ref<OlderOrder>({
    orderSource: 'COMMON_SOURCE',
    sentGroups,
    productGroups: merged(sentGroups),
  })
  let trial!: ReturnType<typeof useFreightTrial>
  // The trial is created in setup so that it has a component to belong to; flushing lets its
  // requests finish before anything is read.
  mount({ setup: () => ((trial = useFreightTrial(order)), () => null) })
  await flushPromises()
  const freights = () => [
    trial.amounts.value.freight,
    trial.freightGroups.value.map(({ deliveryDetail }) => deliveryDetail?.deliveryReallyAmount),
  ]
  // Before a choice the freight is the sum over the warehouses, 6 + 12 = 18. The chosen delivery
  // then replaces both with its own 15.
  expect(freights()).toEqual([18, [6, 12]])
  trial.choose(order.value.productGroups[0]!, { type: 0, option: { deliveryReallyAmount: 15 } })
  expect(freights()).toEqual([15, [15]])
})

test('a receiver who is being typed stays when the host answers late', async () => {
  const card = mount(ReceiverCard, { props: { receiver: {}, isAwaited: true } })
  await card.find('[aria-label=编辑收货信息]').trigger('click')
  // The card isn't attached to the document, so a field found there was rendered outside the
  // card's own element.
  const name = new DOMWrapper(document.querySelector<HTMLInputElement>('.van-field input')!)
  await name.setValue('周师傅')
  // The host's answer arrives while the field is open; the typed name must outlast this change of
  // props.
  await card.setProps({ isAwaited: false })
  expect(name.element.value).toBe('周师傅')
})
