import { definePages } from '@saas/frame/router/pageRoutes'
import { firstPage } from './firstPage'

export const homePages = definePages({
  ...firstPage,
  contacts: {
    path: '/contacts',
    title: '联系人列表',
    page: () => import('./shop-info/StaffList.vue'),
  },
  storeInfo: {
    path: '/storeInfo',
    title: '店铺信息服务',
    redirect: '/storeInfo/detail',
    page: () => import('./shop-info/ShopInfo.vue'),
  },
  storeDetail: {
    path: '/storeInfo/detail',
    title: '店铺信息服务',
    parent: 'storeInfo',
    keepAlive: true,
    page: () => import('./shop-info/ShopDetail.vue'),
  },
  storeService: {
    path: '/storeInfo/service',
    title: '店铺信息服务',
    parent: 'storeInfo',
    keepAlive: true,
    page: () => import('@saas/goods/services/CommonServices.vue'),
  },
  storeInfo_changeImg: {
    path: '/store/changeImg',
    title: '更换图片',
    page: () => import('./shop-info/ChangePictures.vue'),
  },
  workbench: {
    path: '/home/workbench/:type?',
    title: '更多功能',
    page: () => import('./menu/Workbench.vue'),
  },
  actioningWay: {
    path: '/actioningWay',
    title: '确认成本核算方式',
    page: () => import('./notices/ChooseCosting.vue'),
  },
  submitSuccess: {
    path: '/submitSuccess',
    title: '提交成功',
    page: () => import('./help/FeedbackThanks.vue'),
  },
  helpCenter: {
    path: '/helpCenter',
    title: '帮助中心',
    page: () => import('./help/HelpCentre.vue'),
  },
  helpDetail: {
    path: '/helpCenter/detail',
    title: '系统有哪些客户端',
    page: () => import('./help/ClientsArticle.vue'),
  },
  helpCashOut: {
    path: '/helpCenter/cashOut',
    title: '秒杀活动如何提现',
    page: () => import('./help/CashOutArticle.vue'),
  },
  feedback: { path: '/feedback', title: '问题反馈', page: () => import('./help/FeedbackForm.vue') },
  userCenter: {
    path: '/user',
    title: '个人中心',
    page: () => import('./user-centre/UserCentre.vue'),
  },
  settings: {
    path: '/settings',
    title: '设置',
    page: () => import('./user-centre/SettingsPage.vue'),
  },
})
