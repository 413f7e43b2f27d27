/*
 * Declares the goods and services pages under the names by which other code opens them, each with
 * its path, title and component. Components are imported when a page is needed, which keeps them
 * out of the initial bundle. Parameters in a path are matched by position, so their order is part
 * of each address.
 */
import { definePages } from '../frame/router/pageRoutes'

export const goodsPages = definePages({
  // The backend's menus hold whole paths: ":index?" belongs to these, though no page reads it.
  chooseServiceGoods: {
    path: '/select/choose',
    title: '服务商品选择',
    keepAlive: true,
    redirect: '/select/choose/service/:isRadio?/:tabsType?/:index?',
    props: 'params, query',
    // The page holds the choice for both of its tabs, so it has to stay alive while the user
    // visits another page, such as `serviceAdd`, and comes back. Its own path leads on to the
    // services tab.
    page: () => import('./pickers/service-goods/ServiceGoodsPicker.vue'),
  },
  selectChooseService: {
    path: '/select/choose/service/:isRadio?/:tabsType?/:index?',
    title: '选择项目',
    parent: 'chooseServiceGoods',
    keepAlive: true,
    page: () => import('./pickers/service-goods/ServiceTab.vue'),
  },
  selectChooseGoods: {
    path: '/select/choose/goods/:isRadio?/:tabsType?/:isOnlyOne?/:index?',
    title: '选择商品',
    parent: 'chooseServiceGoods',
    keepAlive: true,
    // `:isOnlyOne?` stands before `:index?` here, unlike in the services tab: a third value in the
    // address means something else in each.
    page: () => import('./pickers/service-goods/GoodsTab.vue'),
  },
  serviceList: {
    path: '/service',
    title: '服务项目列表',
    keepAlive: true,
    page: () => import('./services/ServiceList.vue'),
  },
  serviceSearchList: {
    path: '/serviceSearch/:type',
    title: '搜索服务项目',
    page: () => import('./services/ServiceSearch.vue'),
  },
  serviceDetail: {
    path: '/service/detail/:type/:code',
    title: '服务项目详情',
    page: () => import('./services/ServiceEditor.vue'),
  },
  serviceAdd: {
    path: '/service/detail/:type',
    title: '新建本地服务项目',
    // The same editor as for `serviceDetail`, but the path has no `:code`, as a new service has
    // none yet.
    page: () => import('./services/ServiceEditor.vue'),
  },
  serviceCloud: {
    path: '/service/detail/:type/:code',
    title: '下载云服务项目',
    page: () => import('./services/ServiceEditor.vue'),
  },
  goodList: {
    path: '/good/list',
    title: '商品列表',
    keepAlive: true,
    page: () => import('./catalogue/GoodsList.vue'),
  },
  goodSearchList: {
    path: '/good/search/list/:status',
    title: '搜索商品',
    page: () => import('./catalogue/GoodsSearch.vue'),
  },
  goodDetail: {
    path: '/good/detail/:id',
    title: '商品详情',
    page: () => import('./catalogue/GoodsDetail.vue'),
  },
  goodEdit: {
    path: '/good/edit/:id',
    title: '编辑商品',
    keepAlive: true,
    page: () => import('./catalogue/GoodsEditor.vue'),
  },
  goodAdd: {
    path: '/good/add',
    title: '新建商品',
    // Shares its component with `goodEdit`; without an `:id` in the path there are no goods to
    // start from.
    page: () => import('./catalogue/GoodsEditor.vue'),
  },
  spuGoodDownload: {
    path: '/good/spuGood/:pid/download',
    title: '云商品下载',
    page: () => import('./catalogue/CloudGoodsDownload.vue'),
  },
  sellPriceDetail: {
    path: '/good/sellPriceDetail/:goodsId',
    title: '商品零售价',
    page: () => import('./catalogue/SellPrices.vue'),
  },
  sellPriceEdit: {
    path: '/good/sellPriceEdit/:goodsId',
    title: '商品零售价',
    page: () => import('./catalogue/SellPricesEditor.vue'),
  },
  selectService: {
    path: '/select/selectService',
    title: '选择项目',
    keepAlive: true,
    page: () => import('./pickers/ShopServicePicker.vue'),
  },
})
