import { definePages } from '@mall/router/pages'

/** Hosts open these pages by their paths without the "/". */
export const goodsPages = definePages({
  '/searchGoods': { title: '商品搜索列表', page: () => import('./search/GoodsSearch.vue') },
  '/adaptiveGoods': { title: '保养适配列表', page: () => import('./fitted/FittedGoods.vue') },
  '/goodsDetail': {
    // Opened again, it tells of the goods in the address, at today's price.
    endsWhenLeft: true,
    transparentStatusBar: true,
    page: () => import('./detail/GoodsDetail.vue'),
  },
  '/traderDetail': { title: '店铺详情', page: () => import('./search/TraderPage.vue') },
  '/ImagePreview': {
    title: '图片预览',
    endsWhenLeft: true,
    page: () => import('@mall/components/ImagePreviewPage.vue'),
  },
})
