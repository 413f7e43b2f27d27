import type { Vehicle } from '@saas/customers/car/api'
import type { Id } from '@saas/frame/types'
import { type CustomerAndCar, customerAndCarFields, customerFields } from '../customerAndCar'
import { copied } from '../lines/line'
import type { OpenOrder } from '../mergeOrder'
import { getWashOrder, type WashOrder } from './api'
import type { WashOrderDraft } from './submission'

/** What the form's address names: an order to change, or who brings which car. */
export interface WashTask extends CustomerAndCar {
  id?: Id
}

/** A wash order in its form. */
export interface OpenWashOrder extends OpenOrder {
  draft: WashOrderDraft
  saved?: WashOrder
  /** The car that a new order is for. */
  car?: Vehicle
}

export const beginWashOrder = ({
  id,
  ...customerAndCar
}: WashTask): Promise<OpenWashOrder | undefined> => (id ? reopen(id) : begin(customerAndCar))

async function begin(customerAndCar: CustomerAndCar): Promise<OpenWashOrder> {
  const { fields, car } = await customerAndCarFields(customerAndCar)
  return {
    car,
    draft: {
      description: '',
      extraAmount: 0,
      reduceAmount: 0,
      serviceOrderItemResps: [],
      ...fields,
      ...(car && { vehicleType: car.vehicleType || 'A' }),
    },
  }
}

async function reopen(id: Id): Promise<OpenWashOrder | undefined> {
  const saved = await getWashOrder(id)
  if (!saved) return undefined
  // Without the customer's record the order keeps the name that it has.
  const customer = saved.customerId ? await customerFields(saved.customerId).catch(() => ({})) : {}
  const [licensePlateFlag = '', ...number] = saved.licensePlateNo ?? ''
  const plate = { licensePlateFlag, licensePlateNumber: number.join('') }
  const serviceOrderItemResps = copied(saved.serviceOrderItemResps)
  return { saved, draft: { ...saved, ...customer, ...plate, serviceOrderItemResps } }
}
