import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getWashServiceData } from '@saas/goods/services/api'

/** The services that a wash order can take up. */
export const useWashServicesStore = defineStore('wash/services', () =>
  usePagedList(getWashServiceData, { rowKey: 'serviceCode' }),
)
