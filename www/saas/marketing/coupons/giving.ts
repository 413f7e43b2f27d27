import type { ChosenCustomer } from '@saas/customers/customer/chosenCustomer'
import type { Id } from '@saas/frame/types'
import { type Coupon, getCoupon } from './api'
import { leftOf } from './terms'

/** What a customer is given. */
export interface Gift extends ChosenCustomer {
  coupons: GivenCoupon[]
}

export type GivenCoupon = Coupon & {
  /** So many pieces of it. */
  num: number
}

export const mostOf = (coupon: Coupon) => Math.min(10, leftOf(coupon))

/** Why a customer can't get so many of it: some may have been given since it was picked. */
export function faultIn(coupon: GivenCoupon) {
  const most = mostOf(coupon)
  if (most < 1) return `${coupon.title}已送完`
  return coupon.num > most ? `${coupon.title}每次可送1至${most}张` : undefined
}

/** The coupons that were picked; those that had been chosen before keep their number. */
export const chosenOf = (picked: Coupon[], before: GivenCoupon[]): GivenCoupon[] =>
  picked.map((coupon) => ({
    ...coupon,
    num: before.find(({ id }) => String(id) === String(coupon.id))?.num ?? 1,
  }))

export async function beginGift({ id }: { id?: Id }): Promise<Gift | null> {
  if (!id) return { coupons: [] }
  const coupon = await getCoupon(id)
  return coupon && { coupons: chosenOf([coupon], []) }
}

interface Result {
  code: number | string
  message?: string
}

const GIVEN = 1000

/**
 * What remains of a gift that was refused, and why. The backend may have given some of the coupons:
 * the next attempt must not give these again.
 */
export function remainderOf(coupons: GivenCoupon[], failure: unknown) {
  const { data } = (failure ?? {}) as { data?: Result[] | null }
  const results = Array.isArray(data) ? data : []
  const isRefused = ({ code }: Result) => Number(code) !== GIVEN
  const reason = results.find(isRefused)?.message
  return {
    reason: reason && !results.every(isRefused) ? `部分优惠券已送出。${reason}` : reason,
    coupons:
      results.length === coupons.length
        ? coupons.filter((_, place) => isRefused(results[place]!))
        : coupons,
  }
}
