import { defineStore } from 'pinia'
import { type ArriveBinding, associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { type ConstructionOrder, finishZelvoConstruction, getById } from './api'

/** Construction orders as they were last loaded, by their numbers. */
export const useOrderConstructionStore = defineStore('order/construction', {
  state: () => ({ byId: {} as Record<string, ConstructionOrder & Partial<ArriveBinding>> }),

  actions: {
    async getById({ workOrderCode }: { workOrderCode: string }) {
      const order = await getById({ workOrderCode })
      const { data: arrival } = await associateByOrderId({ orderId: order.serviceOrderId })
      this.byId[workOrderCode] = { ...order, ...arrival }
    },

    /** For orders of the platform: the shop's own are finished by their quality check. */
    async finishZelvoConstruct({ serviceWorkNo }: { serviceWorkNo: string }) {
      const { data } = await finishZelvoConstruction({ serviceWorkNo })
      return data
    },
  },
})
