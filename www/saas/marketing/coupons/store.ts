import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { type Coupon, getCoupons, getCustomersCoupons, getIssuedCoupons } from './api'

/** Those in use, or those that aren't. */
export const useCouponsStore = (status: Coupon['status']) =>
  defineStore(`coupon/${status}`, () =>
    usePagedList(getCoupons, { search: { status, couponType: 3 } }),
  )()

/** The list's tab. A saved coupon is shown on its own. */
export const useCouponTab = defineStore('coupon/tab', {
  state: () => ({ status: 1 as Coupon['status'] }),
})

/** The picker's own: the list keeps its place. */
export const usePickableCouponsStore = defineStore('coupon/pickable', () =>
  usePagedList(getCoupons),
)

/** Pieces of one coupon. */
export const useIssuedCouponsStore = defineStore('coupon/issued', () =>
  usePagedList(getIssuedCoupons, { rowKey: 'code' }),
)

/** What one customer has got. */
export const useCustomersCouponsStore = defineStore('coupon/ofCustomer', () =>
  usePagedList(getCustomersCoupons, { firstPage: 1, rowKey: 'code' }),
)
