import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCardTemplates } from './api'

export const useCardTemplatesStore = defineStore('cards/templates', () =>
  usePagedList(getCardTemplates),
)
