import { defineStore } from 'pinia'
import { trackOnce } from '../host/hostTracking'
import * as api from './api'
import type { MenuItem, WorkRemind } from './api'

export const useHomeStore = defineStore('home', {
  state: () => ({
    orderData: {} as WorkRemind,
    /** The shop's own menu. */
    workBench: [] as MenuItem[],
  }),

  actions: {
    async getOrderData() {
      this.orderData = (await api.getOrderData()).data ?? {}
    },

    /** When it fails, the menu stays as it was. */
    async getWorkbench() {
      try {
        const { data } = await api.getWorkbench()
        trackOnce({
          eventName: 'saas_h5_get_menu_end',
          data: { desc: 'store中已经获取门店首页菜单配置' },
        })
        this.workBench = data ?? []
      } catch {
        // The request layer has told the user.
      }
    },

    /** Saves the shop's menu as it is to be from now on. */
    async editWorkbench(menus: MenuItem[]) {
      await api.editWorkbench({ menus: menus.map(({ id }) => id) })
      this.workBench = menus
    },
  },
})
