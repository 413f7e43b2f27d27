import { definePages } from '@mall/router/pages'

const cartPages = definePages({
  '/ShopCart': { title: '购物车', page: () => import('./shopping-cart/ShopCart.vue') },
  '/Settlement': {
    title: '采购单结算',
    commonHeader: true,
    page: () => import('./settlement/Settlement.vue'),
  },
  '/FreightTrial': {
    title: '运费试算',
    commonHeader: true,
    page: () => import('./settlement/FreightTrial.vue'),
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
    page: () => import('./settlement/freight/FreightDetail.vue'),
  },
})

const complaintPages = definePages({
  '/ComplaintCreate': { title: '投诉', commonHeader: true },
  '/ComplaintDetail': { title: '投诉详情', commonHeader: true },
  '/CompensationDetail': { title: '赔付详情', commonHeader: true },
})

const afterSalesPages = definePages({
  '/ApplyAfterSales': { title: '申请售后', commonHeader: true },
  '/PayOutApply': { title: '申请售后' },
  '/ReplaceApply': { title: '申请售后' },
  '/PayOutList': { title: 'Partora售后' },
  '/PayOutListSearch': { title: '售后搜索', commonHeader: true },
  '/PayOutDetail': { title: '售后详情', commonHeader: true },
  '/PayOutAddress': { title: '填写物流信息', commonHeader: true },
  '/PayOutDelivery': { title: '售后发货', commonHeader: true },
  '/MoreImgUpload': { title: '补充上传图片', commonHeader: true },
  '/ApplyReason': { title: '申请原因', commonHeader: true },
})

const rebatePages = definePages({
  '/activity-list': { title: '我的Lucrix' },
  '/activity-detail': { title: '盈利活动详情', commonHeader: true },
  '/activity-order-list': { title: '活动订单', commonHeader: true },
  '/activity-order-detail': { title: '活动订单详情', commonHeader: true },
  '/activity-apply-list': { title: '盈利活动' },
  '/activity-apply-detail': { title: '盈利活动详情' },
  '/apply-result': { title: '报名结果', commonHeader: true, notShowBack: true },
})

export const tradePages = {
  ...cartPages,
  ...complaintPages,
  ...afterSalesPages,
  ...rebatePages,
}
