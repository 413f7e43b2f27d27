import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getSuppliers } from './api'

export const useSuppliersStore = defineStore('suppliers', () => usePagedList(getSuppliers))
