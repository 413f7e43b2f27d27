import { core } from '@mall/core'
import { isPrtHost } from '@mall/host/ua'
import { locate } from '@mall/locate'
import { createLogin } from '@mall/login/createLogin'
import { silent } from '@mall/request/createHttp'
import { useMallStore, type MallAddressInfo } from '@mall/store'
import { quietly } from '@mall/tracking/clients'
import { getUrlParam } from '@mall/utils/urlParams'
import { local } from '@shared/storage'
import { apis } from '../apis'
import { http } from '../http'
import { closeWebView, getAppInfo } from '../nativeApi'

const { errTip, login, takeBaseInfo } = createLogin({
  hasTokens() {
    const { prtToken, prtTokenV2 } = useMallStore()
    return prtToken !== '' && prtTokenV2 !== ''
  },
  afterFailure: () => isPrtHost() && closeWebView(),
})

const getBaseInfo = async () => takeBaseInfo(await getAppInfo({ showErr: false }))

/** Keeps the tokens of the sign-in pages, for later starts in this browser too. */
export function keepTokens(tokens: { token: string; tokenV2: string; loginType: string }) {
  const { token, tokenV2, loginType } = tokens
  useMallStore().$patch({ prtToken: token, prtTokenV2: tokenV2, loginType })
  local.setItem('prtMallTokenV1', token)
  local.setItem('prtMallTokenV2', tokenV2)
  local.setItem('prtMallLoginType', loginType)
}

/** The backend knows the stored tokens no more: the user signs in anew. */
function signInAnew() {
  useMallStore().$patch({ prtToken: '', prtTokenV2: '', isLogin: false })
  local.removeItem('prtMallTokenV1')
  local.removeItem('prtMallTokenV2')
  locate({ type: 'replace', path: '/login' })
}

/** Keeps the delivery address of the shop chosen at sign-in. */
export function keepAddress(address: MallAddressInfo) {
  useMallStore().addressInfo = address
  local.setItem('prtMallAddressInfo', JSON.stringify(address))
}

/** A plain browser, where developers sign in by hand. */
function browserLogin() {
  const store = useMallStore()
  const prtToken = local.getItem('prtMallTokenV1')
  const prtTokenV2 = local.getItem('prtMallTokenV2')
  if (prtToken && prtTokenV2) {
    store.$patch({ prtToken, prtTokenV2 })
    store.loginType = local.getItem('prtMallLoginType') || store.loginType
    store.addressInfo = { ...JSON.parse(local.getItem('prtMallAddressInfo') ?? '{}') }
  } else if (getUrlParam('isMock')) {
    locate({ path: '/login' })
  } else {
    errTip('请在app中打开此页面！')
  }
}

/** Waits where this mall's own analytics client takes the place of the shell's. */
async function tellAnalytics(tell: (client: NonNullable<Window['sensors']>) => void) {
  await window.loaderAnalyticsJs
  const client = window.sensors
  if (client) quietly(() => tell(client))
}

interface ShopUser {
  ShopName: string
  Uid: string
  UserName: string
}

/** Loads who is signed in, also after another shop was chosen. */
export async function loginUserInfo() {
  const { code, data } = await http.post<ShopUser>(apis.loginUserInfo, {}, silent)
  if (code !== 10000 || !data) return
  const { ShopName: shopName, Uid: shopId, UserName: userName } = data
  const store = useMallStore()
  store.userInfo = { shopName, shopId, userName }
  void tellAnalytics((client) => {
    client.login(shopId)
    client.registerPage({
      shopId,
      shopName,
      userPhone: userName,
      deviceId: store.deviceId,
      platformCode: 'MobilePrtMall',
    })
  })
}

async function trackPhone() {
  const { code, data } = await http.post<{ phone: string }>(apis.getLoginUserInfo, {}, silent)
  if (code !== 10000 || !data) return
  quietly(() => window.monitor?.setUserId(data.phone))
  void tellAnalytics((client) => client.registerPage({ userPhone: data.phone }))
}

/** Signs the user in. False when that fails, or when a login is running already. */
export async function toLogin() {
  const isLogin = await login(isPrtHost() ? getBaseInfo : browserLogin)
  if (isLogin) void Promise.all([loginUserInfo(), trackPhone()])
  return isLogin
}

core.renewTokens = async () => {
  if (isPrtHost()) await getBaseInfo()
}

core.loginLost = () => {
  if (isPrtHost()) void closeWebView()
  else signInAnew()
}
