import { hostOf } from '../hosts/calls'
import { readLaunch, userAgent } from '../hosts/launch'
import { methodsOf } from '../hosts/methods'
import { androidObjects } from '../hosts/transports'

/** Scans, phone calls and pictures come from the same stand-in as in the app. */
export function playHost() {
  const launch = readLaunch({ search: '?product=saas&host=prt-android', protocol: '' })
  Object.defineProperty(navigator, 'userAgent', { value: userAgent(launch) })
  androidObjects(hostOf(launch, methodsOf(launch)))
}
