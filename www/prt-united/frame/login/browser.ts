import { core } from '@mall/core'
import { isPrtH5 } from '@mall/host/ua'
import { useMallStore, type MallUserInfo } from '@mall/store'
import { quietly } from '@mall/tracking/clients'
import { dropUrlParam, getUrlParam } from '@mall/utils/urlParams'
import { errTip } from './common'
import { setMonitorUser, trackUserInfo } from './userTracking'

/** The H5 site hands its token over in the address, which page tracking reports. */
function takeAddressToken() {
  const token = isPrtH5() && getUrlParam('token')
  if (!token) return
  if (!sessionStorage.getItem('prtToken')) sessionStorage.setItem('prtToken', token)
  dropUrlParam('token')
}

// Now, before the router reads the address: it would write the token back with its first page.
takeAddressToken()

/** Opened from the Partora H5 site. */
export function h5SiteLogin() {
  useMallStore().prtToken = sessionStorage.getItem('prtToken') ?? ''
  sessionStorage.setItem('prePage', 'prth5')
}

/** Keeps the tokens of the sign-in pages, for later starts in this browser too. */
export function keepTokens({ token, tokenV2 }: { token: string; tokenV2: string }) {
  useMallStore().$patch({ prtToken: token, prtTokenV2: tokenV2 })
  localStorage.setItem('prtShopToken', token)
  localStorage.setItem('prtShopTokenV2', tokenV2)
}

/** Keeps the user whom the sign-in pages made up of the chosen shop. */
export function keepUser(user: MallUserInfo) {
  useMallStore().userInfo = user
  localStorage.setItem('prtShopUserInfo', JSON.stringify(user))
  quietly(() => window.monitor?.setUserId(user.technicianPhone ?? ''))
}

/** A plain browser, where developers sign in by hand. */
export function browserLogin() {
  const store = useMallStore()
  const prtToken = localStorage.getItem('prtShopToken')
  const prtTokenV2 = localStorage.getItem('prtShopTokenV2')
  if (prtToken && prtTokenV2) {
    store.$patch({ prtToken, prtTokenV2 })
    store.userInfo = { ...JSON.parse(localStorage.getItem('prtShopUserInfo') ?? '{}') }
    void setMonitorUser(store.userInfo.technicianPhone)
  } else if (getUrlParam('isMock')) {
    void core.router.push('/login')
  } else {
    errTip('请在app中打开此页面！')
  }
  void trackUserInfo()
}
