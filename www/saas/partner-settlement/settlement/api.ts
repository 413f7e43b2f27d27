import { BIZ } from '@saas/frame/apiPrefixes'
import type { PaymentState } from '@saas/frame/host/payInHost'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { openCashier } from '../payment/platformOrder'

/** What the platform and the shop owe each other for an order; positive when the shop owes it. */
export interface OrderAccount {
  orderNo: string
  settlementAmt: Yuan
  /** 1 is abnormal. */
  checkStatus?: number
  checkDateTime?: string | null
  installDatetime?: string | null
}

/** How that amount comes about. */
export interface OrderCheck {
  orderNo?: string
  orderId?: Id
  installDatetime?: string | number | null
  orderType?: string
  payMethod?: string
  sumMoney?: Yuan
  cashAmtForOnLineOrder?: Yuan
  installFeeAmtOnLineOrder?: Yuan
  serviceFeeAmtOnLineOrder?: Yuan
  deductionOtherAmtOnLineOrder?: Yuan
  settlementSumMoney?: Yuan
  checkDateTime?: string | number | null
  checkStatus?: number
  /** What is wrong with an abnormal one. */
  checkComment?: string
}

/** Many orders netted into one sum. */
export interface PlatformBill {
  shopPayoffId: Id
  shopPayoffType?: Id
  shopPayoffDate?: string | number | null
  /** Positive when the shop owes it, negative when the platform does. */
  backMoney?: Yuan
  /** In the backend's words. */
  payOffStatus?: string
  /** Set once the shop has paid and the platform hasn't looked at it yet. */
  accValue?: unknown
}

export interface BillLine {
  orderNo: string
  settlementAmt: Yuan
  installDatetime?: string | number | null
}

const SETTLEMENT = BIZ.ZELVO_BILL_SETTLEMENT

const codes = { checkStatus: Number }

interface PageOfResults<Row> {
  results?: Row[]
  total?: number
}

export type AccountQuery = {
  pageIndex: number
  pageSize: number
  orderCheckStatus: ('UnCheck' | 'CheckRight' | 'Abnormal')[]
  orderNo: string
  startInstallDate?: string | null
  endInstallDate?: string | null
}

export async function getOrderAccounts(query: AccountQuery) {
  const answer = await gatewayRequest<{
    orderList?: PageOfResults<OrderAccount>
    sumSettlementAmt?: Yuan
  }>(`${SETTLEMENT}/web/account/order-account-list-page`, {
    method: 'post',
    reads: true,
    data: { orderAccountType: 'OnLineOrder', systemType: 's', payMethod: '', ...query },
    codes,
  })
  const { results: list, total } = answer?.orderList ?? {}
  // The sum is that of all orders found.
  return { list, total, sumSettlementAmt: answer?.sumSettlementAmt }
}

export const getOrderCheck = (orderNo: string) =>
  gatewayRequest<OrderCheck>(`${SETTLEMENT}/clearing/query/getOrderCheckInfo`, {
    params: { orderNo },
    codes,
  })

export const confirmReconciliation = (orderNo: string) =>
  gatewayRequest(`${SETTLEMENT}/dra-vik/withdraw/confirm-account-check`, {
    method: 'post',
    data: { orderNo },
  })

/** When the platform settles next, in its own words. */
export async function getSettlementNotice() {
  const path = `${SETTLEMENT}/dra-vik/account/setting/settlement-date`
  const notice = await gatewayRequest<{ displayMsg?: string }>(path)
  return notice?.displayMsg
}

export async function getBills(data: { pageNum: number; pageSize: number; payStatus: string }) {
  const path = `${SETTLEMENT}/web/account/shop-payoff-list`
  const options = { method: 'post', reads: true, data } as const
  const answer = await gatewayRequest<PageOfResults<PlatformBill>>(path, options)
  return { list: answer?.results, total: answer?.total }
}

/** All orders of a bill. */
export async function getBillLines(params: { id: Id; type?: Id }) {
  const path = `${SETTLEMENT}/web/account/shop-payoff-item-list`
  const answer = await gatewayRequest<{ orderList?: BillLine[] }>(path, { params })
  return answer?.orderList ?? []
}

const PAY = `${SETTLEMENT}/shop-payoff/pay`

export const payBill = (id: Id) =>
  openCashier(`${PAY}/get-pay-token`, {
    orderIds: [id],
    orderType: 'Batch',
    paymentType: 'SETTLEMENT',
    returnUrl: '',
  })

/** The platform tells only when the money is there. */
export async function getBillPayStatus(shopPayoffId: Id): Promise<PaymentState> {
  const isPaid = await gatewayRequest(`${PAY}/get-pay-result`, { params: { shopPayoffId } })
  return isPaid ? 'paid' : 'open'
}
