import { trackLoadEnd, trackOnce } from '@saas/frame/host/nativeBridge'
import { useTaskStore } from '@saas/orders/tasks/store'
import { useWarehouseStore } from '@saas/stock/warehouses/store'
import { useHomeStore } from './store'

/** What most pages need, for a user who has just come in. Nobody waits for it. */
export async function loadShop() {
  trackOnce({
    eventName: 'saas_h5_get_menu_start',
    data: { desc: 'store中开始获取门店工作台信息' },
  })
  const home = useHomeStore()
  useWarehouseStore()
    .getWarehouse()
    .catch(() => {})
  await Promise.allSettled([
    home.getWorkbench(),
    home.getOrderData(),
    useTaskStore().getAllFirstPage(),
  ])
  trackLoadEnd()
}
