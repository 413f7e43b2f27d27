import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/session/shops/api'
import { type ArriveBinding, associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { getById, type WorkOrder } from './api'

/** Work orders as they were last loaded, each with the arrival record that it is bound to. */
export const useOrderWorkStore = defineStore('order/work', {
  state: () => ({ byId: {} as Record<Id, WorkOrder & Partial<ArriveBinding>> }),

  actions: {
    async getById({ id }: { id: Id }) {
      const { data: order } = await getById({ id })
      const { data: arrival } = await associateByOrderId({ orderId: id })
      this.byId[id] = { ...order, ...arrival }
    },
  },
})
