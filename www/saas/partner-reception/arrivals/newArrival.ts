import { confirmed } from '@shared/confirmed'
import { BIZ } from '@saas/frame/apiPrefixes'
import { core } from '@saas/frame/core'
import { post } from '@saas/frame/request/requestFactory'
import { given } from '@saas/frame/utils/given'
import type { ArriveAssociate } from './bindingApi'

interface PlateHits {
  list?: { customList?: { phoneNumber?: string | null }[] | null }[] | null
}

/** Whether the plate is registered in the shop under another customer's phone. */
export async function fetchChangeCustomer(order: { plateNumber: string; buyerTel: string }) {
  const hits = await post<PlateHits | null>(`${BIZ.STORE_CRM}/crm/mini/vehicle/searchByNumber`, {
    pageNum: 0,
    pageSize: 20,
    search: order.plateNumber,
  })
  const phone = hits?.list?.[0]?.customList?.[0]?.phoneNumber
  return !!phone && phone !== order.buyerTel
}

/**
 * Tells later whether the user has left the page that they are on now. A task's action is loaded with the
 * tap: too late for `useIsShown`, which has to be called in a setup.
 */
export function pageLeft() {
  const { currentRoute } = core.router
  const page = currentRoute.value
  return () => currentRoute.value !== page
}

/**
 * Goes on to where the order's car gets an arrival record; to its change of owner, if need be.
 * Gives false when the user rather stays, or has left by then.
 */
export async function openNewArrival(
  { orderId, type, userTel, carPlate }: ArriveAssociate,
  hasLeft: () => boolean,
) {
  const changesOwner =
    given(userTel) &&
    given(carPlate) &&
    (await fetchChangeCustomer({ plateNumber: carPlate, buyerTel: userTel }))
  if (hasLeft()) return false
  if (changesOwner && !(await confirmed({ message: '车牌本店已存在是否要变更车主?' }))) return false
  await core.router.push(
    changesOwner
      ? { name: 'changeCarOwner', params: { orderId, type } }
      : { name: 'createArriveRecord', query: { orderId, type } },
  )
  return true
}
