import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import type { AnyDemand } from '../states'

/** A demand as lists show it. */
export interface DemandSummary extends AnyDemand {
  /** "2027-01-01 09:30:00" */
  creatime: string
  technicianName?: string
  /** How long the quotes are still valid, in ms. */
  validTimeStamp?: number
  logoUrl?: string
  vinCode?: string
  carType?: string
  /** Names of the parts. */
  partList?: string[] | null
  /** Parts asked for, quoted and not; bought and not. */
  partNum?: number
  quoted?: number
  notQuot?: number
  purchasinged?: number
  notPurchasing?: number
  /** Purchase orders made from it. */
  purchasingNum?: number
  orders?: { orderNo: string }[] | null
  /** The shop may report that it bought the parts elsewhere. */
  allowPurchaseReport?: boolean
}

/** Which demands a list shows. Times are "2027-01-01 00:00:00", or empty. */
export interface DemandFilter {
  beginTime: string
  endTime: string
  /** Accounts of those who made the demands. */
  originators: string[]
}

export type DemandTab = 'ALL' | 'NOT_QUOTED' | 'QUOTED' | 'CLOSE'

export interface DemandQuery extends DemandFilter {
  status: DemandTab
  /** A text to look for. */
  likeContent: string
  vinCode?: string
  pageSize: number
}

/** The newest demands first; the next ones are those made up to the last one's time. */
export const queryList = (query: DemandQuery) =>
  http.ask<DemandSummary[] | null>(apis.queryList, query, silent)

export interface DemandCounts {
  notQuoteCount?: number
  quotedCount?: number
}

export const demandStatusCount = (filter: DemandFilter & { likeContent: string }) =>
  http.ask<DemandCounts | null>(apis.demandStatusCount, filter, silent)

export interface Employee {
  accountId?: number | string
  accountName?: string
}

export const getEmployeeInfo = (shop: { shopId?: string; channel?: string }) =>
  http.ask<Employee[] | null>(apis.getEmployeeInfo, shop, silent)

/** The user's own demands that the mall's service may be asked about. */
export const queryDemandListCustomerService = (technicianId?: string) =>
  http.ask<DemandSummary[] | null>(apis.queryDemandListCustomerService, { technicianId })
