/*
 * Reads how far a sale order has come and gives its word and its buttons. `saveOrder` can be given
 * the same actions to ask before it saves: the key `edit` among them then decides whether a form
 * may still change the order.
 */
import type { Action, Actions } from '@saas/components/actions/action'
import { type MissingGoodsAction, missingGoodsActions } from '../missingGoods'
import { SALE_ORDER_STATUS } from '../values'
import type { SaleOrder } from './api'

export type SaleOrderAction =
  | 'cancel'
  | 'edit'
  | 'takeGoods'
  | 'returnGoods'
  | 'collect'
  | MissingGoodsAction

/** How far the order has come, in words. */
export function stateWord({ status, paymentStatus }: SaleOrder) {
  if (status === 'OBSOLETE') return '已作废'
  // Status and payment are looked up in one list, and the entry that stands first wins.
  const known = SALE_ORDER_STATUS.find(({ value }) => value === status || value === paymentStatus)
  return known?.label ?? '已出库/已结算'
}

const collect: Action<SaleOrderAction> = { key: 'collect', text: '收款' }

/** What the shop can do with a sale order, as far as its states allow. */
export function saleOrderActions(order: SaleOrder): Actions<SaleOrderAction> {
  const { status, paymentStatus, requisitionStatus, settlementStatus } = order
  const ofStock = missingGoodsActions(order)
  const isPaid = paymentStatus === 'PAYMENT_OK'
  // A paid order without any stock buttons gets no buttons at all.
  if (status === 'OBSOLETE' || (isPaid && !ofStock.length)) return { buttons: ofStock }
  if (requisitionStatus !== 'REQUISITION_OK') {
    return {
      buttons: [
        { key: 'cancel', text: '作废', plain: true, danger: true },
        { key: 'edit', text: '编辑', plain: true },
        { key: 'takeGoods', text: '领料' },
      ],
    }
  }
  if (settlementStatus === 'SETTLEMENT_NOT') {
    return { buttons: [{ key: 'returnGoods', text: '取消领料', plain: true }, collect] }
  }
  // A paid order gets here just when it has stock buttons, so `ofStock` isn't empty then.
  return { buttons: isPaid ? ofStock : [...ofStock, collect] }
}
