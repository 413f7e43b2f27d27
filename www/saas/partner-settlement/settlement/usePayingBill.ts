import { recordName } from '@shared/recordName'
import type { Reloadable } from '@shared/useRecord'
import { payInHost } from '@saas/frame/host/payInHost'
import type { Id } from '@saas/frame/types'
import { getBillPayStatus, payBill, type PlatformBill } from './api'

/** Pays a bill, from its row or from its page; `bills` tells what became of it when nobody knows. */
export const usePayingBill = (
  id: () => Id | undefined,
  bills: Reloadable,
  onPaid?: () => unknown,
) =>
  payInHost<PlatformBill>({
    record: () => recordName('platformBill', id()),
    loading: bills,
    start: ({ shopPayoffId }) => payBill(shopPayoffId),
    query: (_, { shopPayoffId }) => getBillPayStatus(shopPayoffId),
    onPaid(bill) {
      // Row and page show the same record, also while it isn't loaded again: nobody pays it twice.
      bill.accValue = true
      return onPaid?.()
    },
  })
