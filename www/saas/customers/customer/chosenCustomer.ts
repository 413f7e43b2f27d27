import type { Id } from '@saas/frame/types'

export interface ChosenCustomer {
  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
}

/** For the field in which they were chosen: its rule asks for a text, also of somebody without any. */
export const chosenCustomerText = (chosen: ChosenCustomer) =>
  chosen.customerId
    ? [chosen.customerName, chosen.customerPhoneNumber].filter(Boolean).join(' ') || '-'
    : ''
