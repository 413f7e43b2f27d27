import { core } from '@saas/frame/core'
import type { PageLocation } from '@saas/frame/router/pageLocation'
import type { Id } from '@saas/frame/types'
import type { OrderKind } from './order'

const pages: Record<string, (id: Id) => PageLocation> = {
  GD: (id) => ({ name: 'orderWorkDetail', params: { id } }),
  XMD: (id) => ({ name: 'washOrderDetail_detail', params: { id } }),
  XSD: (id) => ({ name: 'saleOrderDetail', params: { id } }),
  /** Of the platform. */
  MID: (id) => ({ name: 'zelvoOrderDetail', params: { orderId: id } }),
  CARD_ORDER: (id) => ({ name: 'cardManageDetail', params: { id } }),
}

/** What else the backend's records call these kinds. */
const otherNames: Record<string, string> = {
  工单: 'GD',
  SERVICE_ORDER: 'GD',
  洗车单: 'XMD',
  WASHING_ORDER: 'XMD',
  销售单: 'XSD',
  SALES_ORDER: 'XSD',
}

/** An order's page by its kind, whatever a record calls that; an unknown kind has none. */
export const orderPage = (kind: string, id: Id) => pages[otherNames[kind] ?? kind]?.(id)

export async function openOrder(kind: string, id: Id) {
  const page = orderPage(kind, id)
  if (page) await core.router.push(page)
}

/** Begins an order for a customer and one of their cars. Only a sale order does without the two. */
export function openNewOrder(
  kind: OrderKind,
  customer: { id?: Id; name?: string; phoneNumber?: string } = {},
  car: { id?: Id } = {},
) {
  const customerId = customer.id
  const vehicleId = car.id
  if (kind !== 'XSD') {
    const name = kind === 'GD' ? 'orderWorkAdd' : 'addWashOrder'
    return core.router.push({ name, query: { customerId, vehicleId } })
  }
  const { name: customerName, phoneNumber: customerPhoneNumber } = customer
  const params = { customerId, customerName, customerPhoneNumber, vehicleId }
  return core.router.push({ name: 'addSaleOrder', params })
}
