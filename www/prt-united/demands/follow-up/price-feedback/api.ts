/*
 * Holds the two requests of the price feedback: a supplier search within one channel, and the
 * report, whose stocking fields take their types from what `stockingOf` returns.
 */
import { apis } from '../../../frame/apis'
import { http } from '../../../frame/http'
import type { Channel, stockingOf, Supplier } from './priceSource'

/**
 * The answer may be null, so callers need a fallback for an empty list.
 */
export const searchSupplier = (query: { channel: Channel['key']; keywords: string }) =>
  http.ask<Supplier[] | null>(apis.searchSupplier, query, { useLoading: false })

/** A quoted part can be had for less elsewhere. */
export interface PriceProblemReport extends ReturnType<typeof stockingOf> {
  /** In yuan, with two decimals. */
  betterSellPrice: string
  taxIncluded: 0 | 1
  remark: string
  priceProofImgList: string[]
  physicalImgList: string[]
  enquiryNo: string
  quoteItemInfoId?: string
  techContact?: string
  techId?: string
  techName?: string
  enquiryChannel?: string
}

export const reportPriceProblem = (report: PriceProblemReport) =>
  http.ask(apis.reportPriceProblem, report)
