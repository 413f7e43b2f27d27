/*
 * Loads a customer's cards by customer id and optional phone number into a shared paged list; the
 * length of the answer serves as the total, so no further page is due.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import { getUserCardList } from '../api'

/** A customer's usable cards, which come in one answer. */
export const useUserCardsStore = defineStore('cards/usable', () =>
  usePagedList(
    async ({
      customerId,
      customerPhoneNumber,
    }: {
      customerId: Id
      customerPhoneNumber?: string
    }) => {
      const list = await getUserCardList({ customerId, customerPhoneNumber })
      return { list, total: list.length }
    },
  ),
)
