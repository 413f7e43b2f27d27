import { session } from '@shared/storage'
import { isPrtH5 } from '../host/ua'
import { dropUrlParam, getUrlParam } from '../utils/urlParams'

/**
 * The H5 site hands its login over in the address, which page tracking reports and the history
 * keeps. The shell calls this before either sees it.
 */
export function takeAddressToken() {
  const token = getUrlParam('token')
  if (!token || !isPrtH5()) return
  // It also takes the place of an earlier one, which may have run out or be another user's.
  session.setItem('prtToken', token)
  dropUrlParam('token')
}
