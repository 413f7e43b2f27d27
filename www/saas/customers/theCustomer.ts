import type { InjectionKey } from 'vue'
import type { useRecord } from '@shared/useRecord'
import type { Id } from '@saas/frame/types'
import type { CustomerInfo } from './customer/api'

/** The customer page's record. Its tabs show it too, and load it again after a change. */
export const theCustomer: InjectionKey<ReturnType<typeof useRecord<Id, CustomerInfo>>> =
  Symbol('the customer')
