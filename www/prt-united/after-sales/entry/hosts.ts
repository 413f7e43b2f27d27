import { isDraVikHost, isOlvaneHost, isPrtH5, isPrtHost } from '@mall/host/ua'

/** Complaints are only offered here. */
export const isInDraVik = () => isDraVikHost() && !isPrtH5()

export const showsRecords = () => isInDraVik() || isOlvaneHost() || isPrtHost()

/** How the backend calls the app when it chooses what can be applied for. */
export function platformType() {
  if (isPrtHost() || isPrtH5()) return 'app'
  return isOlvaneHost() ? 'olvane' : 'dravik'
}
