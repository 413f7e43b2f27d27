import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCloudServices, getLaborhour, getLocalServices, type ServiceQuery } from './api'

/** The services that the shop offers. */
export const useServicesStore = defineStore('services/list', () =>
  usePagedList(getLocalServices, { rowKey: 'code' }),
)

/** Those of the cloud catalogue. */
export const useCloudServicesStore = defineStore('services/cloud', () =>
  usePagedList(getCloudServices, { rowKey: 'pid' }),
)

/** Now the one, now the other field tells the backend what to look for. */
const looking =
  <Answer>(load: (query: ServiceQuery) => Answer) =>
  (query: ServiceQuery) =>
    load({ ...query, condition: query.search })

/** What the search page has found: the list behind it stays as it is. */
export const useFoundServicesStore = defineStore('services/found', () =>
  usePagedList(looking(getLocalServices), { rowKey: 'code' }),
)
export const useFoundCloudServicesStore = defineStore('services/foundCloud', () =>
  usePagedList(looking(getCloudServices), { rowKey: 'pid' }),
)

/** What an hour of work costs in the shop, as it was last heard. */
export const useHourPriceStore = defineStore('services/hourPrice', {
  state: () => ({ price: 0 }),
  actions: {
    async load() {
      this.price = await getLaborhour().catch(() => this.price)
      return this.price
    },
  },
})
