import { core } from '../core'
import { CUserInfo } from '../utils/commonUtils'

/** Headers by name; one without a value is not sent. */
export type Headers = Record<string, string | undefined>

/** A token of the store backend as it and the host's pages take it: no blank after "Bearer". */
export const bearerOf = (token: string) => `Bearer${token}`

export function storeBearer() {
  const token = core.accessToken() || CUserInfo.getSession<string>('accessToken')
  return token ? bearerOf(token) : undefined
}

export const storeHeaders = (): Headers => ({
  Authorization: storeBearer(),
  'X-App-Version': '1.2.8',
})
