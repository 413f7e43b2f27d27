import { promiseTimeout } from '@vueuse/core'
import { BIZ } from '../apiPrefixes'
import { hostHas } from '../host/hostGate'
import { type AppUserInfo, getUserToken, htmlInfo, trackOnce } from '../host/nativeBridge'
import { toastError } from '../request/errorHandler'
import { post, request } from '../request/requestFactory'
import { appConfig } from '../settings'
import type { Id } from '../types'
import { CUserInfo } from '../utils/commonUtils'
import { chosenShop } from './chosenShop'
import { storeCodes } from './shops/api'
import { getUserByToken, type UserInfo } from './user/api'

const clientId = 'client-h5'

interface Token {
  access_token: string
}

/** What a sign-in gives. */
export interface SignedIn {
  accessToken: string
  /** The user's sign-in, whatever the shop: with it they sign in to another one. */
  requestId?: string
  user: UserInfo
}

const track = (eventName: string, desc: string) => trackOnce({ eventName, data: { desc } })

function complete(accessToken: string, requestId: string | undefined, user: UserInfo): SignedIn {
  if (user?.customUser?.orgId) return { accessToken, requestId, user }
  toastError('未能获取门店信息，请重试')
  throw new Error('The sign-in has no user')
}

/** Signs in with a token of before. */
export async function loginByToken(accessToken = '', requestId?: string) {
  if (!accessToken) throw new Error('No token')
  return complete(accessToken, requestId, await getUserByToken(accessToken))
}

// A sign-in must not carry the token of the one before it.
const headers = { Authorization: undefined }

/** Signs in to another of the user's accounts; each of their shops has one. */
export async function loginToShop(account: { requestId: string; accountId: Id }) {
  const { token } = await request<{ token: Token }>(`${BIZ.BASE_USER}/login/loginByRequestId`, {
    params: { ...account, clientId },
    headers,
  })
  return loginByToken(token.access_token, account.requestId)
}

/** The sign-in of a browser needs two values that only the deployment knows. */
export const canLoginByAccount = () =>
  Boolean(appConfig.loginClientSecret && appConfig.loginValidateCode)

export async function loginByAccount(account: string) {
  const { userCount, requestId, token, userList } = await post<{
    userCount: number
    requestId: string
    token: Token
    userList?: { accountId: Id }[] | null
  }>(
    `${BIZ.BASE_USER}/login/loginBySms`,
    {
      account,
      systemCode: 4,
      clientId,
      clientSecret: appConfig.loginClientSecret,
      validateCode: appConfig.loginValidateCode,
    },
    { headers },
  )
  if (userCount === 1) return loginByToken(token.access_token, requestId)

  // The device may remember the shop of somebody else.
  const remembered = String(chosenShop.accountId())
  const chosen =
    userList?.find(({ accountId }) => String(accountId) === remembered) ?? userList?.[0]
  if (!chosen) {
    toastError('该账号没有可用的门店')
    throw new Error('The user has no shop')
  }
  return loginToShop({ requestId, accountId: chosen.accountId })
}

/** One that says nothing keeps nobody out for good: the user is told, and can ask again. */
const inTime = <Answer>(call: Promise<Answer>): Promise<Answer> =>
  Promise.race([call, promiseTimeout(8000, true, 'The host is silent') as Promise<never>])

const trackToken = () => track('saas_h5_get_token_info_end', 'store中已经获取用户信息')

/** Signs in the host's user: the one that it has handed over, else the one that it tells of now. */
export async function loginByHost(handedOver?: AppUserInfo | null) {
  if (!hostHas('hostUserSignIn')) {
    const { accessToken, requestId } = handedOver ?? (await inTime(getUserToken()))
    if (!handedOver) trackToken()
    return loginByToken(accessToken, requestId)
  }
  const { phone, username, token, storeId, saasOnly } = handedOver ?? (await inTime(htmlInfo()))
  CUserInfo.setLocal('saasOnly', saasOnly)
  track('saas_h5_get_login_info_start', 'store中开始获取用户token和user信息')
  const user = await post<UserInfo & { token: Token; requestId: string }>(
    `${BIZ.STORE_CRM}/prt/user/new/login`,
    { phone, username, token, prtStoreId: storeId, storeId: chosenShop.storeId() },
    { codes: storeCodes },
  )
  track('saas_h5_get_login_info_end', 'store中获取用户token和user信息结束')
  trackToken()
  return complete(user.token.access_token, user.requestId, user)
}
