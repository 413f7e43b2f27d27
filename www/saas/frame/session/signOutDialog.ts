import { closeDialog, showConfirmDialog } from 'vant'
import 'vant/es/dialog/style'
import { hostHas } from '../host/hostGate'
import { closeWebView, saasLogout } from '../host/nativeBridge'

/** Tells a host's user that they are signed out. Resolves with true when they want to sign in again. */
export async function askToSignIn(title: string): Promise<boolean> {
  closeDialog()
  try {
    await showConfirmDialog({
      title,
      message: '请点击重新登录按钮恢复使用',
      confirmButtonText: '重新登录',
      cancelButtonText: '退出',
      // Behind the dialog lies an app without a user.
      closeOnPopstate: false,
    })
    return true
  } catch {
    await (hostHas('logout') ? saasLogout() : closeWebView()).catch(() => {})
    return false
  }
}
