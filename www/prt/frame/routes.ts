import { definePages, type MallPage } from '@mall/router/pages'

const first: MallPage = { page: () => import('@mall/dev/RootPage.vue') }

export const framePages = definePages({
  '/': first,
  // Hosts open pages by name, and only this one's name isn't its path.
  '/root': first,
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
})
