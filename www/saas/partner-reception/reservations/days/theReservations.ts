import type { InjectionKey } from 'vue'
import type { useRecord } from '@shared/useRecord'
import type { CustomerReservations } from '../families'

/** All of a customer's; each tab shows those of one family. */
export const theReservations: InjectionKey<
  ReturnType<typeof useRecord<string, CustomerReservations>>
> = Symbol('the reservations of a customer')
