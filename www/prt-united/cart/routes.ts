/*
 * Maps the addresses of the cart, the settlement and the pages around it to their titles and
 * lazily imported components. Two settlement pages stand side by side under paths of their own.
 */
import { definePages } from '@mall/router/pages'

export const cartPages = definePages({
  '/ShopCart': { title: '购物车', page: () => import('./shopping-cart/ShopCart.vue') },
  '/Settlement': {
    title: '采购单结算',
    commonHeader: true,
    page: () => import('./settlement/Settlement.vue'),
  },
  '/SettlementOld': {
    title: '采购单结算',
    commonHeader: true,
    page: () => import('./settlement/older/SettlementOld.vue'),
  },
  '/Protocol': {
    title: '自提服务协议',
    commonHeader: true,
    page: () => import('./settlement/Protocol.vue'),
  },
  '/ServiceCommit': {
    title: '服务承诺',
    commonHeader: true,
    page: () => import('./settlement/ServiceCommit.vue'),
  },
  '/FreightDetail': {
    title: '运费详情',
    commonHeader: true,
    page: () => import('./settlement/freight/FreightDetail.vue'),
  },
  '/FreightDetailNew': {
    title: '运费详情新',
    commonHeader: true,
    // The same component as for `/FreightDetail`: a change to it shows under both addresses, which
    // differ here only in title.
    page: () => import('./settlement/freight/FreightDetail.vue'),
  },
})
