import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

export type TextKind =
  | 'SECKILLACTIVITYRULESINFO'
  | 'SECKILLACTIVITYSTOREINFO'
  | 'LUCKYACTIVITYRULESINFO'

/** A text that the shop keeps for its next activities. */
export interface TextTemplate {
  id: Id
  type: TextKind
  /** Rules have none; "默认" and "-1" are the platform's own texts. */
  title?: string | null
  /** Markup. */
  content: string
  createTime: string
}

/** The content of a template, for the editor that opened their list. */
export const TEMPLATE_CHOSEN = eventName<string>('textTemplateChosen')

/** The text as it was written, for the form that it is for. */
export const textWritten = (kind: TextKind) => eventName<string>(`textWritten/${kind}`)

const ATTACHED = `${BIZ.STORE_MARKETING}/attachedInfo`

/** `query` is a text to look for. */
export const getTextTemplates = (data: PageQuery & { type: TextKind; query?: string }) =>
  post<PageData<TextTemplate>>(`${ATTACHED}/getListByQuery`, data)

export const addTextTemplate = (data: Pick<TextTemplate, 'type' | 'title' | 'content'>) =>
  post(`${ATTACHED}/add`, data)

export const deleteTextTemplate = (id: Id) => request(`${ATTACHED}/del`, { params: { id } })
