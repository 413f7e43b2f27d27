import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCaringCustomers, getReminderDays } from './api'
import type { CONTACT_STATES } from './contactStates'

/** The days with reminders, as far as the calendar has been looked at. */
export const useReminderDaysStore = defineStore('customerCaring/calendar', {
  state: () => ({ days: {} as Record<string, true> }),
  actions: {
    async load(months: string[]) {
      for (const day of await getReminderDays(months)) this.days[day] = true
    },
  },
})

/** A day's customers in one state of contact. */
export const useCaringCustomersStore = ({ key, value }: (typeof CONTACT_STATES)[number]) =>
  defineStore(`customerCaring/customerInfo/${key}`, () =>
    usePagedList(getCaringCustomers, {
      search: { contactStatus: value },
      firstPage: 1,
      rowKey: 'customerId',
    }),
  )()
