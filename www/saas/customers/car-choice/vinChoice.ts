import { eventName } from '@saas/frame/eventNames'
import type { CarModel } from '../car/api'

/** What the page that looks car models up by VIN leaves for the field that opened it. */
export const VIN_CARTYPE_SELECTED = eventName<{ vin: string; carType?: CarModel }>(
  'vin2cartypeSelected',
)
