import type { createHttp } from '../request/createHttp'

export type SignInMode = 'code' | 'password'

export interface Tokens {
  token: string
  tokenV2: string
}

export interface LoginShop {
  prtShopId: string
  prtShopName: string
  /** Its kind, as a text to show. */
  prtShopTypeDisplayName?: string
}

/** What the browser's sign-in pages need of their mall. */
export interface SignInServices {
  http: ReturnType<typeof createHttp>
  apis: Record<'loginBySms' | 'loginByDmPwd' | 'getPrtShops' | 'choiceShop', string>
}

/** Goes with the calls that create tokens. */
export const browserHeaders = { headers: { channelCode: 'prtH5' } }
