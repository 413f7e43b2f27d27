import { showSuccessToast } from 'vant'
import { confirmThenSend } from '@shared/confirmThenSend'
import { core } from '@saas/frame/core'
import { buyMissingGoods, receiveMissingGoods } from './missingGoods'
import type { Order } from './order'
import { cancelPickingAll, pickAll } from './requisition/api'

const names = {
  GD: { purchase: 'workOrder', category: 'SERVICE_ORDER' },
  XSD: { purchase: 'saleOrder', category: 'SALES_ORDER' },
} as const

/**
 * What the pages of work and sale orders do alike, with goods and money; for `useActions`, beside a
 * page's own actions. `reload` loads the order again.
 */
export function stockActions(kind: keyof typeof names, reload: () => unknown) {
  const { purchase, category: businessCategoryCode } = names[kind]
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
      return () => {
        showSuccessToast('取消领料成功')
        return reload()
      }
    },
    collect: ({ id: orderId }: Order) =>
      core.router.push({
        name: 'revenueSettlement',
        params: { orderId, businessCategoryCode },
      }),
    buyGoods: (order: Order) => buyMissingGoods(purchase, order),
    receiveGoods: (order: Order) => receiveMissingGoods(purchase, order),
  }
}
