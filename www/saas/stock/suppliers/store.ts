import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getSuppliers } from './api'

export const useSuppliersStore = defineStore('suppliers', () =>
  // A picker never shows the disabled ones, not even while it loads.
  usePagedList(getSuppliers, { owner: 'supplierstatus' }),
)
