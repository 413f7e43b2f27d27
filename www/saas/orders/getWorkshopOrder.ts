import type { Id } from '@saas/frame/types'
import { getConstruction } from './construction/api'
import { getWashOrder } from './wash/api'
import { getWorkOrder } from './work/api'
import type { WorkshopOrder, WorkshopType } from './workshopOrder'

interface OrderKey {
  id?: Id
  /** The number of its construction: only this leads to an order of the platform. */
  serviceWorkNo?: string
}

const loaders: Record<WorkshopType, (order: OrderKey) => Promise<WorkshopOrder>> = {
  work: ({ id }) => getWorkOrder(id!),
  wash: ({ id }) => getWashOrder(id!),
  construction: async ({ serviceWorkNo }) => (await getConstruction(serviceWorkNo!))?.order,
}

/** What the workshop has to do for an order. */
export const getWorkshopOrder = (type: WorkshopType, order: OrderKey) => loaders[type](order)
