import type { MallPages } from '@mall/router/pages'

export const framePages: MallPages = {
  '/': { page: () => import('@mall/dev/RootPage.vue') },
  '/login': {
    noNeedLogin: true,
    endsWhenLeft: true,
    page: () => import('./login/SignInPage.vue'),
  },
  '/chooseShop': {
    title: '选择门店',
    commonHeader: true,
    endsWhenLeft: true,
    page: () => import('./login/ChooseShopPage.vue'),
  },
  '/test': { page: () => import('./dev/TestPage.vue') },
}
