import type { Action, Actions } from '@saas/components/actions/action'
import type { WashOrder } from './api'

export type WashOrderAction = 'cancel' | 'edit' | 'dispatch' | 'finish' | 'resume' | 'collect'

const cancel: Action<WashOrderAction> = {
  key: 'cancel',
  text: '作废',
  icon: 'icon-zuofei',
  danger: true,
}
const edit: Action<WashOrderAction> = { key: 'edit', text: '编辑', icon: 'icon-edit' }
const dispatch: Action<WashOrderAction> = { key: 'dispatch', text: '派工/改派', plain: true }
const finish: Action<WashOrderAction> = { key: 'finish', text: '完工' }
const resume: Action<WashOrderAction> = { key: 'resume', text: '取消完工', plain: true }
const collect: Action<WashOrderAction> = { key: 'collect', text: '收款' }

/** What the shop can do with a wash order, as far as its states allow. */
export function washOrderActions({ status, paymentStatus }: WashOrder): Actions<WashOrderAction> {
  if (status === 'INIT') return { more: [cancel, edit], buttons: [dispatch, finish] }
  if (status === 'EDITING') return { more: [edit], buttons: [dispatch, finish] }
  if (status === 'FINISH') return { buttons: [resume, collect] }
  const isDue = status === 'RECEIPT' && paymentStatus !== 'PAYMENT_OK'
  return { buttons: isDue ? [collect] : [] }
}
