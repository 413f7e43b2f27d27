import { defineStore } from 'pinia'
import { type BusinessCategoryNode, getBusinessCategories } from './api'

/** The shop's business categories, for every field and filter that offers them. */
export const useGoodsCategoriesStore = defineStore('goods/categories', {
  state: () => ({ authenList: [] as BusinessCategoryNode[] }),

  actions: {
    /** Loads them once for each shop. */
    async getAuthenList(params?: { pageNum: number; pageSize: number }) {
      if (this.authenList.length) return
      const { data } = await getBusinessCategories(params)
      this.authenList = data ?? []
    },
  },
})
