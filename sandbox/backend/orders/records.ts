import type { Call } from '../http'
import { records } from '../records'
import { timeAgo } from './order'
import { sampleOrders, samplePlatformOrders } from './samples'

export const orderRecords = records(sampleOrders)
export const platformOrders = records(samplePlatformOrders)

/** An order that pages speak of has been in a list before. */
export const findOrder = (id: unknown) => (orderRecords.find(id) ?? platformOrders.find(id))!

/** A handler that moves its order to another state, and notes the time under that name. */
export const moveTo = (status: string, time?: string) => (call: Call) => {
  const id = call.body?.id ?? call.body?.serviceOrderId ?? call.query['id']
  Object.assign(findOrder(id), { status }, time && { [time]: timeAgo() })
}
