import { type Call, insist } from '../http'
import { records } from '../records'
import { timeAgo } from './order'
import { sampleOrders, samplePlatformOrders } from './samples'

export const orderRecords = records(sampleOrders)
export const platformOrders = records(samplePlatformOrders)

/** An order that pages speak of has been in a list before. */
export const findOrder = (id: unknown) => (orderRecords.find(id) ?? platformOrders.find(id))!

/** The same for whoever goes on working on it: with a voided order nobody can. */
export function findOpen(id: unknown) {
  const order = findOrder(id)
  insist(order.status !== 'OBSOLETE', '订单已作废，不能操作')
  return order
}

/** A handler that moves its order to another state, and notes the time under that name. */
export const moveTo = (status: string, time?: string) => (call: Call) => {
  const id = call.body?.id ?? call.body?.serviceOrderId ?? call.query['id']
  Object.assign(findOpen(id), { status }, time && { [time]: timeAgo() })
}
