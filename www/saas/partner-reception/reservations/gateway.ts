import { makeWhole, type Whole } from '@shared/makeWhole'
import type { Codes } from '@shared/readCodes'
import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Query } from '@saas/frame/request/requestFactory'

/** Of everything that the shop does by itself. */
export const channel = 101

export const RESERVE = `${BIZ.ZELVO_CUSTOMER}/brand-shop/reserve`

/** Reads what may be empty: for a shop that the platform doesn't know it is. */
export async function read<Answer>(
  action: string,
  params: Query | undefined,
  whole: Whole,
  codes?: Codes,
) {
  const answer = await gatewayRequest(`${RESERVE}/${action}`, { params, codes })
  return makeWhole(answer, whole) as Answer
}

export const send = (action: string, data: object) =>
  gatewayRequest(`${RESERVE}/${action}`, { method: 'post', data })

/** What pages count on in a group of orders. */
export const orderGroup = { waitReserveOrderList: [{ productList: [] }] }
