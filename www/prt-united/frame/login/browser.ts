import { locate } from '@mall/locate'
import { silent } from '@mall/request/createHttp'
import { useMallStore, type MallUserInfo } from '@mall/store'
import { quietly } from '@mall/tracking/clients'
import { getUrlParam } from '@mall/utils/urlParams'
import { withTimeLimit } from '@mall/utils/withTimeLimit'
import { local, session } from '@shared/storage'
import { apis } from '../apis'
import { http } from '../http'
import { errTip, forgetUnderWay, hostLimit } from './common'
import { setMonitorUser, trackUserInfo } from './userTracking'

/** The site's next user finds no car of the last one. A new token alone may be the same user's. */
async function forgetLastUser() {
  const { data } = await http.get<{ userId?: string | number }>(apis.getUserBaseInfo, silent)
  if (!data?.userId) return
  const [user, last] = [String(data.userId), session.getItem('prtUser')]
  if (last && last !== user) forgetUnderWay()
  session.setItem('prtUser', user)
}

/** Opened from the Partora H5 site, whose token the shell has kept. */
export async function h5SiteLogin() {
  const token = session.getItem('prtToken') ?? ''
  useMallStore().prtToken = token
  session.setItem('prePage', 'prth5')
  if (token) await withTimeLimit(forgetLastUser(), hostLimit)
}

/** Keeps the tokens of the sign-in pages, for later starts in this browser too. */
export function keepTokens({ token, tokenV2 }: { token: string; tokenV2: string }) {
  useMallStore().$patch({ prtToken: token, prtTokenV2: tokenV2 })
  local.setItem('prtShopToken', token)
  local.setItem('prtShopTokenV2', tokenV2)
}

/** The backend knows the stored tokens no more: the user signs in anew. */
export function signInAnew() {
  useMallStore().$patch({ prtToken: '', prtTokenV2: '', isLogin: false })
  local.removeItem('prtShopToken')
  local.removeItem('prtShopTokenV2')
  locate({ type: 'replace', path: '/login' })
}

/** Keeps the user whom the sign-in pages made up of the chosen shop. */
export function keepUser(user: MallUserInfo) {
  useMallStore().userInfo = user
  local.setItem('prtShopUserInfo', JSON.stringify(user))
  quietly(() => window.monitor?.setUserId(user.technicianPhone ?? ''))
}

/** A plain browser, where developers sign in by hand. */
export function browserLogin() {
  const store = useMallStore()
  const prtToken = local.getItem('prtShopToken')
  const prtTokenV2 = local.getItem('prtShopTokenV2')
  if (prtToken && prtTokenV2) {
    store.$patch({ prtToken, prtTokenV2 })
    store.userInfo = { ...JSON.parse(local.getItem('prtShopUserInfo') ?? '{}') }
    void setMonitorUser(store.userInfo.technicianPhone)
  } else if (getUrlParam('isMock')) {
    locate({ path: '/login' })
  } else {
    errTip('请在app中打开此页面！')
  }
  void trackUserInfo()
}
