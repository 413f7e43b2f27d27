import type { ReceptionCar } from '@saas/customers/car/CarList.vue'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'

/** Who has come, with their cars. Without an id nobody is known by that number. */
export interface GreetedCustomer {
  customerId?: Id
  customerName?: string
  /** Their mobile number. */
  customerNum?: string
  vehicles?: ReceptionCar[] | null
}

const GREET = `${BIZ.STORE_CRM}/crm/mini/greet`

export const greetByPhone = async (phoneNum: string) =>
  (await post<GreetedCustomer | null>(`${GREET}/phoneNum`, { phoneNum })) ?? {}

/** Whose car may have this plate. */
export const greetByPlate = async (licensePlateNum: string) =>
  (await post<Pick<GreetedCustomer, 'customerName' | 'customerNum'>[] | null>(
    `${GREET}/plateNumber`,
    { licensePlateNum },
  )) ?? []
