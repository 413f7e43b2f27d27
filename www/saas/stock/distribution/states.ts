import type { State } from '@shared/stateOf'
import type { ReceiptStatus } from './api'

export const receiptStates: State<ReceiptStatus>[] = [
  { value: 'Sent', label: '未收货' },
  { value: 'PartialReceipted', label: '部分收货' },
  { value: 'Receipted', label: '已收货', color: 'var(--done)' },
]
