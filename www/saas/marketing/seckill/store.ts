import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getSeckillCustomers, getSeckills, type SeckillStatus } from './api'

/** Those of one state; -1 for all. */
export const useSeckillsStore = (status: SeckillStatus | -1) =>
  defineStore(`seckillActivity/${status}`, () =>
    usePagedList(getSeckills, {
      search: { status },
      firstPage: 1,
      rowKey: 'seckillActivityId',
    }),
  )()

/** Who has bought, 0, or only looked, 1. */
export const useSeckillCustomersStore = (status: 0 | 1) =>
  defineStore(`seckillActivity/customers/${status}`, () =>
    usePagedList(getSeckillCustomers, {
      search: { status },
      firstPage: 1,
      rowKey: 'customerId',
    }),
  )()
