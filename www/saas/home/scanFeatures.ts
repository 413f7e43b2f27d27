import { throttle } from '@saas/frame/utils/commonUtils'

/** Hosts may say nothing when their scanner is left: only a double tap is sure to be one too many. */
const once = throttle((scan: () => Promise<string | undefined>) => scan(), 1000)

/**
 * Scans the code of a coupon, an activity order or a member card and opens it. Gives back the code
 * when it is none of these. The home page is part of the first load: what a tap needs comes with it.
 */
export async function scanQrcode(): Promise<string | undefined> {
  const features = await import('@saas/marketing/shared/scanQrcode')
  return once(features.scanQrcode)
}

/** The sheet for a code of the platform: a customer's is redeemed, a parcel's is signed for. */
export const loadScanPopup = async () =>
  (await import('@saas/partner-reception/service-codes/ScanPopup.vue')).default
