import { confirmThenSend } from '@shared/confirmThenSend'
import { recordName } from '@shared/recordName'
import { useChange } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import { confirmReconciliation } from './api'

/** The shop agrees to what the platform wants to pay for an order. */
export const useReconciling = (orderNo: () => string, loading: Reloadable) =>
  useChange(
    () => recordName('reconciliation', orderNo()),
    () =>
      confirmThenSend({
        question: '是否确认对账单？',
        send: () => confirmReconciliation(orderNo()),
        toast: '成功',
        goOn: loading.reload,
      }),
    loading,
  )
