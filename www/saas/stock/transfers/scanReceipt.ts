import { core } from '@saas/frame/core'
import { scanCode } from '@saas/frame/host/nativeBridge'

/** Scans goods of an order and shows them for receipt. Gives false when the user cancels. */
export async function scanReceipt(distributionId: string, open: 'push' | 'replace') {
  const scan = await scanCode().catch(() => undefined)
  if (!scan?.data) return false
  // The count gives a code that is scanned again another address.
  const { scanTimes = -1 } = core.router.currentRoute.value.query
  await core.router[open]({
    name: 'transferOrderReceipt',
    query: { distributionId, type: 2, qrcode: scan.data, scanTimes: Number(scanTimes) + 1 },
  })
  return true
}
