import type { Actions } from '@saas/components/actions/action'
import type { WorkOrder } from './api'

const texts = {
  edit: '编辑',
  cancel: '作废',
  dispatch: '派工/改派',
  takeGoods: '领料',
  returnGoods: '取消领料',
  finish: '完工',
  resume: '取消完工',
  buyGoods: '采购入库',
  receiveGoods: '收货入库',
  collect: '收款',
}

type Key = keyof typeof texts

/** What comes next by rights is the last. */
function stepsOf(order: WorkOrder): Key[] {
  const { status, requisitionStatus, paymentStatus, purchaseGoodsBut, receiveGoodsBut } = order
  const steps: Key[] = []
  if (status === 'INIT' || status === 'EDITING') {
    const isInStock = requisitionStatus !== 'REQUISITION_OK'
    steps.push('dispatch', isInStock ? 'takeGoods' : 'returnGoods', 'finish')
  }
  if (status === 'FINISH') steps.push('resume', 'collect')
  if (status === 'RECEIPT') {
    if (purchaseGoodsBut === 1) steps.push('buyGoods')
    if (receiveGoodsBut === 1) steps.push('receiveGoods')
    if (paymentStatus !== 'PAYMENT_OK') steps.push('collect')
  }
  return steps
}

const corrections: Partial<Record<WorkOrder['status'], Key[]>> = {
  INIT: ['cancel', 'edit'],
  EDITING: ['edit'],
}

/** What the shop can do with a work order, as far as its states allow. */
export const workOrderActions = (order: WorkOrder): Actions<Key> => ({
  buttons: stepsOf(order).map((key, place, { length }) => ({
    key,
    text: texts[key],
    plain: place < length - 1,
  })),
  more: corrections[order.status]?.map((key) => ({
    key,
    text: texts[key],
    danger: key === 'cancel',
  })),
})

/** All its goods have left the stock. */
export const isTaken = ({ goodsItemResps: goods }: WorkOrder) =>
  (goods ?? []).every(
    ({ quantity, requisitionedQuantity }) => quantity === (requisitionedQuantity ?? 0),
  )
