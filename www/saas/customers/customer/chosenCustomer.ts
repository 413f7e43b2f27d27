import type { Id } from '@saas/frame/types'
import type { CustomerListItem } from './api'

export interface ChosenCustomer {
  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
}

/** What a form keeps of the picker's choice. */
export const chosenCustomer = ({ id, name, phoneNumber }: CustomerListItem) => ({
  customerId: id,
  customerName: name,
  customerPhoneNumber: phoneNumber,
})

/** For the field in which they were chosen: its rule asks for a text, also of somebody without any. */
export const chosenCustomerText = (chosen: ChosenCustomer) =>
  chosen.customerId
    ? [chosen.customerName, chosen.customerPhoneNumber].filter(Boolean).join(' ') || '-'
    : ''
