import type { PlatformBill } from './api'

/** Who owes a bill, how far its payment is, and whether the shop can pay it. */
export function billState({ backMoney, payOffStatus, accValue }: PlatformBill) {
  const due = Number(backMoney) || 0
  const isOurs = due > 0
  const isOpen = isOurs && payOffStatus === '未付款'
  const state = !due ? '无需付款' : isOpen && accValue ? '已付款/未审核' : (payOffStatus ?? '')
  return { isOurs, state, canPay: isOpen && !accValue }
}
