/*
 * Lists the pages of the shop's reception: service codes, photos, arrivals and reservations, with
 * their paths and titles. Components are imported on demand, so opening one page doesn't load the
 * others. Where lists stand under tabs, the bare path redirects to a first list, and the list
 * names the tabs' page as its `parent`. Other code goes to pages by these names and params, as
 * `useReserving` does with `reserveManageList`, so neither can be changed here alone.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { definePages } from '../frame/router/pageRoutes'
import { plainPhone } from '../frame/utils/phones'

/**
 * Gives the form the values of the path and the query as props. The path carries the number in
 * encoded form, as the browser tests do with `btoa`, so it goes through `plainPhone` first; a
 * missing one is left as it is. The query is spread last and wins over a param of the same name.
 */
const reservationInputs = ({ params, query }: RouteLocationNormalized) => ({
  ...params,
  mobile: params['mobile'] && plainPhone(String(params['mobile'])),
  ...query,
})

export const receptionPages = definePages({
  verification: {
    path: '/zelvo/verification/list',
    title: '验码记录',
    page: () => import('./service-codes/VerificationTabs.vue'),
    redirect: '/zelvo/verification/list/verified',
  },
  verificationList: {
    path: '/zelvo/verification/list/:status',
    title: '验码记录',
    // Stands inside the tabs of `verification`, with the chosen tab as `status`.
    page: () => import('./service-codes/VerificationList.vue'),
    parent: 'verification',
  },
  verificationDetail: {
    path: '/zelvo/verification/detail/:orderId',
    title: '验码详情',
    page: () => import('./service-codes/VerificationDetail.vue'),
    props: 'params, query',
  },
  addWatermarkInPhoto: {
    path: '/zelvo/takePhotos/addWatermark/:uid/:waterMark',
    title: '施工拍照',
    page: () => import('./photos/watermark/AddWatermark.vue'),
  },
  constructionShooting: {
    path: '/zelvo/construction/shooting',
    title: '施工拍照',
    page: () => import('./photos/ConstructionShooting.vue'),
    keepAlive: true,
    props: 'params, query',
  },
  constructionAlbum: {
    path: '/zelvo/construction/album',
    title: '查看施工拍照',
    page: () => import('./photos/ConstructionAlbum.vue'),
    props: 'params, query',
  },
  verificationChannel: {
    path: '/zelvo/verification/channel',
    title: '确认扫码来源渠道',
    page: () => import('./service-codes/ChooseChannel.vue'),
    props: 'query, params',
  },
  verificationConfirm: {
    path: '/zelvo/verification/confirm',
    title: '确认验码',
    page: () => import('./service-codes/ConfirmCode.vue'),
    props: 'query',
  },
  createArriveRecord: {
    path: '/zelvo/arrive/create',
    title: '新建到店记录',
    page: () => import('./arrivals/creation/CreateArrival.vue'),
    keepAlive: true,
    props: 'query',
  },
  arriveCarAdd: {
    path: '/zelvo/arrive/addCar',
    title: '添加车辆',
    page: () => import('./arrivals/creation/AddCar.vue'),
    keepAlive: true,
  },
  changeCarOwner: {
    path: '/zelvo/arrive/changeCarOwner/:orderId/:type',
    title: '变更车主',
    page: () => import('./arrivals/creation/ChangeOwner.vue'),
  },
  zelvoArriveCarEdit: {
    path: '/zelvo/arrive/:recId/car/edit',
    title: '车辆信息',
    page: () => import('./arrivals/detail/ArrivalCarEdit.vue'),
    keepAlive: true,
  },
  arriveList: {
    path: '/zelvo/arrive/list',
    title: '到店列表',
    // A visit without a status starts at those who are queuing.
    page: () => import('./arrivals/list/ArrivalTabs.vue'),
    redirect: '/zelvo/arrive/list/QUEUING',
  },
  arriveRecordList: {
    path: '/zelvo/arrive/list/:status',
    title: '到店列表',
    page: () => import('./arrivals/list/ArrivalList.vue'),
    parent: 'arriveList',
  },
  arriveDetail: {
    path: '/zelvo/arrive/detail/:recId',
    title: '到店详情',
    page: () => import('./arrivals/detail/ArrivalDetail.vue'),
    props: 'params, query',
  },
  lineUpTypeSetting: {
    path: '/zelvo/lineUp/lineUpTypeSetting',
    title: '排队配置',
    page: () => import('./arrivals/queue-types/QueueTypes.vue'),
  },
  reservationTypeSetting: {
    path: '/zelvo/reservation/typeSetting',
    title: '预约配置',
    page: () => import('./reservations/settings/TypeSettings.vue'),
  },
  reservationTimeSetting: {
    path: '/zelvo/reservation/timeSetting/:type',
    title: '预约配置',
    page: () => import('./reservations/settings/TimeSettings.vue'),
  },
  reservationSearch: {
    path: '/zelvo/reservation/search',
    title: '预约查询',
    page: () => import('./reservations/days/ReservationSearch.vue'),
  },
  userReservation: {
    path: '/zelvo/reservation/userReservation/:telephone',
    title: '近期预约',
    // The last part is in upper case, unlike in `manage/saas`: `useReserving` converts the family
    // before it comes here, so an order of the platform leads to `/ZELVO`. It also looks for the
    // name `userReservation` among the matched routes, to keep its form while the customer's list
    // is open.
    page: () => import('./reservations/days/CustomerReservations.vue'),
    redirect: '/zelvo/reservation/userReservation/:telephone/SAAS',
  },
  userReservationList: {
    path: '/zelvo/reservation/userReservation/:telephone/:status',
    title: '近期预约',
    page: () => import('./reservations/days/CustomerList.vue'),
    parent: 'userReservation',
  },
  reservationAdd: {
    path: '/zelvo/reservation/add/:mobile',
    title: '新建预约',
    keepAlive: true,
    props: reservationInputs,
    // Kept alive, so that what is filled in outlasts a visit to `reservationSelectCar`.
    page: () => import('./reservations/form/ReservationAdd.vue'),
  },
  reservationInvite: {
    path: '/zelvo/reservation/invite/:taskId',
    title: '预约登记',
    keepAlive: true,
    // Shares the start of its path with `inviteWait`; only the task's id at the end tells the form
    // from the list.
    page: () => import('./reservations/invitations/ReservationInvite.vue'),
  },
  reservationEdit: {
    path: '/zelvo/reservation/edit/:source/:bizId',
    title: '预约详情',
    page: () => import('./reservations/form/ReservationEdit.vue'),
  },
  reservationSelectCar: {
    path: '/zelvo/reservation/select/car',
    title: '选择车辆',
    props: 'params, query',
    // The path has no params, so its props come from the query alone. `useReserving` knows this
    // page by name and keeps the form for it.
    page: () => import('./reservations/form/CarSelect.vue'),
  },
  reserveList: { path: '/zelvo/reservation', redirect: '/zelvo/reservation/manage' },
  reserveManage: {
    path: '/zelvo/reservation/manage',
    title: '预约管理',
    // A visit to `/zelvo/reservation` passes through here and ends at
    // `/zelvo/reservation/manage/saas`.
    page: () => import('./reservations/days/ReservationHome.vue'),
    redirect: '/zelvo/reservation/manage/saas',
  },
  reserveManageList: {
    path: '/zelvo/reservation/manage/:type',
    title: '预约管理',
    page: () => import('./reservations/days/DayList.vue'),
    parent: 'reserveManage',
  },
  reserveOneDay: {
    path: '/zelvo/reservation/oneDay',
    page: () => import('./reservations/days/OneDay.vue'),
    props: 'params, query',
    redirect: '/zelvo/reservation/oneDay/saas',
  },
  reserveOneDayList: {
    path: '/zelvo/reservation/oneDay/:type',
    title: '单日已预约列表',
    // The same component as in `reserveManageList`, here under the page of a single day.
    page: () => import('./reservations/days/DayList.vue'),
    parent: 'reserveOneDay',
  },
  inviteWait: {
    path: '/zelvo/reservation/invite',
    title: '待邀约列表',
    page: () => import('./reservations/invitations/InviteWait.vue'),
  },
  reserveRecord: {
    path: '/zelvo/reservation/record',
    title: '近期预约记录',
    page: () => import('./reservations/days/ComingDays.vue'),
  },
})
