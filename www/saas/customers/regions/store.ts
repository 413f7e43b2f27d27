import { markRaw } from 'vue'
import { defineStore } from 'pinia'
import { type AreaNode, getAreaTree } from './api'

/** The provinces with their cities and counties, loaded when the first page needs them. */
export const useCountyStore = defineStore('county', {
  state: () => ({ areaTree: [] as AreaNode[] }),

  actions: {
    async getTree() {
      if (this.areaTree.length > 0) return
      const tree = await getAreaTree()
      // Thousands of records that never change: nobody needs to watch them.
      this.areaTree = markRaw(tree ?? [])
    },
  },
})
