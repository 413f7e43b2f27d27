/*
 * Maps the paths of the demand pages to their titles, header options and components. Each
 * component stands behind a function with a dynamic import, so its code is requested only when
 * that function is called.
 */
import { definePages } from '@mall/router/pages'

/**
 * Other code leads to pages by these very paths: `useDemandCar` goes to `/InquiryDetail` or
 * `/Entrance` when there is no car. A path that is renamed here must be renamed there too.
 */
export const demandPages = definePages({
  '/Entrance': { title: '车型选择', page: () => import('./car/Entrance.vue') },
  '/PartAdd': { title: '添加配件', page: () => import('./parts/PartAdd.vue') },
  '/PartSearch': { title: '配件搜索', page: () => import('./parts/search/PartSearch.vue') },
  '/InquiryList': { title: '采购需求单列表', page: () => import('./list/DemandLists.vue') },
  '/InquiryDetail': { title: '需求单详情', page: () => import('./detail/DemandDetail.vue') },
  '/FreightTrial': {
    title: '运费试算',
    commonHeader: true,
    page: () => import('./offer/FreightTrial.vue'),
  },
  '/ImagePreview': {
    title: '图片预览',
    // Comes from the mall's own components, unlike the pages of the demand folders around it.
    page: () => import('@mall/components/ImagePreviewPage.vue'),
  },
  '/CarPicAdd': { title: '添加车型图片', page: () => import('./car/CarPicAdd.vue') },
  '/SuperaddInquiry': {
    title: '新增更多报价',
    page: () => import('./follow-up/more-quotes/MoreQuotes.vue'),
  },
  '/SearchBrand': { page: () => import('./follow-up/more-quotes/SearchBrand.vue') },
  '/CustomerChoose': {
    title: 'Partora智能客服',
    commonHeader: true,
    page: () => import('./list/ServiceEntry.vue'),
  },
  '/PartList': {
    title: '请选择需询价配件',
    commonHeader: true,
    page: () => import('./parts/PartList.vue'),
  },
  '/PartEntrance': { title: '批量询价前置判断', page: () => import('./car/PartEntrance.vue') },
  '/VinCodeCheck': { title: 'VIN识别&校验结果', page: () => import('./car/VinCodeCheck.vue') },
  '/ExplodePic': {
    title: 'epc点选特定配件',
    // Its pictures are kept in session storage by the demand store, so they outlast a reload of
    // the page.
    page: () => import('./parts/catalogue/ExplodePic.vue'),
  },
  '/UserCarInfo': { title: '请录入车主&车型信息', page: () => import('./car/UserCarInfo.vue') },
  '/FeedbackPrice': {
    title: '异常价格反馈',
    notShowBack: true,
    page: () => import('./follow-up/price-feedback/FeedbackPrice.vue'),
  },
  '/SearchSupply': {
    title: '进货供应商',
    commonHeader: true,
    // The sheet of the price feedback, which nobody opens here.
    page: () => import('@shared/components/OpenedAlone.vue'),
  },
  '/FeedbackResult': {
    title: '反馈结果',
    commonHeader: true,
    notShowBack: true,
    page: () => import('./follow-up/price-feedback/FeedbackResult.vue'),
  },
})
