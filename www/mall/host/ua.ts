import { session } from '@shared/storage'
import { getUrlParam } from '../utils/urlParams'

declare global {
  interface Window {
    /** A developer sets it by hand to try the offline container's behaviour in a browser. */
    __OV_DEBUG__?: boolean
  }
}

/** Tests the page's user agent, or the one given, for a host's marker. */
const marked =
  (marker: string) =>
  (agent = navigator.userAgent) =>
    agent.toLowerCase().includes(marker)

/** The page runs inside the offline container. */
export const isOv = () => location.protocol === 'file:' || window.__OV_DEBUG__ === true

export const isOlvaneHost = marked('olvane')
const isOlvaneIOS = marked('ios/olvane')
const isOlvaneAndroid = marked('android/olvane')

// In the container the DraVik app has other markers than in its plain web view.
export const isDraVikHost = (agent?: string): boolean =>
  isOv() ? marked('dravik')(agent) : isDraVikIOS(agent) || isDraVikAndroid(agent)
const isDraVikIOS = (agent?: string) =>
  isOv() ? marked('ios')(agent) && isDraVikHost() : marked('zelvo_shop/ios')(agent)
const isDraVikAndroid = (agent?: string) =>
  isOv() ? marked('android')(agent) && isDraVikHost() : marked('shop zelvoandroid')(agent)

export const isPrtIOS = marked('prt/ios')
export const isPrtAndroid = marked('prt/android')
export const isPrtHost = (agent?: string) => isPrtIOS(agent) || isPrtAndroid(agent)
export const isPrtInOv = () => isOv() && isPrtHost()
export const isPrtNotInOv = () => !isOv() && isPrtHost()

/** The page was opened from the Partora H5 site. */
export const isPrtH5 = () =>
  getUrlParam('prePage') === 'prth5' || session.getItem('prePage') === 'prth5'

export const isAndroid = marked('android')
export const isIOS = (agent = navigator.userAgent) => /iphone|ipad|ipod|ios/i.test(agent)

/** The page runs in a shop app, which answers the shop methods of the bridge. */
export const isInApp = () => !isPrtH5() && (isDraVikHost() || isOlvaneHost())

const channels = [
  ['ios-olvane', isOlvaneIOS],
  ['android-olvane', isOlvaneAndroid],
  ['ios-dravik', isDraVikIOS],
  ['android-dravik', isDraVikAndroid],
  ['ios-prt', isPrtIOS],
  ['android-prt', isPrtAndroid],
] as const

export const getChannelInfo = () => channels.find(([, isHere]) => isHere())?.[0] ?? 'h5'

export const getChannel = () =>
  getChannelInfo().replace(/^.*-/, '') as 'olvane' | 'dravik' | 'prt' | 'h5'

/** The Partora app's version, which ends its user agent. */
export const getPrtVersion = (agent = navigator.userAgent) =>
  /prt\/(?:ios|android)-([\d.]+)$/i.exec(agent)?.[1]

/** The host family, by which codes, colours and headers are chosen. */
export type UserEnv = 'dravik' | 'prt' | 'olvane'

export function getUserEnv(): UserEnv {
  if (isDraVikHost() || getUrlParam('isDraVik')) return 'dravik'
  if (isPrtHost() || isPrtH5() || getUrlParam('isPRT')) return 'prt'
  return 'olvane'
}
