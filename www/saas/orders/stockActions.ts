import { confirmThenSend } from '@shared/confirmThenSend'
import { toastThen } from '@shared/toastThen'
import { core } from '@saas/frame/core'
import { buyMissingGoods, receiveMissingGoods } from './missingGoods'
import type { Order, OrderKind } from './order'
import { cancelPickingAll, pickAll } from './requisition/api'

const categories = { GD: 'SERVICE_ORDER', XMD: 'WASHING_ORDER', XSD: 'SALES_ORDER' } as const

/** Leads to the order's settlement, where the money is collected. */
export const collectFor =
  (kind: OrderKind) =>
  ({ id: orderId }: Order) =>
    core.router.push({
      name: 'revenueSettlement',
      params: { orderId, businessCategoryCode: categories[kind] },
    })

/**
 * What the pages of work and sale orders do alike, with goods and money; for `useActions`, beside a
 * page's own actions. `reload` loads the order again.
 */
export function stockActions(kind: 'GD' | 'XSD', reload: () => unknown) {
  const purchase = kind === 'GD' ? 'workOrder' : 'saleOrder'
  return {
    takeGoods: ({ id }: Order) =>
      confirmThenSend({
        question: '是否确认领料？',
        send: () => pickAll(id),
        toast: '领料成功',
        goOn: reload,
      }),
    async returnGoods({ id }: Order) {
      await cancelPickingAll(id)
      return toastThen('取消领料成功', reload)
    },
    collect: collectFor(kind),
    buyGoods: (order: Order) => buyMissingGoods(purchase, order),
    receiveGoods: (order: Order) => receiveMissingGoods(purchase, order),
  }
}
