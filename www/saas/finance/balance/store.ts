import { defineStore } from 'pinia'
import { newest } from '@shared/newest'
import * as api from './api'
import type { ShopBalance } from './api'

const ask = newest()

export const useBalanceStore = defineStore('balance', {
  state: () => ({ balance: {} as ShopBalance }),

  getters: {
    withdraw: ({ balance }) => balance.amount ?? 0,
  },

  actions: {
    /** Never fails: the balance known so far stays. */
    async withdrawalInfo() {
      const isNewest = ask()
      try {
        const balance = await api.withdrawalInfo()
        if (isNewest()) this.balance = balance ?? {}
      } catch {
        // The request layer has told the user.
      }
    },
  },
})
