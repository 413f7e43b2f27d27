import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'

/** What a customer has paid in advance, with what the shop gave on top. */
export interface ValueCardBalance {
  amount: Yuan
}

export const queryAmount = (customerId: Id) =>
  post<ValueCardBalance>(`${BIZ.STORE_MARKETING}/mini/valueCard/customer/queryAmount`, {
    customerId,
  })
