import { showFailToast } from 'vant'
import { hostTooOldFor } from '@saas/frame/host/hostGate'
import { openDraVikPage } from '@saas/frame/host/nativeBridge'
import { appConfig } from '@saas/frame/settings'
import { isInApp } from '@saas/frame/utils/commonUtils'

/** Opens the platform's after-sales centre, a page of the host's own. */
export async function goToAfterSaleEnter() {
  if (!isInApp()) return void showFailToast('请在app内使用此功能')
  if (hostTooOldFor('afterSales')) {
    return void showFailToast('售后中心功能将在10月30号正式开放使用，请手动更新App后进行使用')
  }
  try {
    await openDraVikPage({ url: appConfig.afterSaleUrl })
  } catch {
    // The request layer has said why.
  }
}
