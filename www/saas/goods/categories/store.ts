import { defineStore } from 'pinia'
import type { LoadState } from '@shared/useRecord'
import { type BusinessCategoryNode, getBusinessCategories } from './api'

/** The shop's business categories, for every field and filter that offers them. */
export const useGoodsCategoriesStore = defineStore('goods/categories', {
  state: () => ({
    authenList: [] as BusinessCategoryNode[],
    state: 'ready' as LoadState,
  }),

  actions: {
    /** Loads them once for each shop, and again for who wants them `anew`. It never fails: `state` tells. */
    async getAuthenList(anew = false) {
      if ((this.authenList.length && !anew) || this.state === 'loading') return
      this.state = 'loading'
      try {
        this.authenList = await getBusinessCategories()
        this.state = 'ready'
      } catch {
        this.state = 'failed'
      }
    },
  },
})
