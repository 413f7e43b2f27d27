import { appVersion, isInApp } from '../utils/commonUtils'

// Versions compare as text: "4.10" is older than "4.2", and "3.9" newer than "3.80". A host that
// tells no version counts as the oldest, except where only a known version may be refused.
const known = (version: string) => version !== ''

const tooOldFor = {
  savingQrCode: (version: string) => known(version) && version < '3.8',
  photo: (version: string) => known(version) && version < '3.98',
  photoAlbum: (version: string) => known(version) && version < '4.1',
  academy: (version: string) => known(version) && version <= '4.2',
  carCheck: (version: string) => version < '4.0',
  orderPayment: (version: string) => version < '3.98',
  statementPayment: (version: string) => version < '4.1',
  afterSales: (version: string) => version < '4.5',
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
export const hostHas = (feature: keyof typeof since) => isInApp() && appVersion() >= since[feature]
