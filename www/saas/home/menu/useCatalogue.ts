/*
 * Gives the entries open to the user in titled areas, for the current shop and only while the user
 * is authorized. The own menu is loaded alongside and stays in the home store.
 */
import { useRecord } from '@shared/useRecord'
import { useShopStore } from '@saas/frame/session/shops/store'
import { useAuthStore } from '@saas/frame/session/store'
import { getAllMeun } from '../api'
import { useHomeStore } from '../store'

/**
 * Their order is the order of the result. A type that is not listed here is left out.
 */
const areas = [
  { type: 'order', title: '接车开单' },
  { type: 'market', title: '门店营销' },
  { type: 'manage', title: '门店经营' },
  { type: 'stock', title: '采购库存' },
  { type: 'inventory', title: '铺货库存' },
  { type: 'finance', title: '财务管理' },
  { type: 'base', title: '基础数据' },
]

/** Everything that the backend offers the user, by business area, once they are signed in. */
export function useCatalogue() {
  const auth = useAuthStore()
  const shops = useShopStore()
  const home = useHomeStore()

  return useRecord(
    () => (auth.isAuthorized ? shops.currentStore.id : null),
    async () => {
      const [menus] = await Promise.all([getAllMeun(), home.getWorkbench()])
      return areas
        .map(({ type, title }) => ({ title, entries: menus?.[type] ?? [] }))
        .filter(({ entries }) => entries.length)
    },
  )
}
