import { baseDialog } from '../dialogs/baseDialog'
import { toast } from '../dialogs/toast'
import type { OvBridgeResult } from '../host/bridgeCall'
import type { OvBaseInfo } from '../host/partoraSdks'
import { useMallStore } from '../store'

interface LoginSettings {
  /** The tokens that the mall needs are there. */
  hasTokens: () => boolean
  /** The user has read why the login failed. */
  afterFailure: () => unknown
}

/** What the malls' logins have in common, whichever host they ask. */
export function createLogin({ hasTokens, afterFailure }: LoginSettings) {
  let pending: ReturnType<typeof setTimeout> | undefined

  /**
   * Says why the login failed. Of several failures in a row only the last is shown. A renewal that
   * fails says nothing: the request that needs it does.
   */
  function errTip(text: string) {
    if (!useMallStore().logining) return
    clearTimeout(pending)
    pending = setTimeout(async () => {
      await baseDialog({ title: '错误提示', text, confirmBtn: '知道了' }).catch(() => {})
      afterFailure()
    }, 800)
  }

  /** Runs a login, one at a time. It ends in every case: no page is shown before. */
  async function login(run: () => Promise<unknown> | void) {
    const store = useMallStore()
    if (store.logining) return false
    store.logining = true
    const waiting = toast('授权中...', { type: 'loading', duration: 2000 })
    try {
      await run()
    } catch (failure) {
      console.error('login failed', failure)
      if (!hasTokens()) errTip('登录失败，请稍后重试')
    }
    store.isLogin = hasTokens()
    waiting.clear()
    store.logining = false
    return store.isLogin
  }

  /** Keeps what the Partora app tells of its user and screen. */
  function takeBaseInfo({ error, data }: OvBridgeResult<OvBaseInfo>) {
    // Hosts give null for what they don't know.
    if (!error && data) {
      const store = useMallStore()
      store.prtToken = data.tokenV1 || ''
      store.prtTokenV2 = data.tokenV2 || ''
      store.loginType = data.loginType || store.loginType
      store.deviceId = data.deviceId || ''
      store.addressInfo = data.addressInfo || {}
      store.statusHeight = data.statusHeight || 0
      store.bottomAreaHeight = data.bottomAreaHeight || 0
    }
    if (error || !data || !hasTokens()) errTip(`${error?.message ?? ''}（获取基础信息失败）`)
  }

  return { errTip, login, takeBaseInfo }
}
