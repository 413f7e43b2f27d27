import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
import type { Yuan } from '@saas/frame/utils/money'

/** What customers have paid the shop online and the bank hasn't paid out yet. */
export interface ShopBalance {
  amount?: Yuan
  /** Absent while the shop has no bank card. */
  bankName?: string
  /** Only the card's last digits. */
  bankNo?: string
}

export const withdrawalInfo = () =>
  request<ShopBalance | null>(`${BIZ.STORE_ORDER}/order/withdrawal/withdrawalInfo`)
