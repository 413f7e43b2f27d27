/*
 * Declares the frame's own pages by route name, each with its path, title and a loader function,
 * so that a page's component is imported when its loader is called.
 */
import { definePages } from './router/pageRoutes'

const emptyPage = { render: () => null }

export const framePages = definePages({
  // Lies under a full-screen frame.
  emptyRouter: { path: '/', title: '门店管理', page: async () => ({ default: emptyPage }) },
  appBridge: {
    path: '/demo/appBridge',
    title: 'App Bridge',
    page: () => import('./bridge-test/BridgeTest.vue'),
  },
  login: { path: '/login', title: '请登录', page: () => import('./session/Login.vue') },
  selectStore: {
    path: '/stores/select',
    title: '门店选择',
    page: () => import('./session/SelectStore.vue'),
  },
})
