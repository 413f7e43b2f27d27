import { eventName } from '@saas/frame/eventNames'
import type { ReservationCarChoice } from '../api'
import type { UserCar } from './api'

export const RESERVATION_CAR_CHOSEN = eventName<ReservationCarChoice>('reservationCarChosen')

/** On purpose. */
export const noCar: ReservationCarChoice = {
  carId: null,
  carPlate: null,
  carType: null,
  carBrand: null,
  iconUrl: null,
}

/** One that the platform doesn't know, before it is typed in. */
export const newCar: ReservationCarChoice = { carId: '' }

export const choiceOf = (car: UserCar): ReservationCarChoice => ({
  carId: car.carId,
  carPlate: car.carPlate,
  carType: car.vehicle,
  carBrand: car.brand,
  iconUrl: car.iconUrl,
})

/** With which choice the page begins; nothing, when the customer's cars decide it. */
export function firstChoice(given: ReservationCarChoice): ReservationCarChoice | undefined {
  if (given.carId) return { ...given }
  if (given.carPlate) return { ...given, carId: '' }
  return given.carId === null ? noCar : undefined
}
