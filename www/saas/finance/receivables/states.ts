import type { ReceivingDetail } from './api'

/** Flash sales are paid by the customers themselves. */
export const canCollect = ({
  type,
  paymentStatusName,
  businessCategoryCode,
}: Pick<ReceivingDetail, 'type' | 'paymentStatusName' | 'businessCategoryCode'>) =>
  type === 0 && paymentStatusName !== '已结清' && businessCategoryCode !== 'SECKILL_ACTIVITY_ORDER'
