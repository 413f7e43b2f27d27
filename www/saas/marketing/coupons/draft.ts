import { useShopStore } from '@saas/frame/session/shops/store'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { type Coupon, type CouponType, getCoupon } from './api'
import { couponTypes } from './states'

/** A coupon in its form. What a switch turns off stays typed, but doesn't count. */
export interface CouponForm {
  id?: Id
  couponType: CouponType
  title: string
  contentValue: Yuan | ''
  amountLimit: boolean
  conditionLimit: Yuan | ''
  relativeDaysNum: number | ''
  remark: string
  numLimit: boolean
  grantNumber: number | ''
  allowGet: boolean
  status: boolean
  sendNumber?: number
  occupyNum?: number
}

/** Customers have it: what they have been promised stays. */
export const isIssued = ({ sendNumber, occupyNum }: CouponForm) => !!(sendNumber || occupyNum)

/** What customers would have to spend is less than they would save. */
export const isThresholdTooLow = ({ conditionLimit, contentValue }: CouponForm) =>
  conditionLimit !== '' && conditionLimit < Number(contentValue)

async function newCoupon(): Promise<CouponForm> {
  const shops = useShopStore()
  // Customers read its name in the rules.
  await shops.getDetailById()
  return {
    couponType: 1,
    title: '',
    contentValue: '',
    amountLimit: true,
    conditionLimit: '',
    relativeDaysNum: '',
    remark: `此优惠券仅限在【${shops.currentStore.storeName}】使用，不可叠加`,
    numLimit: true,
    grantNumber: '',
    allowGet: true,
    status: true,
  }
}

const NO_LIMIT = -1

function formOf(coupon: Coupon): CouponForm {
  const { conditionLimit, grantNumber } = coupon
  return {
    ...coupon,
    amountLimit: conditionLimit > 0,
    conditionLimit: conditionLimit > 0 ? conditionLimit : '',
    numLimit: grantNumber !== NO_LIMIT,
    grantNumber: grantNumber === NO_LIMIT ? '' : grantNumber,
    remark: coupon.remark ?? '',
    allowGet: !!coupon.allowGet,
    status: !!coupon.status,
  }
}

export async function beginCoupon({ id }: { id?: Id }) {
  if (!id) return newCoupon()
  const coupon = await getCoupon(id)
  return coupon && formOf(coupon)
}

/** The form as it is saved. */
export const couponOf = (form: CouponForm) => ({
  ...form,
  conditionLimit: form.amountLimit ? form.conditionLimit : NO_LIMIT,
  grantNumber: form.numLimit ? form.grantNumber : NO_LIMIT,
  allowGet: Number(form.allowGet),
  status: form.status ? (1 as const) : (0 as const),
  couponPurpose: couponTypes.find(({ value }) => value === form.couponType)?.label,
  isEdit: !!form.id,
  // What every coupon of a shop is: money off, for some days from the day it was got, for anything.
  type: 0,
  validityType: 1,
  scopeType: 0,
})
