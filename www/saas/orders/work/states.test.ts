import { expect, test } from '@rstest/core'
import type { WorkOrder } from './api'
import { missingForFinish, workOrderActions } from './states'

test.each<[Partial<WorkOrder>, string]>([
  [{ status: 'INIT' }, '作废 编辑 | 派工/改派 领料 完工'],
  [{ status: 'INIT', requisitionStatus: 'REQUISITION_SOME' }, '作废 编辑 | 派工/改派 领料 完工'],
  [{ status: 'EDITING', requisitionStatus: 'REQUISITION_OK' }, '编辑 | 派工/改派 取消领料 完工'],
  [{ status: 'FINISH' }, '| 取消完工 收款'],
  [{ status: 'RECEIPT' }, '| 收款'],
  [{ status: 'RECEIPT', paymentStatus: 'PAYMENT_SOME', purchaseGoodsBut: 1 }, '| 采购入库 收款'],
  [{ status: 'RECEIPT', paymentStatus: 'PAYMENT_OK', receiveGoodsBut: 1 }, '| 收货入库'],
  [{ status: 'RECEIPT', paymentStatus: 'PAYMENT_OK' }, '|'],
  [{ status: 'OBSOLETE', purchaseGoodsBut: 1 }, '|'],
  [{ status: 'OUTBOUND_FINISH' as 'FINISH' }, '|'],
])('a work order %j offers "%s"', (states, expected) => {
  const order = { requisitionStatus: 'REQUISITION_NOT', paymentStatus: 'PAYMENT_NOT', ...states }
  const { more = [], buttons } = workOrderActions(order as WorkOrder)
  expect([...more, { text: '|' }, ...buttons].map(({ text }) => text).join(' ')).toBe(expected)
})

test.each<[WorkOrder['assignStatus'], number, string | undefined]>([
  ['ASSIGN_SOME', 1, '还有服务项目未派工'],
  ['ASSIGN_NOT', 1, '还有商品未领料'],
  ['ASSIGN_NOT', 2, undefined],
])(
  'an order %s with %i of 2 goods taken lacks "%s"',
  (assignStatus, requisitionedQuantity, text) => {
    const goodsItemResps = [{ name: '机油', price: 9900, quantity: 2, requisitionedQuantity }]
    expect(missingForFinish({ assignStatus, goodsItemResps } as WorkOrder)).toBe(text)
  },
)
