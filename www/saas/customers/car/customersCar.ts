import { type Customer, getCustomer } from '../customer/api'
import type { Vehicle } from './api'

/** What the address of a car's page names. */
export interface CarAddress {
  customerId: string
  id: string
}

export const carOf = (customer: Customer | undefined, id: string) =>
  customer?.vehicleVos?.find((car) => String(car.id) === id)

/** A customer with one of their cars; nothing when the car isn't theirs any more. */
export async function getCustomersCar({
  customerId,
  id,
}: CarAddress): Promise<{ owner: Customer; car: Vehicle } | undefined> {
  const owner = await getCustomer(customerId)
  const car = carOf(owner, id)
  return car && { owner, car }
}

export const titleOf = (owner: Customer | undefined) =>
  owner?.name ? `${owner.name}的车辆` : '车辆信息'
