/*
 * Maps the activity paths to titles and pages; each page sits behind a dynamic import, so its code
 * loads when first asked for.
 */
import { definePages } from '@mall/router/pages'

export const rebatePages = definePages({
  '/activity-list': { title: '我的Lucrix', page: () => import('./lists/ActivityList.vue') },
  '/activity-apply-list': { title: '盈利活动', page: () => import('./lists/OpenActivities.vue') },
  '/activity-detail': { title: '盈利活动详情', page: () => import('./ActivityDetail.vue') },
  '/activity-apply-detail': {
    title: '盈利活动详情',
    page: () => import('./ActivityApplyDetail.vue'),
  },
  '/apply-result': {
    title: '报名结果',
    commonHeader: true,
    notShowBack: true,
    // `useEnrolment` opens this path by a literal of its own, with `activityNo` and `source` after
    // a success, `errMessage` after a refusal.
    page: () => import('./ApplyResult.vue'),
  },
  '/activity-order-list': {
    title: '活动订单',
    commonHeader: true,
    page: () => import('./orders/OrderList.vue'),
  },
  '/activity-order-detail': {
    title: '活动订单详情',
    commonHeader: true,
    page: () => import('./orders/OrderDetail.vue'),
  },
})
