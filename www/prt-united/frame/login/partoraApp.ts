import { ovContainerSdk, prtSdk, type PrtAppUser } from '@mall/host/partoraSdks'
import { silent } from '@mall/request/createHttp'
import { useMallStore } from '@mall/store'
import { withTimeLimit } from '@mall/utils/withTimeLimit'
import { apis } from '../apis'
import { http } from '../http'
import { hostLimit, isSame, takeBaseInfo } from './common'
import { setMonitorUser, trackUser } from './userTracking'

/** Inside the offline container. */
export async function getPrtBaseInfo() {
  const asked = ovContainerSdk().getBaseInfo({}, { showErr: false })
  takeBaseInfo(await withTimeLimit(asked, hostLimit).catch(() => ({ error: {} })))
}

const askUser = () => withTimeLimit(prtSdk().getUserInfo(), hostLimit)

/** The user whom the mall has signed in, in the app's own web view. */
let userId: string | undefined

/** Whether the app still has that user. */
export const hasSamePrtUser = async () => isSame((await askUser()).user_userid, userId)

/** In the app's own web view. */
export async function getPrtTokens() {
  const user = await askUser()
  userId = user.user_userid
  useMallStore().$patch({
    prtToken: user.user_token || '',
    prtTokenV2: user.AuthorizationV2 || '',
  })
  return user
}

/** A part of the login only: a refused look-up renews the tokens, which must not look up again. */
async function trackPhone({ user_userid: id, NickName: shopName }: PrtAppUser) {
  const { code, data } = await http.post<{ phone: string }>(apis.getLoginUserInfo, {}, silent)
  if (code !== 10000 || !data) return
  void setMonitorUser(data.phone)
  void trackUser({ id, shopId: id, shopName, techName: '', phone: data.phone })
}

export async function prtWebViewLogin() {
  const user = await getPrtTokens()
  if (!user.user_token) throw new Error('no token')
  void trackPhone(user)
}
