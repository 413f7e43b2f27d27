import { core } from '@mall/core'
import { isInApp, isPrtH5, isPrtHost, isPrtInOv, isPrtNotInOv } from '@mall/host/ua'
import { closePage } from '../nativeApi'
import { scTrack } from '../scTrack'
import { browserLogin, h5SiteLogin, signInAnew } from './browser'
import { login } from './common'
import { getPrtBaseInfo, getPrtTokens, prtWebViewLogin } from './partoraApp'
import { getToken, shopAppLogin } from './shopApp'

export { keepTokens, keepUser } from './browser'

function askHost() {
  if (isInApp()) return shopAppLogin()
  if (isPrtInOv()) return getPrtBaseInfo()
  if (isPrtNotInOv()) return prtWebViewLogin()
  return isPrtH5() ? h5SiteLogin() : browserLogin()
}

/** Signs the user in as the host says. False when that fails, or when a login is running already. */
export async function toLogin() {
  const isLogin = await login(askHost)
  if (isLogin) scTrack('LoginEnd')
  return isLogin
}

/** Fetches fresh tokens; the user stays signed in. */
export async function refreshToken() {
  if (isInApp()) await getToken()
  else if (isPrtInOv()) await getPrtBaseInfo()
  else if (isPrtNotInOv()) await getPrtTokens()
}

core.renewTokens = refreshToken

core.loginLost = () => {
  if (isInApp() || isPrtHost()) void closePage()
  // The site signs its user in again.
  else if (isPrtH5()) core.leave()
  else signInAnew()
}
