import { defineStore } from 'pinia'
import { classificationList } from './api'

export const useCarStore = defineStore('car', {
  state: () => ({
    /** The vehicle classes as options. */
    carCategory: [] as { value: string; label: string }[],
  }),

  actions: {
    /** Quiet when it fails: fields show the classes that were there before. */
    async getCarCategory() {
      try {
        const classes = await classificationList()
        if (!classes) return
        this.carCategory = classes.map((vehicleClass) => {
          const { code, name, inclusiveRangePrice, exclusiveRangePrice } = vehicleClass
          return { value: code, label: `${name}(${inclusiveRangePrice}~${exclusiveRangePrice}万)` }
        })
      } catch {
        // The request layer has told the user.
      }
    },
  },
})
