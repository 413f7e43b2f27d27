import type { State } from '@shared/stateOf'
import type { Action, Actions } from '@saas/components/actions/action'
import { COLORS } from '@saas/components/themeConstants'
import type { PurchaseOrder } from './api'

/** Where a purchase order comes from. */
export const FROM_MALL = 1
/** It buys what a work or sale order lacks: the goods and their numbers are fixed. */
export const FOR_ORDER = 2

const origins: State[] = [
  { value: FROM_MALL, label: 'Partora', color: COLORS.red },
  { value: 0, label: '门店自建', color: COLORS.green },
  { value: FOR_ORDER, label: '以销定采', color: COLORS.blue },
]
const cargoRights = { label: 'Partora货权', color: COLORS.blue }

export const originOf = (type: number) => origins.find(({ value }) => value === type) ?? cargoRights

/** Returns have codes where orders have words. */
const words: Record<string, string> = {
  NOT_OUTBOUND: '未出库',
  OUTBOUND_FINISH: '已出库',
  NOT_REFUND: '未退款',
  REFUND_FINISH: '已退款',
}

export const stateWord = (state: string) => words[state] ?? state

/** Of the money: green once all of it has been paid, or refunded. */
export const amountState = (amountStatus: string) => ({
  label: stateWord(amountStatus),
  color: ['已付款', 'REFUND_FINISH'].includes(amountStatus) ? COLORS.green : COLORS.orange,
})

/** Nothing can be received, paid or sent any more. */
export const isVoid = ({ orderStatus }: { orderStatus: string }) => orderStatus === 'OBSOLETE'

export const isFinished = ({ orderStatus }: { orderStatus: string }) =>
  ['FINISH', 'FORCE_FINISH'].includes(orderStatus)

export type PurchaseAction =
  | 'payOrder'
  | 'warehouse'
  | 'toEdit'
  | 'cancelOrder'
  | 'refund'
  | 'manualComplete'

/** What an order's states allow. */
export function purchaseActions(order: PurchaseOrder): Actions<PurchaseAction> {
  const { type, orderStatus, inventoryStatus, amountStatus, serviceOrderId, returnFlag } = order
  const isFromMall = type === FROM_MALL
  const isForced = orderStatus === 'FORCE_FINISH'
  const states = `${inventoryStatus}/${amountStatus}`

  // What comes from the parts mall is paid there.
  const pay: Action<PurchaseAction> = {
    key: 'payOrder',
    text: '付款',
    disabled: [FROM_MALL, 3, 4].includes(type),
  }
  const receive: Action<PurchaseAction> = { key: 'warehouse', text: '入库' }
  const complete: Action<PurchaseAction> = { key: 'manualComplete', text: '手动完结', plain: true }

  if (isVoid(order)) return { buttons: [] }
  if (states === '未入库/未付款') {
    const more: Action<PurchaseAction>[] = [{ key: 'toEdit', text: '编辑' }]
    if (serviceOrderId == null) more.push({ key: 'cancelOrder', text: '作废', danger: true })
    return { buttons: [{ ...pay, plain: true }, receive], more: isFromMall ? [] : more }
  }
  if (['已入库/未付款', '已入库/部分付款'].includes(states)) return { buttons: [pay] }
  if (states === '已入库/已付款' || (isForced && states === '部分入库/部分付款')) {
    return { buttons: [{ key: 'refund', text: '退货', looksDisabled: !returnFlag }] }
  }
  if (amountStatus === '已付款') return { buttons: [receive] }
  if (isForced) return { buttons: [] }
  return { buttons: [...(isFromMall ? [] : [complete]), { ...pay, plain: true }, receive] }
}
