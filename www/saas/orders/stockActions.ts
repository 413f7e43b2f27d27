import { confirmThenSend } from '@shared/confirmThenSend'
import { toastThen } from '@shared/toastThen'
import { core } from '@saas/frame/core'
import { kinds, type OrderKind } from './kinds'
import { buyMissingGoods, receiveMissingGoods } from './missingGoods'
import type { Order } from './order'
import { cancelPickingAll, pickAll } from './requisition/api'

/** Leads to the order's settlement, where the money is collected. */
export const collectFor =
  (kind: OrderKind) =>
  ({ id: orderId }: Order) =>
    core.router.push({
      name: 'revenueSettlement',
      params: { orderId, businessCategoryCode: kinds[kind].category },
    })

/**
 * What the pages of work and sale orders do alike, with goods and money; for `useActions`, beside a
 * page's own actions. `reload` loads the order again.
 */
export function stockActions(kind: 'GD' | 'XSD', reload: () => unknown) {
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
    buyGoods: (order: Order) => buyMissingGoods(kind, order),
    receiveGoods: (order: Order) => receiveMissingGoods(kind, order),
  }
}
