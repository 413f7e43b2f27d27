import { onUnmounted } from 'vue'
import type { RouteName } from '@saas/allPages'
import { CAR_CHANGED } from '@saas/customers/car/api'
import { Bus } from '@saas/frame/bus'

/** What the form of a work order opens: it waits meanwhile. */
export const pagesOfForm: RouteName[] = [
  'chooseServiceGoods',
  'orderServiceHistory',
  'maintenanceList',
  'editCustomerAndCar',
  'selectUserCard',
  'detailCardServiceGoods',
  'dispathTransfer',
  'customerShow',
]

/** The car of an order was corrected: every form that is open has to know. */
export function onCarChanged(handler: () => unknown) {
  Bus.on(CAR_CHANGED, handler)
  onUnmounted(() => Bus.off(CAR_CHANGED, handler))
}
