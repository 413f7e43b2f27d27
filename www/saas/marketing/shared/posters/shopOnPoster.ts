import type { StoreRecord } from '@saas/frame/session/shops/api'
import { formatDate } from '@saas/frame/utils/timeUtils'

/** Where customers find the shop. */
export interface ShopOnPoster {
  name?: string | null
  address?: string | null
  hours?: string | null
  phone?: string | null
}

type ShopRecord = Partial<
  Pick<
    StoreRecord,
    'storeName' | 'fullAddress' | 'address' | 'openingEffectiveDate' | 'openingExpiryDate'
  >
>

/** Times of day come as "08:30", or as a moment of some day. */
const clock = (time?: string | null) =>
  /^\d\d?:\d\d/.exec(time ?? '')?.[0] ?? formatDate(time, 'HH:mm')

/** Of the shop's own record, or of what a coupon tells of it. */
export const shopOnPoster = (
  shop: ShopRecord | null | undefined,
  phone?: string | null,
): ShopOnPoster => ({
  name: shop?.storeName,
  address: [shop?.fullAddress, shop?.address].join(''),
  hours: [shop?.openingEffectiveDate, shop?.openingExpiryDate]
    .map(clock)
    .filter(Boolean)
    .join(' - '),
  phone,
})
