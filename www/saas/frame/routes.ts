import { definePages } from './router/pageRoutes'

const emptyPage = { render: () => null }

export const framePages = definePages({
  home: { path: '/', title: 'Veyra智修门店系统' },
  // Lies under a full-screen frame.
  emptyRouter: { path: '/', title: '门店管理', page: async () => ({ default: emptyPage }) },
  appBridge: { path: '/demo/appBridge', title: 'App Bridge' },
  contacts: { path: '/contacts', title: '联系人列表' },
  login: { path: '/login', title: '请登录', page: () => import('./session/Login.vue') },
  selectStore: {
    path: '/stores/select',
    title: '门店选择',
    page: () => import('./session/SelectStore.vue'),
  },
  storeInfo: { path: '/storeInfo', title: '店铺信息服务', redirect: '/storeInfo/detail' },
  storeDetail: { path: '/storeInfo/detail', title: '店铺信息服务', parent: 'storeInfo' },
  storeService: {
    path: '/storeInfo/service',
    title: '店铺信息服务',
    parent: 'storeInfo',
    keepAlive: true,
  },
  storeInfo_changeImg: { path: '/store/changeImg', title: '更换图片' },
  workbench: { path: '/home/workbench/:type?', title: '更多功能' },
  actioningWay: { path: '/actioningWay', title: '确认成本核算方式' },
  submitSuccess: { path: '/submitSuccess', title: '提交成功' },
  helpCenter: { path: '/helpCenter', title: '帮助中心' },
  helpDetail: { path: '/helpCenter/detail', title: '系统有哪些客户端' },
  helpCashOut: { path: '/helpCenter/cashOut', title: '秒杀活动如何提现' },
  feedback: { path: '/feedback', title: '问题反馈' },
  userCenter: { path: '/user', title: '个人中心' },
  settings: { path: '/settings', title: '设置' },
})
