/*
 * Loads an order by the kind and ids in its address and returns its services, or an empty list if
 * it has none.
 */
import { getPlainConstruction } from '../construction/api'
import { getPlainWashOrder } from '../wash/api'
import { getPlainWorkOrder } from '../work/api'
import type { WorkshopOrder, WorkshopService, WorkshopType } from '../workshopOrder'

interface OrderKey {
  type: WorkshopType
  id?: string
  cId?: string
}

/**
 * A construction is found by `cId`, the others by `id`; the caller must supply the matching one.
 */
const loaders: Record<WorkshopType, (order: OrderKey) => Promise<WorkshopOrder>> = {
  work: ({ id }) => getPlainWorkOrder(id!),
  wash: ({ id }) => getPlainWashOrder(id!),
  construction: async ({ cId }) => (await getPlainConstruction(cId!)).order,
}

/** What the workshop has to do for the order that the address names. */
export const getServices = async (order: OrderKey): Promise<WorkshopService[]> =>
  (await loaders[order.type](order)).serviceOrderItemResps ?? []
