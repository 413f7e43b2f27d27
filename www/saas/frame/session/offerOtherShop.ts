import { confirmed } from '@shared/confirmed'
import type { Id } from '../types'
import { CUserInfo } from '../utils/commonUtils'
import { useShopStore } from './shops/store'
import { useAuthStore } from './store'

let seen: Id | undefined

/**
 * Another web view of the host may have changed the shop meanwhile. What is open here stays in its own
 * shop, unless the user wants it to follow; they are asked once.
 */
export async function offerOtherShop() {
  const shops = useShopStore()
  const chosen = CUserInfo.getLocal<Id>('accountId')
  const other = shops.list.find(({ accountId }) => String(accountId) === String(chosen))
  if (chosen === seen || !useAuthStore().accessToken || !other) return
  seen = chosen
  const { id, storeName } = shops.currentStore
  if (other.id === id) return
  const follows = await confirmed({
    title: `要切换到“${other.storeName}”吗？`,
    message: `您在别的页面切换了门店，这里仍是“${storeName}”。切换后，未保存的内容会丢失。`,
    confirmButtonText: '切换门店',
    cancelButtonText: '暂不切换',
  })
  if (follows) await useAuthStore().changeStore(other)
}
