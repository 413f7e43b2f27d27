import { definePages } from '@mall/router/pages'

/** Hosts open these pages by their paths without the "/". */
export const goodsPages = definePages({
  '/searchGoods': { title: '商品搜索列表' },
  '/adaptiveGoods': { title: '保养适配列表', transparentStatusBar: true },
  '/goodsDetail': {},
  '/traderDetail': { title: '店铺详情' },
  '/ImagePreview': {
    title: '图片预览',
    endsWhenLeft: true,
    page: () => import('@mall/components/ImagePreviewPage.vue'),
  },
})
