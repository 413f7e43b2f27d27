/*
 * Signs in over the shop apps' bridge: the host's token is exchanged for the mall's, while shop
 * and user facts are read side by side into the store. A refused answer doesn't throw but goes to
 * `errTip` with the host's message and the step that failed, so the other requests run on. A
 * renewal needs the token exchange alone, once the ids in the store have been compared with those
 * that the host tells now.
 */
import { isSuccess, silent } from '@mall/request/createHttp'
import { useMallStore } from '@mall/store'
import { apis } from '../apis'
import { http } from '../http'
import { getDraVikShopInfo, getDraVikUserInfo, getPrtTokenV2 } from '../nativeApi'
import { errTip, isSame } from './common'
import { setMonitorUser, trackUserInfo } from './userTracking'

const quiet = { showErr: false }

/** Exchanges the host's token for the mall's. */
export async function getToken() {
  const store = useMallStore()
  const { success, data, msg, appVersion } = await getPrtTokenV2(quiet)
  if (appVersion) store.appVersion = String(appVersion)
  if (!success || !data?.token) {
    errTip(`${msg ?? ''}（获取token信息失败）`)
    return
  }
  const { token } = data
  const reply = await http.post<{ token: string }>(apis.getPRTAccessToken, { token }, silent)
  if (isSuccess(reply) && reply.data?.token) store.prtToken = reply.data.token
  else errTip(`${reply.message ?? ''}（换取token接口异常,请联系Partora客服）`)
  // Kept even when the exchange above fails, since this token comes straight from the host.
  if (data.prtTokenV2) store.prtTokenV2 = data.prtTokenV2
}

async function getShopInfo() {
  const { success, data, msg } = await getDraVikShopInfo(quiet)
  if (!success || !data) {
    errTip(`${msg ?? ''}（获取门店信息失败）`)
    return
  }
  const { shopId, shopName, province, city, district, address } = data
  // Fills the shared object in place: shop and user arrive in either order, and a new object would
  // drop what the other had written.
  Object.assign(useMallStore().userInfo, {
    shopId,
    shopName,
    provinceName: province,
    cityName: city,
    townName: district,
    address,
  })
}

async function getUserInfo() {
  const { success, data, msg } = await getDraVikUserInfo(quiet)
  if (!success || !data) {
    errTip(`${msg ?? ''}（获取用户信息失败）`)
    return
  }
  const { accountId, techId, userName, mobile, isShopTech } = data
  Object.assign(useMallStore().userInfo, {
    accountId,
    technicianId: techId,
    technicianName: userName,
    technicianPhone: mobile,
    isShopTech,
  })
  void setMonitorUser(mobile)
}

/** Whether the app still has the shop and the user that the mall has signed in; it may not tell. */
export async function hasSameShopUser() {
  const { shopId, accountId } = useMallStore().userInfo
  const [{ data: shop }, { data: user }] = await Promise.all([
    getDraVikShopInfo(quiet),
    getDraVikUserInfo(quiet),
  ])
  return isSame(shop?.shopId, shopId) && isSame(user?.accountId, accountId)
}

export async function shopAppLogin() {
  // Tracking has to come after these, as it reads both shop and user from the store.
  await Promise.all([getToken(), getShopInfo(), getUserInfo()])
  void trackUserInfo()
}
