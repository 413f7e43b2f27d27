import { hostHas } from '../host/hostGate'
import { hideNavigationBarBackButton } from '../host/nativeBridge'
import { CUserInfo } from '../utils/commonUtils'

/** The pages of the tab bar: there is nothing to go back to. */
const rootPages: unknown[] = ['home', 'userCenter', 'customerMarket', 'taskList']

/**
 * Hides the host's back button on the root pages, in hosts that show only this app. Whatever goes
 * wrong, the button stays as it was.
 */
export async function applyBackButtonRule({
  hide = true,
  pageName,
}: { hide?: boolean; pageName?: unknown } = {}) {
  try {
    if (!hostHas('backButton') || !CUserInfo.getLocal('saasOnly')) return
    await hideNavigationBarBackButton({ hide: hide && rootPages.includes(pageName) })
  } catch {
    // Told above.
  }
}
