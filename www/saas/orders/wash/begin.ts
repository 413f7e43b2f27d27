import { getCarInfo, plateOf, type Vehicle } from '@saas/customers/car/api'
import type { Id } from '@saas/frame/types'
import { type Arrival, customerFields } from '../work/begin'
import { getWashOrder, type WashOrder } from './api'
import type { WashOrderDraft } from './submission'

/** What the form's address names: an order to change, or who brings which car. */
export interface WashTask extends Arrival {
  id?: Id
}

/** A wash order in its form. */
export interface OpenWashOrder {
  draft: WashOrderDraft
  /** As it was saved; a new one wasn't. */
  saved?: WashOrder
  /** The car that a new order is for. */
  car?: Vehicle
}

export const beginWashOrder = ({ id, ...arrival }: WashTask): Promise<OpenWashOrder> =>
  id ? reopen(id) : begin(arrival)

async function begin({ customerId, vehicleId, plateNumber }: Arrival): Promise<OpenWashOrder> {
  const [customer, car] = await Promise.all([
    customerId ? customerFields(customerId) : undefined,
    vehicleId ? getCarInfo(vehicleId) : undefined,
  ])
  const ofCar = car && {
    vehicleId: car.id,
    licensePlateNo: plateOf(car),
    vehicleModel: car.vehicleModel,
    vehicleType: car.vehicleType || 'A',
    carPhoto: car.carPhoto,
  }
  return {
    car,
    draft: {
      description: '',
      extraAmount: 0,
      reduceAmount: 0,
      licensePlateNo: plateNumber,
      serviceOrderItemResps: [],
      ...customer,
      ...ofCar,
    },
  }
}

async function reopen(id: Id): Promise<OpenWashOrder> {
  const saved = await getWashOrder(id)
  // Without the customer's record the order keeps the name that it has.
  const customer = saved.customerId ? await customerFields(saved.customerId).catch(() => ({})) : {}
  return { saved, draft: { ...saved, ...customer } }
}
