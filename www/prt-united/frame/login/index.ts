import { core } from '@mall/core'
import { baseDialog } from '@mall/dialogs/baseDialog'
import { isInApp, isPrtH5, isPrtHost, isPrtInOv, isPrtNotInOv } from '@mall/host/ua'
import { closePage } from '../nativeApi'
import { scTrack } from '../scTrack'
import { browserLogin, h5SiteLogin, signInAnew } from './browser'
import { forgetUnderWay, login } from './common'
import { getPrtBaseInfo, getPrtTokens, hasSamePrtUser, prtWebViewLogin } from './partoraApp'
import { getToken, hasSameShopUser, shopAppLogin } from './shopApp'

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

/** Hosts can change their shop while a page of the mall is open. */
function hasSameUser() {
  if (isInApp()) return hasSameShopUser()
  return isPrtNotInOv() ? hasSamePrtUser() : true
}

/** What was begun in one shop isn't sent on in another: nothing that waits for this ever goes on. */
async function startAnew() {
  forgetUnderWay()
  await baseDialog({ title: '提示', text: '账号或门店已切换，请重新操作' }).catch(() => {})
  location.reload()
  return new Promise<never>(() => {})
}

/** Fetches fresh tokens; the user stays signed in. */
export async function refreshToken() {
  if (!(await hasSameUser())) return startAnew()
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
