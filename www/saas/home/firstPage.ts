import { definePages } from '@saas/frame/router/pageRoutes'

/** Part of the first load: nearly everybody starts here. */
export const firstPage = definePages({
  home: {
    path: '/',
    title: 'Veyra智修门店系统',
    page: () => import(/* webpackMode: 'eager' */ './Home.vue'),
  },
})
