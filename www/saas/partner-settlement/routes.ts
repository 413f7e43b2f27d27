import { definePages } from '../frame/router/pageRoutes'

export const settlementPages = definePages({
  logistics: { path: '/zelvo/logistics', title: '物流记录', props: 'params, query' },
  zelvoOrder: {
    path: '/zelvo/order/list',
    title: '平台订单列表',
    redirect: '/zelvo/order/list/waitingSign',
  },
  platformOrderList: {
    path: '/zelvo/order/list/:status',
    title: '平台订单列表',
    parent: 'zelvoOrder',
  },
  zelvoOrderSearch: { path: '/zelvo/order/search', title: '搜索订单' },
  zelvoOrderSearchResult: {
    path: '/zelvo/order/searchResult',
    title: '搜索订单结果',
    props: 'query, params',
  },
  zelvoOrderDetail: { path: '/zelvo/order/detail/:orderId', title: '订单详情' },
  zelvoGetCash: { path: '/zelvo/getCash', title: '结算提现' },
  zelvoGetCashIntroduce: { path: '/zelvo/getCash/introduce', title: '提现交易说明' },
  zelvoGetCashHome: { path: '/zelvo/getCash/home', title: '普通提现' },
  zelvoGetCashList: { path: '/zelvo/getCash/list', title: '提现明细', props: 'params, query' },
  zelvoGetCashListHome: {
    path: '/zelvo/getCash/list/:status',
    title: '提现明细',
    parent: 'zelvoGetCashList',
    props: 'params, query',
  },
  zelvoGetCashOrder: { path: '/zelvo/getCash/order', title: '已提现订单', props: 'params, query' },
  zelvoGetCashOrderList: {
    path: '/zelvo/getCash/order/list',
    title: '已提现订单',
    parent: 'zelvoGetCashOrder',
    props: 'params, query',
  },
  zelvoGetCashDetail: { path: '/zelvo/getCash/detail', title: '提现详情' },
  reconciliationOrder: { path: '/zelvo/order/reconciliation', title: '待对账单' },
  reconciliationDetail: {
    path: '/zelvo/order/reconciliation/detail/:orderNo',
    title: '对账单详情',
  },
  settlementOrder: { path: '/zelvo/order/settlement', title: '待结算单' },
  settlementDetail: { path: '/zelvo/order/settlement/detail/:orderNo', title: '结算单详情' },
  settledOrder: {
    path: '/zelvo/order/settled',
    title: '已结算单',
    redirect: '/zelvo/order/settled/ALL',
  },
  settledOrderList: {
    path: '/zelvo/order/settled/:status',
    title: '已结算单',
    parent: 'settledOrder',
  },
  settledDetail: { path: '/zelvo/order/settledDetail/:id', title: '结算单明细' },
})
