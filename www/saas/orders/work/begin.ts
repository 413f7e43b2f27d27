import type { Vehicle } from '@saas/customers/car/api'
import type { Id } from '@saas/frame/types'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'
import { type CustomerAndCar, customerAndCarFields, customerFields } from '../customerAndCar'
import { copied } from '../lines/line'
import type { OpenOrder } from '../mergeOrder'
import { getWorkOrder, getWorkOrderAfterObsolete, type WorkOrder } from './api'
import type { WorkOrderDraft } from './submission'

/** An order in its form. */
export interface OpenWorkOrder extends OpenOrder {
  draft: WorkOrderDraft
  saved?: WorkOrder
  /** The car that a new order is for. */
  car?: Vehicle
}

/** What a new order tells of those who came, with the record of their car. */
export async function workOrderFields(customerAndCar: CustomerAndCar) {
  const { fields, car } = await customerAndCarFields(customerAndCar)
  const ofCar: Partial<WorkOrder> | undefined = car && {
    mileage: Number(car.drivenDistance) || undefined,
    insuranceCompanyName: car.insuranceCompany,
    insuranceExpiryDate: car.expiryDate,
    nextMaintainDate: car.nextMaintenanceDate,
  }
  return { fields: { ...fields, ...ofCar }, car }
}

export async function beginWorkOrder(customerAndCar: CustomerAndCar): Promise<OpenWorkOrder> {
  const arrivalTime = parseTime2Str()
  const { fields, car } = await workOrderFields(customerAndCar)
  return {
    car,
    draft: {
      arrivalTime,
      oldProcess: 'MDHS',
      businessCategoryCode: 'BY',
      businessCategoryName: '保养',
      extraAmount: 0,
      reduceAmount: 0,
      description: '',
      serviceOrderItemResps: [],
      goodsItemResps: [],
      ...fields,
    },
  }
}

interface SavedWorkOrder {
  id: Id
  /** The sheet that was voided, for which the order has to be edited. */
  cargoRightsId?: Id
}

export const getSavedWorkOrder = ({ id, cargoRightsId }: SavedWorkOrder) =>
  cargoRightsId ? getWorkOrderAfterObsolete(cargoRightsId) : getWorkOrder(id)

export async function reopenWorkOrder(task: SavedWorkOrder): Promise<OpenWorkOrder | undefined> {
  const saved = await getSavedWorkOrder(task)
  if (!saved) return undefined
  // Without the customer's record the order keeps the name that it has.
  const customer = saved.customerId && (await customerFields(saved.customerId).catch(() => ({})))
  return {
    saved,
    draft: {
      ...saved,
      ...(customer as object),
      serviceOrderItemResps: copied(saved.serviceOrderItemResps),
      goodsItemResps: copied(saved.goodsItemResps),
    },
  }
}
