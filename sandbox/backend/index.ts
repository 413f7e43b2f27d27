import { arrivals } from './arrivals'
import { cards } from './cards'
import { cars } from './cars'
import { construction, workshopService } from './construction'
import { cargoRights } from './cargoRights'
import { countSheets } from './countSheets'
import { customers } from './customers'
import { demandCars } from './demandCars'
import { demandParts } from './demandParts'
import { demandHandlers } from './demands'
import { frame } from './frame'
import { catalogues } from './catalogues'
import type { Handlers } from './http'
import { goods } from './goods'
import { goodsEditing } from './goodsEditing'
import { mall } from './mall'
import { mallCart } from './mallCart'
import { orders } from './orders'
import { uploads } from './uploads'
import { userCentre } from './userCentre'
import { payables } from './payables'
import { purchaseReturns } from './purchaseReturns'
import { purchases } from './purchases'
import { reports } from './reports'
import { receivables } from './receivables'
import { reception } from './reception'
import { settlement } from './settlement'
import { settlementOld } from './settlementOld'
import { statements } from './statements'
import { stockRecords } from './stock'
import { compensation, stockTaking } from './stockTaking'
import { suppliers } from './suppliers'
import { tasks } from './tasks'
import { transferOrders } from './transfers'

/**
 * The three servers that the packages talk to, each by its path on the sandbox's address, with the
 * features that it answers.
 */
export const backends: Record<string, Record<string, Handlers>> = {
  /** The store backend. */
  '/sandbox/store': {
    frame,
    customers,
    cars,
    cards,
    catalogues,
    tasks,
    transferOrders,
    stockRecords,
    stockTaking,
    countSheets,
    cargoRights,
    suppliers,
    purchases,
    purchaseReturns,
    statements,
    orders,
    construction,
    goods,
    goodsEditing,
    userCentre,
    reception,
    receivables,
    payables,
    reports,
  },
  /** The platform gateway. */
  '/sandbox/platform': { arrivals, workshopService, compensation },
  /** The malls' gateway. */
  '/sandbox/mall': {
    mall,
    uploads,
    demands: demandHandlers,
    demandCars,
    demandParts,
    mallCart,
    settlement,
    settlementOld,
  },
}
