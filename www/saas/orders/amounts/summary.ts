/*
 * Turns an order into labelled, formatted figures: what was paid, what is still due, and the rows
 * that explain the amount. Work and wash orders get their prices from the line calculations in
 * `prices` and share `carOrderPayment`, differing in how they decide that a rest is due and where
 * the card deduction comes from. Sale orders use the amounts saved on the order alone. Nothing
 * here changes the order.
 */
import type { Figure } from '@saas/components/blocks/figure'
import { type Fen, formatDivide, formatPrice } from '@saas/frame/utils/money'
import type { Order } from '../order'
import type { SaleOrder } from '../sale/api'
import type { WashOrder } from '../wash/api'
import type { WorkOrder } from '../work/api'
import { draftPrices, orderPrices, paymentOf } from './prices'

// What the details of orders tell about their money.

export interface Summary {
  /** Sale orders tell none. */
  remark?: string
  /** What has been paid. */
  payment?: Figure[]
  /** What is still to pay; nothing once all of it has come. */
  due?: Figure
  /** How the amount comes about. */
  rows: Figure[]
}

const amount = (label: string, fen?: Fen): Figure => ({ label, value: formatPrice(fen) })
const deduction = (label: string, fen?: Fen): Figure => ({ label, value: `-${formatPrice(fen)}` })

/** What was paid from stored value: what the customer had paid in, and what was a gift. */
function storedValue({
  cardPaymentAmount,
  cardPaymentCostAmount,
  cardPaymentPresentAmount,
}: Order): Figure {
  // An amount that is absent or zero has no parts to tell, so the row ends after -￥0.00. The 1
  // passed to `formatPrice` keeps stored value undivided: 50 reads ￥50.00, while elsewhere 8000
  // fen read ￥80.00.
  const parts = Number(cardPaymentAmount)
    ? ` (本：${formatPrice(cardPaymentCostAmount, 1)}，赠：${formatPrice(cardPaymentPresentAmount, 1)})`
    : ''
  return { label: '储值扣款', value: `-${formatPrice(cardPaymentAmount, 1)}${parts}` }
}

const allPaid = ({ actualAmount, payedAmount }: Order) => [
  amount('应收', actualAmount),
  amount('实收', payedAmount),
]

function carOrderPayment(order: WorkOrder | WashOrder, isDue: boolean, unPayPrice: Fen) {
  const { allPayed, unpayedAmount } = paymentOf(order)
  // The status alone decides this, whatever the amounts say, so it has to be asked before `isDue`.
  if (allPayed) return { payment: allPaid(order) }
  // Before any payment the rest is worked out from the lines; afterwards it is `actualAmount` less
  // `payedAmount`, as 11000 - 3000 = 8000.
  if (!isDue) return { due: amount('待支付', unPayPrice) }
  return { payment: [amount('已支付', order.payedAmount)], due: amount('待收', unpayedAmount) }
}

export function workSummary(order: WorkOrder): Summary {
  const { serviceOrderItemResps: services, goodsItemResps: goods } = order
  // The card deduction is the one saved on the order.
  const prices = orderPrices(order, services, goods)
  // The sales rows count `sellPrice`, but the amount due counts `price`, so the rows need not add
  // up to it. Two services listed at 9000 and sold at 8000 show ￥180.00 here, while the sum due
  // starts from ￥160.00.
  return {
    remark: order.description || '-',
    ...carOrderPayment(order, paymentOf(order).notAllPayed, prices.unPayPrice),
    rows: [
      amount('服务项目销售', prices.sumservicePrice),
      amount('商品销售', prices.sumgoodsPrice),
      amount('服务项目优惠', order.serivceTotalDiscounts),
      amount('商品优惠', order.goodsTotalDiscounts),
      amount('其他费用', order.extraAmount),
      deduction('次卡抵扣', order.cardDeductedAmount),
      deduction('整单优惠', order.reduceAmount),
      storedValue(order),
    ],
  }
}

export function washSummary(order: WashOrder): Summary {
  // Here the card deduction is added up from the lines paid by card, and replaces the order's own
  // `cardDeductedAmount`.
  const prices = draftPrices(order, order.serviceOrderItemResps)
  // A rest is due by the order's status, not by its payment status: in RECEIPT even an order
  // marked PAYMENT_NOT shows what was paid and what is left.
  return {
    remark: order.description || '-',
    ...carOrderPayment(order, order.status === 'RECEIPT', prices.unPayPrice),
    rows: [
      amount('服务项目销售', prices.sumservicePrice),
      amount('其他费用', order.extraAmount),
      amount('服务项目优惠', order.serivceTotalDiscounts),
      deduction('次卡抵扣', prices.cardDeducted),
      deduction('整单优惠', order.reduceAmount),
      storedValue(order),
    ],
  }
}

/** Sale orders write their sums with another sign. */
const signed = (fen: Fen = 0) => `${fen < 0 ? '-' : ''}¥${formatDivide(Math.abs(fen))}`

export function saleSummary(order: SaleOrder): Summary {
  const { allPayed, notAllPayed, unpayedAmount } = paymentOf(order)
  const receivable = amount('应收', order.actualAmount)
  // The receivable is itself the due figure until a payment has begun; then it moves to the
  // payments and the rest becomes due. In the rows a discount keeps its own sign, so -500 reads
  // -¥5.00, while the reduction is saved as a positive number and gets its minus here: 200 reads
  // -¥2.00.
  return {
    ...(allPayed
      ? { payment: allPaid(order) }
      : notAllPayed
        ? { payment: [receivable], due: amount('待收', unpayedAmount) }
        : { due: receivable }),
    rows: [
      { label: '商品销售', value: signed(order.productAmount) },
      { label: '其他费用', value: signed(order.extraAmount) },
      { label: '商品优惠', value: signed(order.discountAmount) },
      { label: '整单优惠', value: `-${signed(order.reduceAmount)}` },
      storedValue(order),
    ],
  }
}
