import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

export const PAY_TYPES = [
  { text: '微信', value: 'WECHAT', icon: 'icon-wechat' },
  { text: '支付宝', value: 'ALIPAY', icon: 'icon-alipay' },
  { text: '现金', value: 'CASH', icon: 'icon-cash' },
  { text: '银联', value: 'UNIONPAY', icon: 'icon-union-pay' },
  { text: '信用卡', value: 'CREDIT_CARD', icon: 'icon-credit-card' },
  { text: '转账', value: 'TRANSFER', icon: 'icon-transfer' },
]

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
