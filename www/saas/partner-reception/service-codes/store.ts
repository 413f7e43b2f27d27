import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getVerifications } from './api'

/** The redeemed codes, and those whose order still lacks its photos. */
const kinds = { verified: 0, frozen: 1 }

export type VerificationKind = keyof typeof kinds

export const useVerificationStore = (kind: VerificationKind) =>
  defineStore(`zelvo/verification/${kind}`, () =>
    usePagedList(getVerifications, {
      search: { status: kinds[kind] },
      pageKey: 'pageIndex',
      firstPage: 1,
      rowKey: 'orderId',
    }),
  )()
