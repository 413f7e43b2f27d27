import { defineStore } from 'pinia'
import { delay } from '@saas/frame/utils/commonUtils'
import * as api from './api'
import type { Warehouse, WarehouseLocation } from './api'

/** The shop's warehouses, loaded at every sign-in, and its storage locations. */
export const useWarehouseStore = defineStore('warehouse', {
  state: () => ({
    warehouses: [] as Warehouse[],
    locationList: [] as WarehouseLocation[],
  }),

  getters: {
    warehouse: ({ warehouses }): Partial<Warehouse> => warehouses[0] ?? {},
    warehouseIds: ({ warehouses }) => warehouses.map(({ id }) => id),
    sourceWarehouseIds: ({ warehouses }) => warehouses.map(({ sourceId }) => Number(sourceId)),
  },

  actions: {
    async getWarehouse(filters?: object) {
      this.warehouses = (await api.getWarehouse(filters)).data ?? []
    },

    /**
     * For requests that name the warehouses, by either of their ids. It never fails: after `span` ms
     * they go without. It waits a step even when there are some: another shop's may be on their way.
     */
    async awaitWareHouseId({ step = 200, span = 10_000 } = {}) {
      let waited = 0
      do {
        waited += step
        await delay(step)
      } while (waited <= span && this.warehouses.length === 0)
    },

    /** Resolves at once; the list follows. */
    getLocationList() {
      api.getLocationList().then(
        ({ data }) => {
          if (data) this.locationList = data
        },
        () => {},
      )
    },
  },
})
