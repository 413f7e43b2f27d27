import { plate, user } from '../hosts/shop'
import type { Handlers } from './http'

/** Orders that don't belong to an arrival yet. */
const unbound = new Set(['715'])

/** The platform's records of the cars in the shop. */
export const arrivals: Handlers = {
  'POST /md-saas-customer-api/receive/order/has-bind': ({ body }) =>
    unbound.has(String(body.orderId))
      ? null
      : { recId: `DD${body.orderId}`, recStatus: '1Working', recStatusDesc: '已在店' },
  'GET /md-saas-customer-api/receive/order/receive-by-order': ({ query }) =>
    ['0New', '1Working'].map((status, index) => ({
      recId: `DD${Number(query['orderId']) + index}`,
      carPlate: query['carPlate'] ?? plate,
      customerName: '张先生',
      customerTel: query['userTel'],
      status,
      createdTime: `2027-01-0${2 - index}T08:40:00.000+0800`,
      employeeName: [user.name],
      today: false,
    })),
  'POST /md-saas-customer-api/receive/order/bind': ({ body }) =>
    void unbound.delete(String(body.orderId)),
}
