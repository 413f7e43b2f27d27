import { defineStore } from 'pinia'
import type { StoreRecord } from '../session/shops/api'
import { useStoreStore } from '../session/shops/store'
import type { RouteChange } from '../store/lifecycle'

/**
 * The shop's data while the user edits it. It waits here while they choose the pictures, which is a
 * page of its own; the pictures wait in the shops' store.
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

    async load() {
      const stores = useStoreStore()
      await stores.getDetailById(true)
      // Of two loads the later must not undo what has been typed since the earlier.
      this.shop ??= { ...stores.currentStore }
    },

    /** Sends the whole shop: the backend keeps nothing that is left out. */
    async save() {
      const stores = useStoreStore()
      const pathUrl = stores.imageList
      const imagePaths = pathUrl.map(({ url }) => url).join()
      await stores.editStoreInfo({ ...this.shop, pathUrl, imagePaths })
    },
  },
})
