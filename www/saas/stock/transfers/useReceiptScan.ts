import { useHostDialog } from '@shared/useHostDialog'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import { scanCode } from '@saas/frame/host/nativeBridge'

/** Gives what scans goods of an order and shows them for receipt, unless the user cancels. */
export function useReceiptScan() {
  const isShown = useIsShown()

  return useHostDialog(async (distributionId: string, open: 'push' | 'replace') => {
    const qrcode = await scanCode().catch(() => undefined)
    if (!qrcode || !isShown.value) return
    // The count gives a code that is scanned again another address.
    const { scanTimes = -1 } = core.router.currentRoute.value.query
    await core.router[open]({
      name: 'transferOrderReceipt',
      query: { distributionId, type: 2, qrcode, scanTimes: Number(scanTimes) + 1 },
    })
  })
}
