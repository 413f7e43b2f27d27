import type { Handlers } from './http'

export const orders: Handlers = {
  'POST /api/store-saas-order/order/mini/workOrder/detail': ({ body }) => ({
    id: body.id,
    assignStatus: 'ASSIGN_OK',
  }),
  'POST /api/store-saas-crm/crm/mini/vehicle/searchByNumber': () => ({ list: [], total: 0 }),
}
