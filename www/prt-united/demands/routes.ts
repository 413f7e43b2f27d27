import { definePages } from '@mall/router/pages'

export const demandPages = definePages({
  '/Entrance': { title: '车型选择' },
  '/PartAdd': { title: '添加配件' },
  '/PartSearch': { title: '配件搜索' },
  '/InquiryList': { title: '采购需求单列表', page: () => import('./list/DemandLists.vue') },
  '/InquiryDetail': { title: '需求单详情', page: () => import('./detail/DemandDetail.vue') },
  '/ImagePreview': {
    title: '图片预览',
    page: () => import('@mall/components/ImagePreviewPage.vue'),
  },
  '/CarPicAdd': { title: '添加车型图片' },
  '/SuperaddInquiry': { title: '新增更多报价' },
  '/SearchBrand': {},
  '/CustomerChoose': {
    title: 'Partora智能客服',
    commonHeader: true,
    page: () => import('./list/ServiceEntry.vue'),
  },
  '/PartList': { title: '请选择需询价配件', commonHeader: true },
  '/PartEntrance': { title: '批量询价前置判断' },
  '/VinCodeCheck': { title: 'VIN识别&校验结果' },
  '/ExplodePic': { title: 'epc点选特定配件' },
  '/UserCarInfo': { title: '请录入车主&车型信息' },
  '/FeedbackPrice': { title: '异常价格反馈', notShowBack: true },
  '/SearchSupply': { title: '进货供应商' },
  '/FeedbackResult': { title: '反馈结果', commonHeader: true, notShowBack: true },
})
