/*
 * Maps the frame's paths to titles and pages that load on demand; `/login` is exempt from the
 * login, since a user without one has to reach it.
 */
import { definePages } from '@mall/router/pages'

export const framePages = definePages({
  '/': { page: () => import('@mall/dev/RootPage.vue') },
  '/login': { title: '登录', noNeedLogin: true, page: () => import('./login/SignInPage.vue') },
  '/chooseShop': {
    title: '选择门店',
    commonHeader: true,
    page: () => import('./login/ChooseShopPage.vue'),
  },
  '/test': { page: () => import('./dev/TestPage.vue') },
  '/settlementMock': {
    title: '结算前一页',
    commonHeader: true,
    page: () => import('./dev/SettlementMock.vue'),
  },
})
