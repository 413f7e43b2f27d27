import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCloudServices, getLocalServices, getServicesByCode } from './api'

/** The services that the shop offers. */
export const useServicesStore = defineStore('services/list', () =>
  usePagedList(getLocalServices, { rowKey: 'code' }),
)

/** Those of the cloud catalogue. */
export const useCloudServicesStore = defineStore('services/cloud', () =>
  usePagedList(getCloudServices, { rowKey: 'pid' }),
)

/** What the search page has found: the list behind it stays as it is. */
export const useFoundServicesStore = defineStore('services/found', () =>
  usePagedList(getLocalServices, { rowKey: 'code' }),
)
export const useFoundCloudServicesStore = defineStore('services/foundCloud', () =>
  usePagedList(getCloudServices, { rowKey: 'pid' }),
)

/** The services that the shop names as its common ones. */
export const useCommonServicesStore = defineStore('services/common', () =>
  usePagedList(getServicesByCode, { rowKey: 'code' }),
)
