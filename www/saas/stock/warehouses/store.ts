import { until } from '@vueuse/core'
import { defineStore } from 'pinia'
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

    /** For requests that name the warehouses. It never fails: after `span` ms they go without. */
    async awaitWareHouseId({ span = 10_000 } = {}) {
      await until(() => this.warehouses.length > 0).toBe(true, { timeout: span })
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
