import { isInApp } from '@mall/host/ua'
import { createLogin } from '@mall/login/createLogin'
import { useMallStore } from '@mall/store'
import { session } from '@shared/storage'
import { closePage } from '../nativeApi'

export const { errTip, login, takeBaseInfo } = createLogin({
  hasTokens: () => useMallStore().prtToken !== '',
  // Elsewhere the user may still want the page that the mall stands in.
  afterFailure: () => isInApp() && closePage(),
})

/** Whether two ids are one user's, or one shop's. Hosts may tell none. */
export const isSame = (now?: string, before?: string) =>
  !now || !before || String(now) === String(before)

/** Leaves the session without the demand and the order that its pages keep there: another user comes. */
export function forgetUnderWay() {
  const isUnderWay = (key: string) => /^(demand|epcPartsParams|settleInfo)/.test(key)
  for (const key of session.keys().filter(isUnderWay)) session.removeItem(key)
}

/** How long a host may take; a login that never ended would leave the page empty. */
export const hostLimit = 8000
