import { COLORS } from '@saas/components/themeConstants'
import { TRANSFER_ORDER_STATUS } from '@saas/frame/values/stock'

/** How far an order has come. `TRANSFER_ORDER_STATUS` has the words for these numbers. */
export const ARRIVED = 2
/** From here on something has been received. */
export const RECEIVING = 3

export const stateLabel = (status: number) =>
  TRANSFER_ORDER_STATUS.find((state) => state.status === status)?.label

export const stateColor = (status: number) => (status === RECEIVING ? COLORS.orange : COLORS.blue)
