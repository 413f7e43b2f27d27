/*
 * Turns the check of an order into labelled rows for a card: first the facts of the order, then
 * the amounts, and last the settlement sum, the one row that is marked.
 */
import type { Fact } from '@saas/components/blocks/FactsCard.vue'
import { formatSignedPrice } from '@saas/frame/utils/money'
import { exactTime } from '../exactTime'
import type { OrderCheck } from './api'

/** How an order's settlement amount comes about, for `facts-card`. */
export function checkFacts(check: OrderCheck): Fact[] {
  const { orderId } = check
  // The keys are the labels, and `Object.entries` keeps their order, so moving a line here moves
  // its row on the card.
  const amounts = {
    订单总金额: check.sumMoney,
    门店代付金额: check.cashAmtForOnLineOrder,
    Zelvo应付门店安装费: check.installFeeAmtOnLineOrder,
    Zelvo应付门店服务费: check.serviceFeeAmtOnLineOrder,
    扣其他: check.deductionOtherAmtOnLineOrder,
  }
  // The order's number is a link only when there is an `orderId`, since the path of the detail
  // page needs that id.
  return [
    {
      label: '订单编号',
      value: check.orderNo,
      to: orderId ? { name: 'zelvoOrderDetail', params: { orderId } } : undefined,
    },
    { label: '安装日期', value: exactTime(check.installDatetime) },
    { label: '订单类型', value: check.orderType },
    { label: '付款方式', value: check.payMethod },
    ...Object.entries(amounts).map(([label, amount]) => ({
      label,
      value: formatSignedPrice(amount, 1),
    })),
    { label: '结算金额', value: formatSignedPrice(check.settlementSumMoney, 1), marked: true },
  ]
}
