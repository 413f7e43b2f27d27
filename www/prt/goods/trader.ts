import { apis } from '../frame/apis'
import { http, noLoading } from '../frame/http'

/** A seller in the mall. */
export interface TraderInfo {
  uid: string
  shopName: string
  /** The logo. */
  image?: string | null
  /** The platform itself. */
  isSelf?: boolean
  cityName?: string | null
  /** How many goods are on offer. */
  productCount?: number | null
}

export const getTrader = (traderId: string) =>
  http.ask<TraderInfo | null>(apis.getTraderInfoById, { traderId }, noLoading)
