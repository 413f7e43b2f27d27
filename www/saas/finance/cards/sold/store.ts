import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { type CardPayment, getSoldCards } from './api'

const listOf = (paymentStatus: CardPayment) =>
  usePagedList(getSoldCards, { search: { paymentStatus, condition: '' }, firstPage: 1 })

export const useSoldCardsStore = (paymentStatus: CardPayment) =>
  defineStore(`cards/${paymentStatus}`, () => listOf(paymentStatus))()

/** Those that one customer has paid. */
export const useCustomerCardsStore = defineStore('cards/ofCustomer', () => listOf('PAYMENT_OK'))
