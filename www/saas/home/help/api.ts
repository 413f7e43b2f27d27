import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'

interface Feedback {
  phone: string
  description: string
  /** The pictures' addresses. */
  imgs: string[]
  channel: 'Partora'
  storeName?: string
}

export const submitFeedback = (data: Feedback) =>
  request(`${BIZ.STORE_CRM}/feedback/submit`, { method: 'post', data })
