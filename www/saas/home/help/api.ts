/*
 * Posts what a user reports, with a phone number and pictures, to the backend's feedback endpoint.
 */
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'

interface Feedback {
  phone: string
  description: string
  /** The pictures' addresses. */
  imgs: string[]
  channel: 'Partora'
  storeName?: string
}

export const submitFeedback = (data: Feedback) => post(`${BIZ.STORE_CRM}/feedback/submit`, data)
