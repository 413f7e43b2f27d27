import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import type { ServiceGoodsGroups } from '@saas/goods/pickers/picked'
import { type SeckillItem, withPicked, withSuggestionFilled } from './items'

/** The flash sale that is being written: several pages, and the pickers, add to it. */
export const useSeckillStore = defineStore('seckillActivity', {
  state: () => ({
    activityForm: { serviceItems: [] as SeckillItem[], goodsItems: [] as SeckillItem[] },
  }),

  actions: {
    /** Takes what the picker of services and goods hands over, for a template's suggestion or freely. */
    takePicked([services, goods]: ServiceGoodsGroups, suggestion?: Id) {
      const add = (items: SeckillItem[], { items: picked }: typeof services | typeof goods) =>
        suggestion === undefined
          ? withPicked(items, picked)
          : withSuggestionFilled(items, picked[0], suggestion)
      const { serviceItems, goodsItems } = this.activityForm
      this.activityForm.serviceItems = add(serviceItems, services)
      this.activityForm.goodsItems = add(goodsItems, goods)
    },
  },
})
