import type { Action, Actions } from '@saas/components/actions/action'
import { type MissingGoodsAction, missingGoodsActions } from '../missingGoods'
import type { WorkOrder } from './api'

const texts = {
  edit: '编辑',
  cancel: '作废',
  dispatch: '派工/改派',
  takeGoods: '领料',
  returnGoods: '取消领料',
  finish: '完工',
  resume: '取消完工',
  collect: '收款',
}

type Key = keyof typeof texts

const named = (...keys: Key[]) => keys.map((key) => ({ key, text: texts[key] }))

/** What comes next by rights is the last. */
function stepsOf(order: WorkOrder): Action<Key | MissingGoodsAction>[] {
  const { status, requisitionStatus, paymentStatus } = order
  if (status === 'INIT' || status === 'EDITING') {
    const isTakenOut = requisitionStatus === 'REQUISITION_OK'
    return named('dispatch', isTakenOut ? 'returnGoods' : 'takeGoods', 'finish')
  }
  if (status === 'FINISH') return named('resume', 'collect')
  if (status !== 'RECEIPT') return []
  const isPaid = paymentStatus === 'PAYMENT_OK'
  return [...missingGoodsActions(order), ...(isPaid ? [] : named('collect'))]
}

const corrections: Partial<Record<WorkOrder['status'], Key[]>> = {
  INIT: ['cancel', 'edit'],
  EDITING: ['edit'],
}

/** What the shop can do with a work order, as far as its states allow. */
export const workOrderActions = (order: WorkOrder): Actions<Key | MissingGoodsAction> => ({
  buttons: stepsOf(order).map((step, place, { length }) => ({
    ...step,
    plain: place < length - 1,
  })),
  more: named(...(corrections[order.status] ?? [])).map((correction) => ({
    ...correction,
    icon: correction.key === 'cancel' ? 'icon-zuofei' : 'icon-edit',
    danger: correction.key === 'cancel',
  })),
})

/** Why a work order can't be finished yet; nothing when it can. */
export function missingForFinish({ assignStatus, goodsItemResps: goods }: WorkOrder) {
  if (assignStatus === 'ASSIGN_SOME') return '还有服务项目未派工'
  const isTaken = (goods ?? []).every(
    ({ quantity, requisitionedQuantity }) => quantity === (requisitionedQuantity ?? 0),
  )
  return isTaken ? undefined : '还有商品未领料'
}
