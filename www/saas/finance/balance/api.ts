import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'

/** What customers have paid the shop online and the bank hasn't paid out yet. */
export interface ShopBalance {
  amount?: Yuan
  /** Absent while the shop has no bank card. */
  bankName?: string
  /** Only the card's last digits. */
  bankNo?: string
}

/** What a customer has paid online. */
export interface BalanceTradeOrder {
  id: Id
  orderId: Id
  orderNo: string
  businessCategoryCode: string
  businessCategoryName?: string
  amount: Yuan
  createTime?: string
  paymentModeName?: string
}

/** What the bank has paid out at a time, or is about to. */
export interface BalanceWithdrawal {
  withdrawalDate?: string
  bankName?: string
  bankNo?: string
  actualAmount?: Yuan
  deductionAmount?: Yuan
  status?: number
  /** Markup. */
  message?: string | null
  details: BalanceTradeOrder[]
  /** Its payments have been folded away. */
  isFolded?: boolean
}

/** In progress, or done. */
export type WithdrawalStatus = '1' | '2'

const WITHDRAWAL = `${BIZ.STORE_ORDER}/order/withdrawal`

export const withdrawalInfo = () => request<ShopBalance | null>(`${WITHDRAWAL}/withdrawalInfo`)

export const tradeOrderPageList = ({ pageNum }: { pageNum: number }) =>
  post<PageData<BalanceTradeOrder>>(`${WITHDRAWAL}/tradeOrderPageList`, { pageNum })

export const withdrawalOrderPageList = (data: { pageNum: number; status: WithdrawalStatus }) => {
  const { pageNum, status } = data
  return post<PageData<BalanceWithdrawal>>(
    `${WITHDRAWAL}/withdrawalOrderPageList`,
    { pageNum, status },
    { codes: { status: Number }, whole: { list: [{ details: [] }] } },
  )
}
