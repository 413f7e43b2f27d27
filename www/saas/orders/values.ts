/*
 * Pairs the codes of order states, kinds and other fields with the labels that users read. These
 * are plain tables without logic; the types of the codes differ, so a strict comparison needs the
 * number or string that its table uses.
 */
import { COLORS } from '@saas/components/themeConstants'
import type { OrderKind } from './kinds'

export const WORK_ORDER_STATUS = [
  { value: 'INIT', label: '已开单' },
  { value: 'EDITING', label: '施工中' },
  { value: 'FINISH', label: '已完工' },
  { value: 'RECEIPT', label: '已结算' },
  { value: 'OBSOLETE', label: '已作废' },
  { value: 'OUTBOUND_FINISH', label: '已出库' },
  { value: 'RECEIPT_SOME', label: '部分收款' },
]

/**
 * Fewer states than a work order has: neither construction nor delivery from stock appears here.
 */
export const MULTIPLE_ORDER_STATUS = [
  { value: 'INIT', label: '已开单' },
  { value: 'TOBESET', label: '待结算' },
  { value: 'RECEIPT', label: '已结算' },
  { value: 'OBSOLETE', label: '已作废' },
]

/** The first that is the order's state, or its payment's, counts. */
export const SALE_ORDER_STATUS = [
  { value: 'INIT', label: '未领料/待出库' },
  { value: 'OUTBOUNDING', label: '已领料/待出库' },
  { value: 'PAYMENT_OK', label: '已结清' },
]

/**
 * These codes are numbers, so the string "1" would not strictly equal any of them. The first state
 * has no colour of its own.
 */
export const CONSTRUCTION_ORDER_STATUS = [
  { value: 0, label: '待派工' },
  { value: 1, label: '施工中', color: COLORS.orange },
  { value: 2, label: '已完工', color: COLORS.green },
]

/**
 * The empty label means that an unassigned construction shows no text for this.
 */
export const CONSTRUCTION_ASSIGN_STATUS = [
  { value: 'ASSIGN_NOT', label: '' },
  { value: 'ASSIGN_SOME', label: '部分派工' },
  { value: 'ASSIGN_OK', label: '已派工' },
]

/**
 * The empty value stands for all kinds; wash orders and platform constructions have no entry of
 * their own.
 */
export const ORDER_TYPES: { value: OrderKind | ''; text: string }[] = [
  { value: '', text: '全部' },
  { value: 'GD', text: '工单' },
  { value: 'XSD', text: '销售单' },
]

/** How full the tank is at reception. */
export const OIL_MASS = [
  { value: 'EMPTY', label: '空' },
  { value: 'LESS_QUARTER', label: '小于1/4' },
  { value: 'QUARTER', label: '1/4' },
  { value: 'HALF', label: '1/2' },
  { value: 'THREE_QUARTER', label: '3/4' },
  { value: 'FULL', label: '满' },
]

/** Goods from the parts mall, and the shop's own. */
export const CARGO_SOURCE: Record<string, string> = {
  prt: 'Partora',
  saas: '门店',
}
