import { defineStore } from 'pinia'
import * as api from './api'
import type { Warehouse, WarehouseLocation } from './api'

/** The shop's warehouses, loaded at every sign-in, and its storage locations. */
export const useWarehouseStore = defineStore('warehouse', {
  state: () => ({
    warehouses: [] as Warehouse[],
    locationList: [] as WarehouseLocation[],
    /** The newest load of the warehouses, unless it has failed. */
    loading: undefined as Promise<void> | undefined,
  }),

  getters: {
    warehouse: ({ warehouses }): Partial<Warehouse> => warehouses[0] ?? {},
    warehouseIds: ({ warehouses }) => warehouses.map(({ id }) => id),
    sourceWarehouseIds: ({ warehouses }) => warehouses.map(({ sourceId }) => Number(sourceId)),
  },

  actions: {
    getWarehouse(filters?: object) {
      const load: Promise<void> = api.getWarehouse(filters).then(
        (warehouses) => {
          // Another shop's are on their way: whoever waits for these waits for them.
          if (this.loading !== load) return this.loading
          this.warehouses = warehouses ?? []
          return undefined
        },
        (failure) => {
          if (this.loading === load) this.loading = undefined
          throw failure
        },
      )
      this.loading = load
      return load
    },

    /**
     * For requests that name the warehouses, by either of their ids. It repeats a load that has
     * failed, and never fails itself: without an answer they go without.
     */
    async awaitWareHouseId() {
      await this.loading?.catch(() => {})
      await (this.loading ?? this.getWarehouse()).catch(() => {})
    },

    /** Resolves at once; the list follows. */
    getLocationList() {
      api.getLocationList().then(
        (data) => {
          if (data) this.locationList = data
        },
        () => {},
      )
    },
  },
})
