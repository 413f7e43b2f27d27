/*
 * Keeps a separate paged list for each kind of text, because the kind is part of the store's id.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getTextTemplates, type TextKind } from './api'

export const useTextTemplatesStore = (type: TextKind) =>
  defineStore(`texts/${type}`, () =>
    usePagedList(getTextTemplates, { search: { type }, firstPage: 1 }),
  )()
