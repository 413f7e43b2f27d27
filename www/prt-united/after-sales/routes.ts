/*
 * Maps the after-sales addresses to their titles and pages. Each page is a dynamic import, so its
 * code is loaded only when `page` is called. Other modules open these pages by path and query, so
 * renaming a path means changing them too.
 */
import { definePages } from '@mall/router/pages'

export const afterSalesPages = definePages({
  '/ApplyAfterSales': {
    title: '申请售后',
    commonHeader: true,
    page: () => import('./entry/AfterSalesEntry.vue'),
  },
  '/PayOutApply': {
    title: '申请售后',
    // `useApplication` sends the kinds that aren't replacements here, with `PayType` 1 to 4.
    page: () => import('./applications/PayOutApply.vue'),
  },
  '/ReplaceApply': {
    title: '申请售后',
    // Takes the kind as `type`, not as a `PayType`: `ExchangeV2` or `ReissueGoods`.
    page: () => import('./applications/ReplaceApply.vue'),
  },
  '/PayOutList': {
    title: 'Partora售后',
    page: () => import('./lists/AfterSalesLists.vue'),
  },
  '/PayOutListSearch': {
    title: '售后搜索',
    commonHeader: true,
    page: () => import('./lists/SearchAfterSales.vue'),
  },
  '/PayOutDetail': {
    title: '售后详情',
    commonHeader: true,
    // `openCaseChat` links here by the name `PayOutDetail`, with the case's number as `afterNo`.
    page: () => import('./cases/detail/CaseDetail.vue'),
  },
  '/PayOutAddress': {
    title: '填写物流信息',
    commonHeader: true,
    page: () => import('./cases/sending-back/FillLogistics.vue'),
  },
  '/PayOutDelivery': {
    title: '售后发货',
    commonHeader: true,
    page: () => import('./cases/sending-back/SendBack.vue'),
  },
  '/MoreImgUpload': {
    title: '补充上传图片',
    commonHeader: true,
    page: () => import('./more-pictures/MorePictures.vue'),
  },
  '/ApplyReason': {
    title: '申请原因',
    commonHeader: true,
    page: () => import('./reasons/ApplyReason.vue'),
  },
  '/ComplaintCreate': {
    title: '投诉',
    commonHeader: true,
    page: () => import('./complaints/creation/ComplaintCreate.vue'),
  },
  '/ComplaintDetail': {
    title: '投诉详情',
    commonHeader: true,
    page: () => import('./complaints/detail/ComplaintDetail.vue'),
  },
  '/CompensationDetail': {
    title: '赔付详情',
    commonHeader: true,
    page: () => import('./complaints/compensation/CompensationDetail.vue'),
  },
})
