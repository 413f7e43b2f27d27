/*
 * Lists the pages of the orders area by route name; a page is imported when it is first visited.
 * Entries with a `parent` are shown inside that entry's page, whose own bare address redirects to
 * a first status. `listOf` turns the address into a kind and a status, so one pair of tabs and
 * list serves GD, XMD and XSD. The order of the entries doesn't decide between addresses that
 * overlap: vue-router ranks a fixed segment above a parameter, comparing from the left. Where that
 * would favour a list over a page, `status` leaves the page's word out.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { definePages } from '../frame/router/pageRoutes'
import type { OrderKind } from './kinds'

// "/order/work/scan" and "/order/work/dispath" are pages, not lists of such a status.
const status = ':status((?!scan|dispath\\)[^/]+)'

const orderTabs = () => import('./lists/OrderTabs.vue')
const orderList = () => import('./lists/OrderList.vue')
/**
 * vue-router gives a parent and its child the same params, so the tabs get the status of the list
 * inside them too: "/order/sale/INIT" gives kind XSD and status INIT to both.
 */
const listOf =
  (kind: OrderKind) =>
  ({ params }: RouteLocationNormalized) => ({ kind, status: params['status'] })

export const orderPages = definePages({
  addWashOrder: {
    path: '/order/wash/add',
    title: '洗车开单',
    keepAlive: true,
    // "/order/wash/add" fits washOrderList as well, with "add" as its status. The fixed segment
    // wins, so `status` needn't leave it out.
    page: () => import('./wash/WashOrderForm.vue'),
    props: 'params, query',
  },
  scanAdd: {
    path: '/order/:type/scan',
    // Without the exclusion in `status`, "/order/work/scan" would go to workOrderList, whose
    // second segment is fixed where this one has a parameter. `usePlateFirst` comes here by the
    // entry's name and gives `type`, so both must stay as they are there.
    page: () => import('./reception/OrderByPlate.vue'),
  },
  orderWash_selectService: {
    path: '/order/wash/selectService/:vehicleType?',
    title: '选择服务',
    keepAlive: true,
    page: () => import('./wash/WashServicePicker.vue'),
    props: 'query, params',
  },
  washOrderDetail_detail: {
    path: '/order/wash/detail/:id',
    title: '洗车单',
    page: () => import('./wash/WashOrderDetail.vue'),
    props: 'query, params',
  },
  washOrderDetail_edit: {
    path: '/order/wash/edit/:id',
    title: '洗车单',
    keepAlive: true,
    page: () => import('./wash/WashOrderForm.vue'),
  },
  orderChooseCar: {
    path: '/order/choose/car',
    title: '确认开单车辆',
    page: () => import('./reception/ConfirmCar.vue'),
    props: 'params, query',
  },
  selectTechnician: {
    path: '/order/:type/dispath/:id?/select',
    title: '选择技师',
    // Without an id, "/order/work/dispath/select" also fits dispathTransfer, with "select" as the
    // id. The longer path ranks first, so this page opens.
    page: () => import('./dispatch/ChooseTechnicians.vue'),
    props: 'params, query',
  },
  dispathTransfer: {
    path: '/order/:type/dispath/:id?',
    title: '派工/改派',
    // The id may be left out, and then "/order/work/dispath" looks like a status of the work list.
    // The word has to be spelt as in `status`, or the list takes the address.
    page: () => import('./dispatch/DispatchServices.vue'),
    keepAlive: true,
    props: 'params, query',
  },
  orderWorkAdd: {
    path: '/order/work/add',
    title: '维保开单',
    keepAlive: true,
    page: () => import('./work/NewWorkOrder.vue'),
    props: 'query',
  },
  orderWorkDetail: {
    path: '/order/work/:id/detail',
    title: '维保单',
    page: () => import('./work/WorkOrderDetail.vue'),
    props: 'query, params',
  },
  orderWorkMoreDetail: {
    path: '/order/work/:id/detail/more',
    title: '更多订单信息',
    page: () => import('./work/MoreOrderInfo.vue'),
  },
  maintenanceList: {
    path: '/maintenance',
    title: '保养适配',
    page: () => import('./fitment/maintenance/MaintenanceFitment.vue'),
    props: 'query',
  },
  adaptationList: {
    path: '/adaptationList/:type?',
    title: '已选适配清单',
    page: () => import('./fitment/maintenance/ChosenFitment.vue'),
    keepAlive: true,
  },
  adaptationChangeList: {
    path: '/adaptationChangeList',
    title: '更换适配商品',
    page: () => import('./fitment/maintenance/ReplacementList.vue'),
  },
  tireAdapt: {
    path: '/tireAdapt',
    title: '请选择规格',
    page: () => import('./fitment/tyres/TyreSizes.vue'),
    keepAlive: true,
    props: 'query',
  },
  adaptGoods: {
    path: '/adaptGoods',
    page: () => import('./fitment/tyres/TyreList.vue'),
    props: 'query',
  },
  vehicleAdapt: {
    path: '/vehicleAdapt',
    title: '车型适配',
    page: () => import('./fitment/goods/ModelGoodsKinds.vue'),
    keepAlive: true,
  },
  vehicleAdaptGoods: {
    path: '/vehicleAdapt/goods',
    title: '适配商品',
    page: () => import('./fitment/goods/ModelGoods.vue'),
    props: 'query',
  },
  orderServiceHistory: {
    path: '/order/serviceHistory',
    title: '服务历史',
    page: () => import('./lists/ServiceHistory.vue'),
    props: 'query',
  },
  orderSupplementary: {
    path: '/order/supplementary',
    title: '待补采订单',
    page: () => import('./lists/SupplementaryList.vue'),
  },
  orderWorkEdit: {
    path: '/order/work/:id/edit/:cargoRightsId?',
    title: '维保单',
    keepAlive: true,
    page: () => import('./work/EditWorkOrder.vue'),
  },
  orderRequisition: {
    path: '/order/work/:id/requisition',
    title: '领料',
    page: () => import('./requisition/RequisitionPage.vue'),
  },
  orderQc: {
    path: '/order/work/:id/qc',
    title: '质检',
    page: () => import('./quality-check/QualityCheck.vue'),
    keepAlive: true,
  },
  orderCollection: {
    path: '/order/work/:id/collection',
    title: '收款',
    page: () => import('./settlement/OrderCollection.vue'),
  },
  addSaleGoods: {
    path: '/select/addSaleGoods',
    title: '添加商品',
    keepAlive: true,
    page: () => import('../goods/pickers/SaleGoodsPicker.vue'),
  },
  addSaleOrder: {
    path: '/order/sale/add/:customerId?/:customerName?/:customerPhoneNumber?/:vehicleId?',
    title: '销售开单',
    keepAlive: true,
    // Optional segments fill from the left: a vehicleId needs the three before it, and
    // "/order/sale/add/5001" names a customer and nothing else.
    page: () => import('./sale/SaleOrderForm.vue'),
  },
  editSaleOrder: {
    path: '/order/sale/edit/:id/:cargoRightsId?',
    title: '销售订单',
    keepAlive: true,
    // The same form as for a new order. `beginSaleOrder` loads a saved one when there is an id,
    // and the one that belongs to the voided sheet when there is a cargoRightsId too.
    page: () => import('./sale/SaleOrderForm.vue'),
  },
  saleOrderDetail: {
    path: '/order/sale/detail/:id',
    title: '销售订单',
    page: () => import('./sale/SaleOrderDetail.vue'),
    props: 'query, params',
  },
  welcome: {
    path: '/welcome',
    title: '迎客',
    page: () => import('./reception/ReceptionSearch.vue'),
  },
  sortByPlant: {
    path: '/sort/plate/:plate',
    title: '车牌号查询',
    page: () => import('./reception/SearchResult.vue'),
  },
  sortByphone: {
    path: '/sort/phone/:phone',
    title: '手机号查询',
    page: () => import('./reception/SearchResult.vue'),
  },
  allWelcome: {
    path: '/allWelcome/:phone',
    title: '迎客',
    page: () => import('./reception/Reception.vue'),
    props: 'query, params',
  },
  unfinish: {
    path: '/allWelcome/:phone/unfinish',
    title: '未完成业务单据',
    page: () => import('./reception/UnfinishedOrders.vue'),
    props: 'query, params',
  },
  task: {
    path: '/task',
    title: '任务列表',
    // The tabs don't stand alone: "/task" goes on to "/task/TOTAL", which taskList shows inside
    // them.
    page: () => import('./tasks/TaskTabs.vue'),
    redirect: '/task/TOTAL',
  },
  taskList: {
    path: '/task/:status',
    title: '任务列表',
    page: () => import('./tasks/TaskList.vue'),
    parent: 'task',
  },
  saleOrder: {
    path: '/order/sale',
    title: '订单列表',
    page: orderTabs,
    props: listOf('XSD'),
    redirect: '/order/sale/ALL',
  },
  saleOrderList: {
    path: `/order/sale/${status}`,
    title: '订单列表',
    page: orderList,
    props: listOf('XSD'),
    parent: 'saleOrder',
  },
  multipleOrder: {
    path: '/order/multiple',
    title: '综合订单',
    page: () => import('./lists/MultipleOrderTabs.vue'),
    redirect: '/order/multiple/ALL',
  },
  multipleOrderList: {
    path: `/order/multiple/${status}`,
    title: '综合订单',
    page: () => import('./lists/MultipleOrderList.vue'),
    parent: 'multipleOrder',
  },
  constructionOrder: {
    path: '/order/construction',
    title: '施工列表',
    page: () => import('./construction/ConstructionTabs.vue'),
    redirect: '/order/construction/INIT',
  },
  constructionOrderList: {
    path: `/order/construction/${status}`,
    title: '施工列表',
    page: () => import('./construction/ConstructionList.vue'),
    parent: 'constructionOrder',
  },
  constructionDetail: {
    path: '/order/construction/:serviceWorkNo/detail',
    title: '施工单',
    // `status` takes a single segment, so "/detail" after the number keeps this address out of
    // constructionOrderList.
    page: () => import('./construction/ConstructionDetail.vue'),
  },
  order: {
    path: '/order',
    page: orderTabs,
    // These tabs hold work and wash lists alike, so the kind comes from the address:
    // "/order/wash/INIT" gives XMD, "/order/work/ALL" gives GD. For the same reason workOrder and
    // washOrder have no page and just redirect.
    props: (to) => listOf(to.path.startsWith('/order/wash') ? 'XMD' : 'GD')(to),
    redirect: '/order/work/ALL',
  },
  workOrder: { path: '/order/work', redirect: '/order/work/ALL' },
  workOrderList: {
    path: `/order/work/${status}`,
    title: '工单列表',
    page: orderList,
    props: listOf('GD'),
    parent: 'order',
  },
  washOrder: { path: '/order/wash', redirect: '/order/wash/ALL' },
  washOrderList: {
    path: `/order/wash/${status}`,
    title: '工单列表',
    page: orderList,
    props: listOf('XMD'),
    parent: 'order',
  },
})
