import { defineStore } from 'pinia'
import * as api from './api'
import type { ShopBalance } from './api'

export const useBalanceStore = defineStore('balance', {
  state: () => ({ balance: {} as ShopBalance }),

  getters: {
    withdraw: ({ balance }) => balance.amount ?? 0,
  },

  actions: {
    /** Never fails: the balance known so far stays. */
    async withdrawalInfo() {
      try {
        this.balance = (await api.withdrawalInfo()).data ?? {}
      } catch {
        // The request layer has told the user.
      }
    },
  },
})
