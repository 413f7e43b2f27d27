import { session } from '@shared/storage'
import type { Id } from '../types'
import { CUserInfo } from '../utils/commonUtils'
import type { StoreUser } from './user/api'

/** Outlives the user's sign-in, unlike what `CUserInfo` keeps. */
const ownKey = 'saas-view'

// Only a page that is loaded again goes on where it was: a host may open its next one in the same view.
if (history.state === null) session.removeItem(ownKey)

const own = () => JSON.parse(session.getItem(ownKey) ?? '{}') as Partial<StoreUser>

/**
 * The shop that the user works in here. Hosts keep one web view of ours alive behind the next, and both
 * share what is kept on the device: a shop that is chosen there isn't meant for the form that is open here.
 */
export const chosenShop = {
  isOwn: () => own().accountId !== undefined,
  /** Of the shop that was chosen last, by whichever page, where none has been entered here. */
  accountId: () => own().accountId ?? CUserInfo.getLocal<Id>('accountId'),
  storeId: () => own().orgId ?? CUserInfo.getLocal<Id>('storeId'),

  enter({ accountId, orgId }: StoreUser) {
    session.setItem(ownKey, JSON.stringify({ accountId, orgId }))
    CUserInfo.setLocal('storeId', orgId)
  },

  forget() {
    session.removeItem(ownKey)
    CUserInfo.setLocal('accountId', undefined)
  },
}
