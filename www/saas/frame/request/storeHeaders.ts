import { core } from '../core'
import { CUserInfo } from '../utils/commonUtils'

/** Headers by name; one without a value is not sent. */
export type Headers = Record<string, string | undefined>

/** The store backend's token as it and the host's pages take it: no blank after "Bearer". */
export function storeBearer() {
  const token = core.accessToken() || CUserInfo.getSession<string>('accessToken')
  return token ? `Bearer${token}` : undefined
}

export const storeHeaders = (): Headers => ({
  Authorization: storeBearer(),
  'X-App-Version': '1.2.8',
})
