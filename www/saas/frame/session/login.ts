import { BIZ } from '../apiPrefixes'
import { toastError } from '../request/errorHandler'
import { request } from '../request/requestFactory'
import { appConfig } from '../settings'
import { CUserInfo } from '../utils/commonUtils'
import type { Id } from './shops/api'
import type { UserInfo } from './user/api'

const clientId = 'client-h5'

interface Token {
  access_token: string
}

/** What a sign-in gives. */
export interface SignedIn {
  accessToken: string
  requestId: string
}

// A sign-in must not carry the token of the one before it.
const headers = { Authorization: undefined }

/** Signs in to another of the user's accounts; each of their shops has one. */
export async function getToken(account: { requestId: string; accountId: Id }): Promise<SignedIn> {
  const { data } = await request<{ token: Token }>(`${BIZ.BASE_USER}/login/loginByRequestId`, {
    params: { ...account, clientId },
    headers,
  })
  CUserInfo.setLocal('accountId', account.accountId)
  return { accessToken: data.token.access_token, requestId: account.requestId }
}

/** The sign-in of a browser needs two values that only the deployment knows. */
export const canLoginByAccount = () =>
  Boolean(appConfig.loginClientSecret && appConfig.loginValidateCode)

export async function loginByAccount(account: string): Promise<SignedIn> {
  const { data } = await request<{
    userCount: number
    requestId: string
    token: Token
    userList?: { accountId: Id }[]
  }>(`${BIZ.BASE_USER}/login/loginBySms`, {
    method: 'post',
    data: {
      account,
      systemCode: 4,
      clientId,
      clientSecret: appConfig.loginClientSecret,
      validateCode: appConfig.loginValidateCode,
    },
    headers,
  })
  const { userCount, requestId, token, userList = [] } = data
  if (userCount === 1) return { accessToken: token.access_token, requestId }

  // The device may remember the shop of somebody else.
  const remembered = String(CUserInfo.getLocal<Id>('accountId'))
  const chosen = userList.find(({ accountId }) => String(accountId) === remembered) ?? userList[0]
  if (!chosen) {
    toastError('该账号没有可用的门店')
    throw new Error('The user has no shop')
  }
  return getToken({ requestId, accountId: chosen.accountId })
}

/** Signs in with what the host knows of its user. */
export const getUserLoginInfo = (data: {
  phone: string
  username: string
  token: string
  prtStoreId: string
  storeId?: Id
}) =>
  request<UserInfo & { token: Token; requestId: string }>(`${BIZ.STORE_CRM}/prt/user/new/login`, {
    method: 'post',
    data,
  })
