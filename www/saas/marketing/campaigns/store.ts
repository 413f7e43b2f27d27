/*
 * Keeps the paged list of campaigns under one store id.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getCampaigns } from './api'

export const useCampaignsStore = defineStore('campaigns', () => usePagedList(getCampaigns))
