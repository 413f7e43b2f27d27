import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

/** Why customers are reminded on a day, and how many. */
export interface ReminderKind {
  /** Empty for all kinds together. */
  templateCode?: Id | null
  templateName: string
  remindNum?: number
}

/** The reminders of a day; the figures count customers. */
export interface DayReminders {
  remindSum?: number
  contactSum?: number
  remindTemplateList: ReminderKind[]
}

/** What a customer is reminded of: one of their cards, or else one of their cars. */
export interface ReminderSubject {
  cardFlag?: boolean
  cardName?: string
  cardId?: Id
  licensePlateNumberFlag?: string
  /** The model. */
  brandName?: string
}

/** How far the shop has come with a customer. */
export interface Contact {
  /** One of `CONTACT_STATES`. */
  contactStatus: number
  remark: string
}

export interface CaringCustomer extends Partial<Contact> {
  customerId: Id
  customerName?: string
  telephone?: string
  statusDesc?: string
  /** By headings. */
  remindMap: Record<string, ReminderSubject[] | null>
}

/** Whose reminders are meant. Without a kind, those of all kinds. */
export interface DayAndKind {
  /** "YYYY-MM-DD" */
  queryDate: string
  templateCode: Id | null
}

const PUSH = `${BIZ.STORE_MARKETING}/push`

/** The days with reminders; months are "YYYY-MM". */
export async function getReminderDays(queryMonths: string[]) {
  const found = await post<{ remindDateList: { remindDate: string }[] } | null>(
    `${PUSH}/message/queryPushRemark`,
    { queryMonths },
    { whole: { remindDateList: [] } },
  )
  return (found?.remindDateList ?? []).map(({ remindDate }) => remindDate)
}

/** `type` 1 is asked for by the calendar, 2 for the choice of a kind. */
export const getDayReminders = async (queryDate: string, type: 1 | 2): Promise<DayReminders> =>
  // Days without reminders may have no record.
  (await post<DayReminders | null>(
    `${PUSH}/message/listRemind`,
    { queryDate, type },
    { whole: { remindTemplateList: [] } },
  )) ?? { remindTemplateList: [] }

export const getCaringCustomers = (data: PageQuery & DayAndKind & Pick<Contact, 'contactStatus'>) =>
  post<PageData<CaringCustomer>>(`${PUSH}/customer/list`, data, {
    codes: { contactStatus: Number },
    whole: { list: [{ remindMap: {} }] },
  })

export const updateContact = (data: Contact & DayAndKind & { customerId: Id }) =>
  post(`${PUSH}/customer/updateContact`, data)
