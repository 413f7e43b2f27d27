export interface PaymentType {
  /** 1: online. Anything else is paid on delivery. */
  paymentMethodId: number
  paymentMethodName: string
}

export const isOnline = (payment?: PaymentType) => payment?.paymentMethodId === 1

/** Of goods that are delivered, not fetched. */
export const arrivalTip = (payment?: PaymentType) =>
  isOnline(payment)
    ? '订单支付时间可能会影响预计送达时间，请尽快下单并支付'
    : '订单下单时间可能会影响预计送达时间，请尽快下单'
