import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { queryInviteWaitList } from './api'

/** The customers to call. */
export const useInvitationStore = defineStore('zelvo/reservation/reserve/invite', () =>
  usePagedList(queryInviteWaitList, {
    rowKey: 'taskId',
    search: { waitReserveStatus: 'all' },
    firstPage: 1,
  }),
)
