import { getCarInfo, plateOf } from '@saas/customers/car/api'
import { getCustomerInfo } from '@saas/customers/customer/api'
import type { Id } from '@saas/frame/types'
import type { CarOrder } from './order'

/** Who brings which car. */
export interface CustomerAndCar {
  customerId?: Id
  vehicleId?: Id
  /** As it was typed or scanned at the reception. It counts more than the car's record. */
  plateNumber?: string
}

type Fields = Partial<CarOrder>

/** What an order tells of its customer. It keeps what it has where their record is empty, or gone. */
export async function customerFields(customerId: Id): Promise<Fields> {
  const { name, phoneNumber } = (await getCustomerInfo(customerId)) ?? {}
  return {
    customerId,
    ...(name && { customerName: name }),
    ...(phoneNumber && { customerPhoneNumber: phoneNumber }),
  }
}

/** What a new order tells of those who came, with the record of their car. */
export async function customerAndCarFields({ customerId, vehicleId, plateNumber }: CustomerAndCar) {
  const [customer, car] = await Promise.all([
    customerId ? customerFields(customerId) : undefined,
    vehicleId ? getCarInfo(vehicleId) : undefined,
  ])
  const ofCar = car && {
    vehicleId: car.id,
    vehicleModel: car.vehicleModel,
    vehicleType: car.vehicleType,
    carPhoto: car.carPhoto,
    licensePlateNo: plateOf(car),
  }
  const fields: Fields = { ...customer, ...ofCar }
  if (plateNumber) fields.licensePlateNo = plateNumber
  return { fields, car }
}
