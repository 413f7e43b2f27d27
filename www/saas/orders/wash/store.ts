import { defineStore } from 'pinia'
import { newest } from '@shared/newest'
import type { Id } from '@saas/frame/session/shops/api'
import { type ArriveBinding, associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import { getOrderDetail, type WashOrder } from './api'

const begin = newest()

/** The wash order on screen, with the arrival record that it is bound to. */
export const useWashStore = defineStore('wash', {
  state: () => ({ orderDetail: {} as Partial<WashOrder & ArriveBinding> }),

  actions: {
    /** Never fails: an order that can't be loaded leaves the one before. Compare its id. */
    async getWashOrderDetail({ id }: { id: Id }) {
      const isNewest = begin()
      try {
        const { data: order } = await getOrderDetail({ id })
        const { data: arrival } = await associateByOrderId({ orderId: id })
        if (isNewest()) this.orderDetail = { ...order, ...arrival }
      } catch {
        // The request layer has told the user.
      }
    },
  },
})
