import { isReleasedAnew } from '@shared/missingBundle'
import { oneAtATime } from '@shared/oneAtATime'
import { toastError } from '@saas/frame/request/errorHandler'
import { delay } from '@saas/frame/utils/commonUtils'

/** The home page is part of the first load: what a tap needs comes with it. */
async function fetched<Feature>(feature: Promise<Feature>): Promise<Feature> {
  try {
    return await feature
  } catch (failure) {
    if (await isReleasedAnew(failure)) location.reload()
    else toastError('页面加载失败，请稍后重试')
    throw failure
  }
}

/**
 * Busy until the host's scanner covers the page, and no longer: hosts may say nothing when it is left.
 */
export const openScanner = oneAtATime(async (onLookUp: () => void) => {
  const { scanQrcode } = await fetched(import('@saas/marketing/shared/scanQrcode'))
  const answer = scanQrcode(onLookUp)
  await Promise.race([answer, delay(1000)])
  return { answer }
})

/** The sheet for a code of the platform: a customer's is redeemed, a parcel's is signed for. */
export const loadScanPopup = async () =>
  (await fetched(import('@saas/partner-reception/service-codes/ScanPopup.vue'))).default
