import { gatewayRequest, getZelvoAuthInfo } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'

/** "0" is the usual withdrawal, "1" that of key accounts' money. */
export type WithdrawalKind = '0' | '1'

/** What the shop can withdraw now. */
export interface Withdrawable {
  normalWithdrawalTotalMoney?: Yuan
  vipWithdrawalMoney?: Yuan
}

/** That, and where the rest of its money is. */
export interface PlatformBalance extends Withdrawable {
  /** Of orders that the shop has yet to confirm. */
  uncheckMoney?: Yuan
  unSettlementMoney?: Yuan
  /** Settled. */
  unPaidMoney?: Yuan
  paidMoneyThisMonth?: Yuan
}

export interface ShopAccount {
  openingName?: string
  openingBank?: string
  bankCardNumber?: string
}

export interface Withdrawal {
  batchId: Id
  applyMoney: Yuan
  createTime?: string | null
  /** In the backend's words. */
  payStatus?: string
}

export interface WithdrawalOrder {
  orderId: Id
  /** What the shop gets for it. */
  cost: Yuan
  checkDateTime?: string | null
  /** Only within a withdrawal. */
  installDatetime?: string | null
}

export interface WithdrawalOrderDetail {
  orderNo?: string
  status?: string
  mobile?: string
  productName?: string
  num?: number
  cost?: Yuan
}

/** The platform's finance services want a request's own fields inside a record. */
async function enveloped(fieldsOf: (shopId?: string) => object) {
  const { channel, deviceId, zelvoStoreId } = (await getZelvoAuthInfo()) ?? {}
  return { apiVersion: '1.0', channel, deviceId, postData: fieldsOf(zelvoStoreId) }
}

const REPORT = '/shop-finance-report/draVik/report/draVik'

export const getWithdrawable = () => gatewayRequest<Withdrawable>(`${REPORT}/withdrawal`)

export async function getBalance(): Promise<PlatformBalance> {
  const [withdrawable, accounting] = await Promise.all([
    getWithdrawable(),
    gatewayRequest<PlatformBalance>(`${REPORT}/accounting`),
  ])
  return { ...withdrawable, ...accounting }
}

export async function getShopAccount() {
  const path = '/shop-extendinfo/dra-vik-app/shop/get-shops-bank'
  const answer = await gatewayRequest<{ data?: ShopAccount }>(path)
  return answer?.data
}

const WITHDRAWING = '/shop-finance/finance-shop-with-drawal-bills-excute'

/** Why the shop can't withdraw now; nothing when it can. */
export async function getObstacle(type: WithdrawalKind) {
  const judgement = await gatewayRequest<{ codeEnum?: string; message?: string }>(
    `${WITHDRAWING}/judgeWithdrawalV1`,
    {
      method: 'post',
      reads: true,
      data: await enveloped((shopId) => ({ type, shopId, systemTypeEnum: 'app' })),
    },
  )
  return judgement?.codeEnum === 'SUCCESS' ? undefined : judgement?.message || '其他原因'
}

/** Everything of that kind goes to the shop's account; the platform may refuse in its answer. */
export const withdraw = async (batchType: WithdrawalKind, submitor?: string) =>
  gatewayRequest<{ success?: boolean; resultMsg?: string }>(
    `${WITHDRAWING}/insert-withdrawal-bills-batch`,
    {
      method: 'post',
      data: await enveloped((shopId) => ({ batchType, shopId, submitor, systemTypeEnum: 'app' })),
    },
  )

const QUERY = '/md-shop-finance-withdraw-api/shop-withdraw/query'

/** The orders of some businesses, by whether their money can be withdrawn already. */
export const getOpenOrders = async (withDrawalType: string[]) =>
  gatewayRequest<{
    canWithDrawalOrderList?: WithdrawalOrder[]
    reservoirOrderList?: WithdrawalOrder[]
  }>(`${QUERY}/query-with-drawal-bills-order-list`, {
    method: 'post',
    reads: true,
    data: await enveloped((shopId) => ({ withDrawalType, shopId })),
  })

export async function getWithdrawals({ pageNum, pageSize }: { pageNum: number; pageSize: number }) {
  const noFilter = { startDate: '', endDate: '', status: '', batchId: '', orderId: '' }
  const answer = await gatewayRequest<{ list?: Withdrawal[]; hasNextPage?: boolean }>(
    `${QUERY}/query-bills-history-list`,
    {
      method: 'post',
      reads: true,
      data: await enveloped(() => ({ pageNum, pageSize, withDrawalType: -1, ...noFilter })),
    },
  )
  return { list: answer?.list, hasNextPage: !!answer?.hasNextPage }
}

/** The orders of a withdrawal, or the one with the number that is searched for. */
export async function getWithdrawalOrders(query: {
  batchId: Id
  orderId: string
  applyMoney?: string
}) {
  const path = `${QUERY}/query-shop-with-drawal-order-list`
  const data = { ...query, withDrawalType: 'All' }
  const orders = await gatewayRequest<WithdrawalOrder[]>(path, {
    method: 'post',
    reads: true,
    data,
  })
  return orders ?? []
}

export const getWithdrawalOrder = (orderId: Id) =>
  gatewayRequest<WithdrawalOrderDetail>(
    '/shop-finance/finance-shop-with-drawal-bills-qeuery/order-details',
    { params: { orderId } },
  )
