import type { Actions } from '@saas/components/actions/action'
import type { CargoRightsSheet } from './api'

export const SHEET_STATES = [
  { value: 'TOTAL', label: '全部', status: '' },
  { value: 'CREATED', label: '已创建', status: 0 },
  { value: 'CONFIRMED', label: '已确认', status: 1 },
] as const

export const CREATED = 0
export const CONFIRMED = 1

/** What a sheet was made for, by its `cargoCreateType`; the others the shop made itself. */
export const FOR_ORDER = 0
export const FOR_LOSS = 2

/** Where the order that a sheet was made for is edited, by the order's type. */
export const orderForms: Record<string, 'editSaleOrder' | 'orderWorkEdit'> = {
  XSD: 'editSaleOrder',
  GD: 'orderWorkEdit',
}

type Offer = { notice?: string } & Actions<'voidForOrder' | 'void' | 'confirm'>

/** What the shop can do with a sheet, and what it should know before. */
export function sheetActions({ status, cargoCreateType }: CargoRightsSheet): Offer {
  if (status !== CREATED || cargoCreateType === FOR_LOSS) return { buttons: [] }
  if (cargoCreateType === FOR_ORDER) {
    return {
      notice: '货权单作废后，工单/订单商品会默认删除或整单作废',
      buttons: [{ key: 'voidForOrder', text: '作废货权单', plain: true }],
    }
  }
  return {
    notice: '确认下单后，货权单无法作废，门店需与供应商结账',
    buttons: [
      { key: 'void', text: '作废货权单', plain: true },
      { key: 'confirm', text: '确认下单' },
    ],
  }
}
