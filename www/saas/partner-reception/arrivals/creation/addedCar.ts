import { eventName } from '@saas/frame/eventNames'
import type { ChosenCar } from '../receptionApi'

/** A car that the platform doesn't know as the customer's yet. */
export const CAR_ADDED = eventName<ChosenCar>('arrivalCarAdded')
