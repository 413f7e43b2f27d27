import { arrivals } from './arrivals'
import { customers } from './customers'
import { frame } from './frame'
import { catalogues } from './catalogues'
import type { Handlers } from './http'
import { mall } from './mall'
import { orders } from './orders'
import { userCentre } from './userCentre'
import { suppliers } from './suppliers'
import { tasks } from './tasks'
import { transferOrders } from './transfers'

/** The three servers that the packages talk to, each by its path on the sandbox's address. */
export const backends: Record<string, Handlers> = {
  /** The store backend. */
  '/sandbox/store': {
    ...frame,
    ...customers,
    ...catalogues,
    ...tasks,
    ...transferOrders,
    ...suppliers,
    ...orders,
    ...userCentre,
  },
  /** The platform gateway. */
  '/sandbox/platform': arrivals,
  /** The malls' gateway. */
  '/sandbox/mall': mall,
}
