import { isInApp } from '@mall/host/ua'
import { createLogin } from '@mall/login/createLogin'
import { useMallStore } from '@mall/store'
import { closePage } from '../nativeApi'

export const { errTip, login, takeBaseInfo } = createLogin({
  hasTokens: () => useMallStore().prtToken !== '',
  // Elsewhere the user may still want the page that the mall stands in.
  afterFailure: () => isInApp() && closePage(),
})

/** How long a host may take; a login that never ended would leave the page empty. */
export const hostLimit = 8000
