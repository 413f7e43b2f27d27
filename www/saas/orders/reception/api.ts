import type { Vehicle } from '@saas/customers/car/api'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'

/** An order that the shop still has to finish for a car. */
export interface UnfinishedOrder {
  orderId: Id
  /** The kind in words: "工单", "洗车单" or "销售单". */
  orderType: string
  orderCode: string
  /** In words too. */
  status: string
  arrivalDate?: string
}

export interface GreetedCar extends Vehicle {
  unfinishedOrders?: UnfinishedOrder[] | null
}

/** Who has come, with their cars. Without an id nobody is known by that number. */
export interface GreetedCustomer {
  customerId?: Id
  customerName?: string
  /** Their mobile number. */
  customerNum?: string
  vehicles?: GreetedCar[] | null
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
