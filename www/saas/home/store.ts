import { defineStore } from 'pinia'
import { newest } from '@shared/newest'
import { trackOnce } from '@saas/frame/host/hostTracking'
import * as api from './api'
import type { MenuItem, WorkRemind } from './api'

const askForCounts = newest()
const askForMenu = newest()

export const useHomeStore = defineStore('home', {
  state: () => ({
    orderData: {} as WorkRemind,
    /** The shop's own menu as the backend keeps it; none until it has been loaded. */
    workBench: undefined as MenuItem[] | undefined,
    /** The menu as the user has changed it, until it is saved. */
    editedMenu: undefined as MenuItem[] | undefined,
  }),

  getters: {
    menu: ({ workBench, editedMenu }) => editedMenu ?? workBench ?? [],
  },

  actions: {
    async getOrderData() {
      const isNewest = askForCounts()
      const counts = await api.getOrderData()
      if (isNewest()) this.orderData = counts ?? {}
    },

    /** When it fails, the menu stays as it was. */
    async getWorkbench() {
      // What is being saved is newer than any answer.
      if (this.editedMenu) return
      const isNewest = askForMenu()
      try {
        const menu = await api.getWorkbench()
        trackOnce({
          eventName: 'saas_h5_get_menu_end',
          data: { desc: 'store中已经获取门店首页菜单配置' },
        })
        if (isNewest()) this.workBench = menu ?? []
      } catch {
        // The request layer has told the user.
      }
    },

    /**
     * Shows the changed menu at once and saves it. Changes made meanwhile are saved after it, all
     * in one; when a save fails, the stored menu is shown again.
     */
    async editWorkbench(menu: MenuItem[]) {
      const isSaving = this.editedMenu
      this.editedMenu = menu
      if (isSaving) return

      const isNewest = askForMenu()
      try {
        while (this.editedMenu !== this.workBench) {
          const next: MenuItem[] = this.editedMenu
          await api.editWorkbench({ menus: next.map(({ id }) => id) })
          // Signed out, or in another shop by now: its menu is none of ours.
          if (!this.editedMenu || !isNewest()) return
          this.workBench = next
        }
      } catch {
        // The request layer has told the user.
      }
      if (isNewest()) this.editedMenu = undefined
    },
  },
})
