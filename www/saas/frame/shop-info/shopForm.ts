import { defineStore } from 'pinia'
import type { StoreRecord } from '../session/shops/api'
import type { RouteChange } from '../store/lifecycle'

/**
 * The shop's form while the user is away to choose the pictures, which is a page of its own. The
 * pictures wait in the shops' store.
 */
export const useShopForm = defineStore('shopForm', {
  state: () => ({
    shop: undefined as Partial<StoreRecord> | undefined,
    /** Once saved, the user is done here: they came for it from another form. */
    goesBack: false,
  }),

  actions: {
    routeChange({ to }: RouteChange) {
      if (to.name !== 'storeDetail' && to.name !== 'storeInfo_changeImg') this.$reset()
    },
  },
})
