import { defineStore } from 'pinia'

/** What the freight of one group of goods is made of. Amounts are in yuan, as the backend tells them. */
export interface GroupFreight {
  groupName?: string
  /** In km. */
  distance?: number
  /** Before the discount, with its parts where they are known. */
  original: string
  /** How it is worked out, in markup; without it there is nothing to tell. */
  rule?: string
  discount?: number
  /** Where the discount comes from, in markup. */
  discountRule?: string
  due?: number
}

/** The freight of the order that is being settled, for the page that explains it. */
export const useFreightStore = defineStore('freight', {
  state: () => ({ groups: [] as GroupFreight[], total: '0' }),
})
