import { applications } from './afterSales/applications'
import { afterSalesCases } from './afterSales/cases'
import { afterSalesComplaints } from './afterSales/complaints'
import { appointmentHandlers } from './appointments'
import { arrivalOrders, arrivals } from './arrivals'
import { arrivalCreation } from './arrivals/creation'
import { balance } from './balance'
import { cards } from './cards'
import { cardTemplates } from './cardTemplates'
import { cargoRights } from './cargoRights'
import { caring } from './caring'
import { cars } from './cars'
import { catalogues } from './catalogues'
import { construction, workshopService } from './construction'
import { countSheets } from './countSheets'
import { customers } from './customers'
import { demandCars } from './demandCars'
import { demandParts } from './demandParts'
import { demandHandlers } from './demands'
import { distribution } from './distribution'
import { fitment } from './fitment'
import { frame } from './frame'
import { goods } from './goods'
import { goodsEditing } from './goodsEditing'
import type { Handlers } from './http'
import { mall } from './mall'
import { mallCart } from './mallCart'
import { marketing } from './marketing'
import { goodsDetails } from './olderMall/details'
import { goodsSearch } from './olderMall/search'
import { orders } from './orders'
import { payables } from './payables'
import { photos } from './photos'
import { platformConstruction, platformOrders } from './platformOrders'
import { platformSettlement } from './platformSettlement'
import { purchaseReturns } from './purchaseReturns'
import { purchases } from './purchases'
import { rebates } from './rebates'
import { receivables } from './receivables'
import { reception } from './reception'
import { reports } from './reports'
import { reservationHandlers } from './reservations'
import { serviceCodes } from './serviceCodes'
import { settlement } from './settlement'
import { settlementOld } from './settlementOld'
import { statements } from './statements'
import { stockRecords } from './stock'
import { stockTaking } from './stockTaking'
import { storedValue } from './storedValue'
import { suppliers } from './suppliers'
import { tasks } from './tasks'
import { transferOrders } from './transfers'
import { uploads } from './uploads'
import { userCentre } from './userCentre'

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
    cardTemplates,
    catalogues,
    caring,
    appointmentHandlers,
    tasks,
    transferOrders,
    distribution,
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
    platformConstruction,
    goods,
    goodsEditing,
    fitment,
    userCentre,
    reception,
    arrivalOrders,
    receivables,
    payables,
    storedValue,
    balance,
    reports,
    ...marketing,
  },
  /** The platform gateway. */
  '/sandbox/platform': {
    arrivals,
    arrivalCreation,
    reservationHandlers,
    workshopService,
    platformOrders,
    photos,
    serviceCodes,
    platformSettlement,
  },
  /** The malls' gateway. */
  '/sandbox/mall': {
    mall,
    uploads,
    demands: demandHandlers,
    demandCars,
    demandParts,
    mallCart,
    goodsSearch,
    goodsDetails,
    settlement,
    settlementOld,
    rebates,
    afterSalesCases,
    afterSalesComplaints,
    applications,
  },
}
