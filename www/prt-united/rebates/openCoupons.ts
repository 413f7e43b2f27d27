import { toast } from '@mall/dialogs/toast'
import { getPrtVersion, isOlvaneHost, isPrtHost } from '@mall/host/ua'
import { compareVersion } from '@mall/utils/compareVersion'
import { env } from '../frame/env'
import { goNative } from '../frame/nativeApi'

/** Shows the shop's coupons, which only the Partora app has: its older versions have no page for them. */
export function openCoupons() {
  if (isPrtHost() && !compareVersion(getPrtVersion(), '6.15')) toast('请升级最新app')
  else void goNative({ url: isOlvaneHost() ? env.prtDownloadUrl : 'prt://coupon' })
}
