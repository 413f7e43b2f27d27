/*
 * Checks the word and the buttons of a sale order together, from a new and unpaid one to a void
 * one.
 */
import { expect, test } from '@rstest/core'
import type { SaleOrder } from './api'
import { saleOrderActions, stateWord } from './states'

const taken = { requisitionStatus: 'REQUISITION_OK' } as const
const settled = { ...taken, status: 'RECEIPT', settlementStatus: 'SETTLEMENT_OK' } as const
/**
 * Apart from `settled`, since a settled order may still have to be paid: then 收款 stays.
 */
const paid = { paymentStatus: 'PAYMENT_OK' } as const

/**
 * The states given here are laid over an order that is new, unpaid and not yet taken out of stock;
 * {} is just that.
 */
const cases: [word: string, buttons: string[], order: Partial<SaleOrder>][] = [
  ['未领料/待出库', ['作废', '编辑', '领料'], {}],
  [
    '已领料/待出库',
    ['取消领料', '收款'],
    { ...taken, status: 'OUTBOUNDING', settlementStatus: 'SETTLEMENT_NOT' },
  ],
  ['已出库/已结算', ['收款'], settled],
  ['已出库/已结算', ['采购入库', '收款'], { ...settled, purchaseGoodsBut: 1 }],
  ['已结清', ['收货入库'], { ...settled, ...paid, receiveGoodsBut: 1 }],
  ['已结清', [], { ...settled, ...paid }],
  ['已作废', [], { status: 'OBSOLETE' }],
  // Nothing else can be done with a void order.
  ['已作废', ['采购入库'], { status: 'OBSOLETE', purchaseGoodsBut: 1 }],
]

test.each(cases)('a sale order, %s: %j', (word, buttons, states) => {
  const order = {
    status: 'INIT',
    paymentStatus: 'PAYMENT_NOT',
    requisitionStatus: 'REQUISITION_NOT',
    ...states,
  } as SaleOrder
  expect(stateWord(order)).toBe(word)
  expect(saleOrderActions(order).buttons.map(({ text }) => text)).toEqual(buttons)
})
