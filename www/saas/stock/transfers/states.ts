import { COLORS } from '@saas/components/themeConstants'
import type { TransferOrder } from './api'

/** How far an order has come, by its `status`. */
export const TRANSFER_ORDER_STATUS = [
  { value: 'INTRANSIT', label: '调拨在途', status: 1 },
  { value: 'NORECEIPT', label: '到店未收货', status: 2 },
  { value: 'RECEIPTING', label: '收货中', status: 3 },
  { value: 'RECEIPTED', label: '收货完成', status: 4 },
]

export const ARRIVED = 2
/** From here on something has been received. */
export const RECEIVING = 3

/** Goods are here, and not all of them have been taken in. */
export const canReceive = ({
  status,
  skuNum = 0,
  skuTotalNum = 0,
}: Pick<TransferOrder, 'status' | 'skuNum' | 'skuTotalNum'>) =>
  status === ARRIVED || (status === RECEIVING && skuNum < skuTotalNum)

export const stateLabel = (status: number) =>
  TRANSFER_ORDER_STATUS.find((state) => state.status === status)?.label

export const stateColor = (status: number) => (status === RECEIVING ? COLORS.orange : COLORS.blue)
