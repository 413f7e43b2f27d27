/*
 * Declares the pages for platform orders, withdrawals and settlement. Other code navigates by the
 * keys, as `checkFacts` does with `zelvoOrderDetail`, so a key or a path parameter can only be
 * renamed together with those calls. Lists with tabs come in pairs: one entry redirects its bare
 * path to a first tab, and the other takes the tab as `:status` and names the first as its
 * `parent`.
 */
import { definePages } from '../frame/router/pageRoutes'

export const settlementPages = definePages({
  logistics: {
    path: '/zelvo/logistics',
    title: '物流记录',
    props: 'params, query',
    // Being wrapped in a function, the import loads the page's code only when it is needed, and a
    // bundler can keep it in a chunk of its own.
    page: () => import('./logistics/Logistics.vue'),
  },
  zelvoOrder: {
    path: '/zelvo/order/list',
    title: '平台订单列表',
    redirect: '/zelvo/order/list/waitingSign',
    // The bare path leads to `/zelvo/order/list/waitingSign`, which `platformOrderList` matches
    // with `status` as `waitingSign`.
    page: () => import('./orders/PlatformOrderTabs.vue'),
  },
  platformOrderList: {
    path: '/zelvo/order/list/:status',
    title: '平台订单列表',
    parent: 'zelvoOrder',
    page: () => import('./orders/PlatformOrderList.vue'),
  },
  zelvoOrderSearch: {
    path: '/zelvo/order/search',
    title: '搜索订单',
    page: () => import('./orders/PlatformOrderSearch.vue'),
  },
  zelvoOrderSearchResult: {
    path: '/zelvo/order/searchResult',
    title: '搜索订单结果',
    props: 'query, params',
    page: () => import('./orders/PlatformOrderResults.vue'),
  },
  zelvoOrderDetail: {
    path: '/zelvo/order/detail/:orderId',
    title: '订单详情',
    props: 'query, params',
    page: () => import('./orders/PlatformOrderPage.vue'),
  },
  zelvoGetCash: {
    path: '/zelvo/getCash',
    title: '结算提现',
    page: () => import('./withdrawals/WithdrawalHome.vue'),
  },
  zelvoGetCashIntroduce: {
    path: '/zelvo/getCash/introduce',
    title: '提现交易说明',
    page: () => import('./withdrawals/WithdrawalRules.vue'),
  },
  zelvoGetCashHome: {
    path: '/zelvo/getCash/home',
    title: '普通提现',
    props: 'query',
    page: () => import('./withdrawals/Withdraw.vue'),
  },
  zelvoGetCashList: {
    path: '/zelvo/getCash/list',
    title: '提现明细',
    redirect: '/zelvo/getCash/list/1',
    // The redirect ends at `zelvoGetCashListHome` with `status` as the text `1`, not a number.
    page: () => import('./withdrawals/WithdrawalTabs.vue'),
  },
  zelvoGetCashListHome: {
    path: '/zelvo/getCash/list/:status',
    title: '提现明细',
    parent: 'zelvoGetCashList',
    props: 'query, params',
    page: () => import('./withdrawals/WithdrawalList.vue'),
  },
  zelvoGetCashOrder: {
    path: '/zelvo/getCash/order',
    title: '已提现订单',
    redirect: '/zelvo/getCash/order/list',
  },
  zelvoGetCashOrderList: {
    path: '/zelvo/getCash/order/list',
    title: '已提现订单',
    props: 'query',
    // `zelvoGetCashOrder` has no page and just redirects to this path.
    page: () => import('./withdrawals/WithdrawalOrders.vue'),
  },
  zelvoGetCashDetail: {
    path: '/zelvo/getCash/detail',
    title: '提现详情',
    props: 'query',
    page: () => import('./withdrawals/WithdrawalOrder.vue'),
  },
  reconciliationOrder: {
    path: '/zelvo/order/reconciliation',
    title: '待对账单',
    page: () => import('./settlement/ReconciliationList.vue'),
  },
  reconciliationDetail: {
    path: '/zelvo/order/reconciliation/detail/:orderNo',
    title: '对账单详情',
    // This page and `settlementDetail` are found by `orderNo`, whereas `zelvoOrderDetail` takes an
    // `orderId`; a link has to pass the right one of the two.
    page: () => import('./settlement/ReconciliationDetail.vue'),
  },
  settlementOrder: {
    path: '/zelvo/order/settlement',
    title: '待结算单',
    page: () => import('./settlement/SettlementList.vue'),
  },
  settlementDetail: {
    path: '/zelvo/order/settlement/detail/:orderNo',
    title: '结算单详情',
    page: () => import('./settlement/SettlementDetail.vue'),
  },
  settledOrder: {
    path: '/zelvo/order/settled',
    title: '已结算单',
    redirect: '/zelvo/order/settled/ALL',
    // `ALL` is a value of `billTabs`, so renaming that tab means changing this redirect as well.
    page: () => import('./settlement/BillTabs.vue'),
  },
  settledOrderList: {
    path: '/zelvo/order/settled/:status',
    title: '已结算单',
    parent: 'settledOrder',
    page: () => import('./settlement/BillList.vue'),
  },
  settledDetail: {
    path: '/zelvo/order/settledDetail/:id',
    title: '结算单明细',
    props: 'query, params',
    // Directly under `/settled/`, an id would match the `:status` of the list. With a segment of
    // its own, `settledDetail/12` gives `id` as `12`.
    page: () => import('./settlement/BillLines.vue'),
  },
})
