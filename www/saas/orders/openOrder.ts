import { core } from '@saas/frame/core'
import type { PageLocation } from '@saas/frame/router/pageLocation'
import type { Id } from '@saas/frame/types'
import { kindOf, kinds, type OrderKind } from './kinds'

/** An order's page by its kind, whatever a record calls that; an unknown kind has none. */
export function orderPage(kind: OrderKind, id: Id): PageLocation
export function orderPage(kind: string, id: Id): PageLocation | undefined
export function orderPage(name: string, id: Id): PageLocation | undefined {
  const kind = kindOf(name)
  if (kind) return { name: kinds[kind].page, params: { id } }
  // An order of the platform, and the sale of a card.
  if (name === 'MID') return { name: 'zelvoOrderDetail', params: { orderId: id } }
  return name === 'CARD_ORDER' ? { name: 'cardManageDetail', params: { id } } : undefined
}

export async function openOrder(kind: string, id: Id) {
  const page = orderPage(kind, id)
  if (page) await core.router.push(page)
}

/** Where a work order, or a wash order, is written: pages on the way there know it from their address. */
export type CarOrderForm = (typeof kinds)['GD' | 'XMD']['form']

/** Begins an order for a customer and one of their cars. Only a sale order does without the two. */
export function openNewOrder(
  wanted: OrderKind | CarOrderForm,
  customer: { id?: Id; name?: string; phoneNumber?: string } = {},
  car: { id?: Id } = {},
) {
  const customerId = customer.id
  const vehicleId = car.id
  const kind = kindOf(wanted)!
  if (kind !== 'XSD') {
    return core.router.push({ name: kinds[kind].form, query: { customerId, vehicleId } })
  }
  const { name: customerName, phoneNumber: customerPhoneNumber } = customer
  const params = { customerId, customerName, customerPhoneNumber, vehicleId }
  return core.router.push({ name: 'addSaleOrder', params })
}
