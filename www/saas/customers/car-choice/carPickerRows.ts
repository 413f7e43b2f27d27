import type { Id } from '@saas/frame/types'
import type { CarOwner, PlateSearchHit } from '../car/api'

/** A car with one of its owners: who picks it knows for whom the order is. */
export interface CarPickerRow {
  /** Of the car and the owner; empty while nothing is chosen. */
  id: Id
  vehicleInfo: Partial<PlateSearchHit>
  /** Empty for a car without an owner. */
  customerInfo: Partial<CarOwner>
}

export const carPickerRows = (car: PlateSearchHit): CarPickerRow[] =>
  car.customList?.length
    ? car.customList.map((owner) => ({
        id: `${car.id}#${owner.customerId}`,
        vehicleInfo: car,
        customerInfo: owner,
      }))
    : [{ id: car.id, vehicleInfo: car, customerInfo: {} }]
