import { prtSdk } from '@mall/host/partoraSdks'
import { isPrtH5, isPrtHost } from '@mall/host/ua'
import { useMallStore } from '@mall/store'
import { withTimeLimit } from '@mall/utils/withTimeLimit'
import { apis } from '../frame/apis'
import { http, silent } from '../frame/http'
import { hostLimit } from '../frame/login/common'

/** Who does something, as the backend notes it down. */
export interface Actor {
  id?: string
  name?: string
  phone?: string
}

interface ShopRecord {
  userId?: string
  userName?: string
  shopName?: string
  mobile?: string
}

const shopRecord = async () =>
  (await http.get<ShopRecord>(apis.getUserBaseInfo, silent)).data ?? undefined

async function shopActor(): Promise<Actor> {
  const { userId = '', shopName = '', mobile = '' } = (await shopRecord()) ?? {}
  return { id: userId, name: shopName, phone: mobile }
}

async function partoraActor(): Promise<Actor> {
  const asked = prtSdk().getUserInfo('all')
  const { user_userid = '', NickName = '', user_phone = '' } = await withTimeLimit(asked, hostLimit)
  return { id: user_userid, name: NickName, phone: user_phone }
}

/**
 * Who lodges or cancels a complaint. Everything else that asks for an operator takes the signed-in
 * user of `useMallStore()`.
 */
export async function currentActor(): Promise<Actor> {
  // The app may never answer, and its offline container may lack what is asked here.
  if (isPrtHost()) return partoraActor().catch(shopActor)
  if (isPrtH5()) return shopActor()
  const { technicianId, technicianName, technicianPhone } = useMallStore().userInfo
  return { id: technicianId, name: technicianName, phone: technicianPhone }
}

/** Who receives an order's goods. */
export const receiverName = async () =>
  useMallStore().userInfo.userName || (await shopRecord())?.userName
