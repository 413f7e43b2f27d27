/*
 * Turns the facts of a platform order into what pages show and offer: tabs, coloured labels,
 * buttons and the reason why an installation must wait. It consists of constants and pure
 * functions over data loaded elsewhere. Most buttons follow flags that the platform sends, but
 * dispatch is worked out from the order's state and services. List rows are judged by their own
 * fields, since they don't carry the full order.
 */
import type { ToastOptions } from 'vant'
import type { State } from '@shared/stateOf'
import type { Action, Actions } from '@saas/components/actions/action'
import { COLORS } from '@saas/components/themeConstants'
import type { PlatformOrderRow } from './api'
import type { DispatchState, PlatformOrder } from './order'
import { servicesOf } from './order'

/** The tabs of the order lists. */
export const PLATFORM_ORDER_TYPE = [
  { value: 'waitingSign', label: '待收货' },
  { value: 'waitingInstall', label: '待安装' },
  { value: 'installed', label: '已安装' },
  { value: 'canceled', label: '已取消' },
]

/** With "NOT_NEED_ASSIGN" nothing is said of it. */
export const DISPATCH_STATE: State<DispatchState>[] = [
  { value: 'ASSIGN_NOT', label: '未派工', color: 'var(--text)' },
  { value: 'ASSIGN_SOME', label: '部分派工', color: COLORS.orange },
  { value: 'ASSIGN_OK', label: '已派工', color: COLORS.blue },
  { value: 'NOT_NEED_ASSIGN_SHOW', label: '无需派工', color: 'var(--text)' },
]

export const isCancelled = ({ orderStatus }: PlatformOrder) => orderStatus === '已取消'

/** "已付款/待安装"; what was paid for a cancelled order doesn't matter here. */
export function stateText({ orderStatusVal, orderPaymentVal }: PlatformOrder) {
  const isOver = orderStatusVal === '已取消'
  // Dropping empty parts avoids a stray slash: a cancelled order reads "已取消" alone, and so does a
  // state without a payment text.
  return [!isOver && orderPaymentVal, orderStatusVal].filter(Boolean).join('/')
}

export type OrderAction = 'sign' | 'dispatch' | 'pay' | 'install' | 'reconcile' | 'statement'

/** What the platform allows; who does the work is the shop's own affair. */
export function platformOrderActions(order: PlatformOrder): Actions<OrderAction> {
  const allowed = order.orderButtonResponse
  // Services inside packages count too, so a package may be enough to offer dispatch.
  const canDispatch = order.orderStatusVal === '待安装' && servicesOf(order).length > 0
  // The order of the entries is the order of the buttons. A flag missing from the answer counts as
  // not allowed.
  const actions: [isOffered: boolean | undefined, action: Action<OrderAction>][] = [
    [allowed.showSignForButton, { key: 'sign', text: '确认收货' }],
    [canDispatch, { key: 'dispatch', text: '派工/改派', plain: true }],
    [allowed.showAatheringAndInstallButton, { key: 'pay', text: '收款并安装' }],
    [allowed.showInstallButton, { key: 'install', text: '确认安装' }],
    [allowed.showReconfirmationButton, { key: 'reconcile', text: '确认对账单' }],
    [allowed.showFinalStatementButton, { key: 'statement', text: '查看结算单', plain: true }],
  ]
  return { buttons: actions.filter(([isOffered]) => isOffered).map(([, action]) => action) }
}

/** Why an order can't be installed yet, as a toast; nothing when it can. */
export function missingForInstall(
  { orderPhotos: { needPhotoStatus, photosStatus } }: PlatformOrder,
  dispatched: DispatchState | undefined,
): ToastOptions | undefined {
  // Dispatch is checked before photos, so an order lacking both names only the dispatch. An
  // unknown state (undefined) doesn't hold up the installation.
  if (dispatched === 'ASSIGN_NOT' || dispatched === 'ASSIGN_SOME') {
    return { type: 'fail', message: '还有服务项目未派工！' }
  }
  return needPhotoStatus && !photosStatus ? { message: '订单未上传照片，无法安装' } : undefined
}

/** What a row says of payment and state. */
export function rowStates(
  { status, statusValue = '', payStatusValue }: PlatformOrderRow,
  waits?: boolean,
) {
  // A cancelled row gets this one label, and its payment is left out.
  if (status === '7Canceled') return [{ label: statusValue, color: 'var(--text-hint)' }]
  const state = { label: statusValue, color: waits ? COLORS.orange : COLORS.blue }
  if (!payStatusValue) return [state]
  // Any payment text other than exactly "已付款" is shown in red, ahead of the order's state.
  const isPaid = payStatusValue === '已付款'
  return [{ label: payStatusValue, color: isPaid ? COLORS.blue : COLORS.red }, state]
}
