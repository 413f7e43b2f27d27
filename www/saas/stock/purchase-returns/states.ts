/*
 * Decides which actions a purchase return offers and which figures stand with it. `returnActions`
 * rules out void returns first, then matches stock and refund state as one joined key, while
 * `returnFigures` picks the source of the amounts. Both treat returns from the parts mall
 * separately.
 */
import type { Actions } from '@saas/components/actions/action'
import { formatPrice } from '@saas/frame/utils/money'
import { figuresOf } from '../purchases/lines'
import { FROM_MALL, isVoid } from '../purchases/states'
import type { PurchaseReturnOrder } from './api'

export type ReturnAction = 'collect' | 'sendOut' | 'edit' | 'cancel'

type States = Pick<PurchaseReturnOrder, 'type' | 'orderStatus' | 'inventoryStatus' | 'amountStatus'>

/** What a return's states allow: the goods go out, the money comes back, in either order. */
export function returnActions(order: States): Actions<ReturnAction> {
  const collect = { key: 'collect', text: '收款' } as const
  const sendOut = { key: 'sendOut', text: '出库' } as const
  if (isVoid(order)) return { buttons: [] }
  switch (`${order.inventoryStatus}/${order.amountStatus}`) {
    case 'NOT_OUTBOUND/NOT_REFUND': {
      const more: Actions<ReturnAction>['more'] = [
        { key: 'edit', text: '编辑' },
        { key: 'cancel', text: '作废', danger: true },
      ]
      // A mall return goes back as a whole, so it can neither be edited nor voided here; only the
      // two buttons remain.
      const isFromMall = order.type === FROM_MALL
      return { buttons: [{ ...collect, plain: true }, sendOut], more: isFromMall ? [] : more }
    }
    case 'OUTBOUND_FINISH/NOT_REFUND':
      return { buttons: [collect] }
    case 'NOT_OUTBOUND/REFUND_FINISH':
      return { buttons: [sendOut] }
    // Reached when both steps are done, and also by a state that isn't one of the codes above.
    default:
      return { buttons: [] }
  }
}

/** The parts mall says what it pays back; otherwise the goods' prices do. */
export const returnFigures = ({ type, amountRelease, modifyProductReqList }: PurchaseReturnOrder) =>
  type === FROM_MALL
    ? [{ label: '可退金额：', value: formatPrice(amountRelease) }]
    : figuresOf({ goodsList: modifyProductReqList })
