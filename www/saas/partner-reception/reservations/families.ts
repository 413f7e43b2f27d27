import { useShopStore } from '@saas/frame/session/shops/store'
import { USER_RESERVATION_TYPE } from '../values'
import { type Family, familyOf, type getUserReserveList } from './api'

/** The families of reservations as tabs; some shops have only customers of their own. */
export function familyTabs() {
  const type = Number(useShopStore().currentStore.type)
  return [2, 4, 5, 6].includes(type) ? USER_RESERVATION_TYPE : USER_RESERVATION_TYPE.slice(0, 1)
}

/** Where a reservation of that source stands, as far as the shop has such a list. */
export const listOf = (source: string): Family =>
  familyTabs().length > 1 ? familyOf(source) : 'saas'

export type CustomerReservations = Awaited<ReturnType<typeof getUserReserveList>>

/** The customer's reservations of one family. */
export const ofFamily = (found: CustomerReservations | undefined, family: string) =>
  found?.[`${familyOf(family)}ReserveList`] ?? []

/** As far as the shop sees it. */
export const hasReserved = (found?: CustomerReservations) =>
  familyTabs().some(({ value }) => ofFamily(found, value).length)
