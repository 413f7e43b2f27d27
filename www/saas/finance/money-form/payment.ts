import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

/** Money that changed hands outside the app, as somebody records it. */
export interface Payment {
  amount: Fen
  /** One of `PAY_TYPES`. */
  paymentModeCode: string
  /** "YYYY-MM-DD HH:mm:ss" */
  paymentDate: string
  /** Who took the money, or paid it. */
  cashierId?: Id
  cashierName?: string
  /** Absent until "是" or "否" is chosen. */
  invoice?: boolean
  invoiceNo?: string
}
