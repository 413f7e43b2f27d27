import { definePages } from '@mall/router/pages'

export const complaintPages = definePages({
  '/ComplaintCreate': {
    title: '投诉',
    commonHeader: true,
    page: () => import('./creation/ComplaintCreate.vue'),
  },
  '/ComplaintDetail': {
    title: '投诉详情',
    commonHeader: true,
    page: () => import('./detail/ComplaintDetail.vue'),
  },
  '/CompensationDetail': {
    title: '赔付详情',
    commonHeader: true,
    page: () => import('./compensation/CompensationDetail.vue'),
  },
})
