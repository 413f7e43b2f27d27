import { oneAtATime } from '@shared/oneAtATime'
import { core } from '@saas/frame/core'
import { scanCode } from '@saas/frame/host/nativeBridge'

/** Scans goods of an order and shows them for receipt. Gives false when the user cancels. */
export const scanReceipt = oneAtATime(async (distributionId: string, open: 'push' | 'replace') => {
  const qrcode = await scanCode().catch(() => undefined)
  if (!qrcode) return false
  // The count gives a code that is scanned again another address.
  const { scanTimes = -1 } = core.router.currentRoute.value.query
  await core.router[open]({
    name: 'transferOrderReceipt',
    query: { distributionId, type: 2, qrcode, scanTimes: Number(scanTimes) + 1 },
  })
  return true
})
