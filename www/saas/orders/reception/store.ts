import { defineStore } from 'pinia'

/** By what the front desk has last looked for a customer. */
export const useReceptionStore = defineStore('welcome', {
  state: () => ({ soughtBy: 'phone' as 'phone' | 'plate' }),
})
