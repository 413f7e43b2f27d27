import { appVersion, isInApp } from '../utils/commonUtils'

/** By their numbers: "4.10" is newer than "4.2", and this older than "4.2.0". */
function isOlder(version: string, than: string) {
  const [mine, theirs] = [version, than].map((text) => text.split('.').map(Number))
  const at = theirs!.findIndex((part, place) => part !== mine![place])
  return at >= 0 && !(mine![at]! > theirs![at]!)
}

// A host that tells no version counts as the oldest, except where only a known version may be refused.
const older = (than: string) => (version: string) => isOlder(version, than)
const knownOlder = (than: string) => (version: string) => version !== '' && isOlder(version, than)

const tooOldFor = {
  savingQrCode: knownOlder('3.80'),
  photo: knownOlder('3.98'),
  photoAlbum: knownOlder('4.1'),
  /** Not in 4.2 itself, but in what mended it. */
  academy: knownOlder('4.2.0'),
  carCheck: older('4.0'),
  orderPayment: older('3.98'),
  statementPayment: older('4.1'),
  afterSales: older('4.5'),
}

/** The page runs inside a host that is too old for the feature. Never true outside a host. */
export const hostTooOldFor = (feature: keyof typeof tooOldFor) =>
  isInApp() && tooOldFor[feature](appVersion())

const since = {
  /** The store backend signs the host's user in; older hosts hand over its token themselves. */
  hostUserSignIn: '3.80',
  logout: '3.91',
  backButton: '3.91',
}

/** The page runs inside a host that is known to have the feature. */
export const hostHas = (feature: keyof typeof since) =>
  isInApp() && !isOlder(appVersion(), since[feature])
