import { defineStore } from 'pinia'
import { newest } from '@shared/newest'
import { usePagedList } from '@saas/frame/store/pagedList'
import * as api from './api'
import type { ShopBalance, WithdrawalStatus } from './api'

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

/** The payments that the balance consists of. */
export const useAvailableOrdersStore = defineStore('balance/available', () =>
  usePagedList(api.tradeOrderPageList, { firstPage: 1 }),
)

export const useWithdrawalsStore = (status: WithdrawalStatus) =>
  defineStore(`balance/withdrawals/${status}`, () =>
    usePagedList(api.withdrawalOrderPageList, { firstPage: 1, search: { status } }),
  )()
