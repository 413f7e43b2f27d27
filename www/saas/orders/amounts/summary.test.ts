/*
 * Checks the sums and labels that the summaries of work, wash and sale orders show, as formatted
 * text. One order with two service lines is merged with a payment state or single fields, handed
 * to the summary function of its kind, and the result is compared as a string or a row. The
 * fixtures hold only the fields that these paths read, hence the casts.
 */
import { expect, test } from '@rstest/core'
import type { SaleOrder } from '../sale/api'
import type { WashOrder } from '../wash/api'
import type { WorkOrder } from '../work/api'
import { saleSummary, type Summary, washSummary, workSummary } from './summary'

const service = { name: '洗车', price: 8000, sellPrice: 9000, quantity: 100 }
const card = { ...service, inputSource: 'CARD', actualAmount: 3000, discountAmount: 5000 } as const

/**
 * Each line comes to 8000 × 100 / 100 = 8000 fen. Both make 16000, less the discount of 5000 gives
 * the 11000 of `actualAmount`, and less the card's 3000 leaves 8000 to pay.
 */
const order = {
  id: 1,
  serviceOrderNo: '1',
  assignStatus: 'ASSIGN_OK',
  requisitionStatus: 'REQUISITION_OK',
  cardDeductedAmount: 3000,
  actualAmount: 11_000,
  serviceOrderItemResps: [service, card],
  goodsItemResps: [],
} as const

/**
 * What has been paid comes before what is due, so one string checks the order too.
 */
const texts = ({ payment = [], due }: Summary) =>
  [...payment, ...(due ? [due] : [])].map(({ label, value }) => `${label}${value}`).join(' ')

const unpaid = { status: 'FINISH', paymentStatus: 'PAYMENT_NOT' }
const begun = { status: 'RECEIPT', paymentStatus: 'PAYMENT_SOME', payedAmount: 3000 }
const paid = { status: 'RECEIPT', paymentStatus: 'PAYMENT_OK', payedAmount: 11_000 }

test.each([
  ['work', unpaid, '待支付￥80.00'],
  ['work', begun, '已支付￥30.00 待收￥80.00'],
  ['work', paid, '应收￥110.00 实收￥110.00'],
  ['wash', unpaid, '待支付￥80.00'],
  ['wash', { ...begun, paymentStatus: 'PAYMENT_NOT' }, '已支付￥30.00 待收￥80.00'],
  ['wash', paid, '应收￥110.00 实收￥110.00'],
  ['sale', unpaid, '应收￥110.00'],
  ['sale', begun, '应收￥110.00 待收￥80.00'],
  ['sale', paid, '应收￥110.00 实收￥110.00'],
])('a %s order with %j tells %s', (kind, state, expected) => {
  const record: unknown = { ...order, ...state }
  // Functions, so that only the summary of the tested kind is built.
  const summary = {
    work: () => workSummary(record as WorkOrder),
    wash: () => washSummary(record as WashOrder),
    sale: () => saleSummary(record as SaleOrder),
  }[kind]!()
  expect(texts(summary)).toBe(expected)
})

test.each([
  [{}, '储值扣款', '-￥0.00'],
  [
    { cardPaymentAmount: 50, cardPaymentCostAmount: 40, cardPaymentPresentAmount: 10 },
    '储值扣款',
    '-￥50.00 (本：￥40.00，赠：￥10.00)',
  ],
  [{ discountAmount: -500 }, '商品优惠', '-¥5.00'],
  [{ discountAmount: 500 }, '商品优惠', '¥5.00'],
  [{ reduceAmount: 200 }, '整单优惠', '-¥2.00'],
])('a sale order with %j has %s %s', (fields, label, value) => {
  const { rows } = saleSummary({ ...order, ...fields } as unknown as SaleOrder)
  expect(rows).toContainEqual({ label, value })
})
