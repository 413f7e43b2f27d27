import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'

/** Tells in words that purchase statements wait for the shop's payment; no data when none does. */
export const getStatementNotify = () =>
  post<{ remark?: string } | null>(`${BIZ.STORE_PRODUCT}/purchase/statement/fullScreen`)
