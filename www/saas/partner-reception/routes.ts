import type { RouteLocationNormalized } from 'vue-router'
import { definePages } from '../frame/router/pageRoutes'

/** Undoes the Base64 that callers put phone numbers into. Plain digits are no valid Base64. */
function plainText(text: string) {
  try {
    const plain = atob(text)
    return btoa(plain) === text ? plain : text
  } catch {
    return text
  }
}

const reservationInputs = ({ params, query }: RouteLocationNormalized) => ({
  ...params,
  mobile: plainText(String(params['mobile'])),
  ...query,
})

export const receptionPages = definePages({
  verification: {
    path: '/zelvo/verification/list',
    title: '验码记录',
    redirect: '/zelvo/verification/list/verified',
  },
  verificationList: {
    path: '/zelvo/verification/list/:status',
    title: '验码记录',
    parent: 'verification',
  },
  verificationDetail: {
    path: '/zelvo/verification/detail/:orderId',
    title: '验码详情',
    props: 'params, query',
  },
  addWatermarkInPhoto: {
    path: '/zelvo/takePhotos/addWatermark/:uid/:waterMark',
    title: '施工拍照',
  },
  constructionShooting: {
    path: '/zelvo/construction/shooting',
    title: '施工拍照',
    keepAlive: true,
    props: 'params, query',
  },
  constructionAlbum: {
    path: '/zelvo/construction/album',
    title: '查看施工拍照',
    props: 'params, query',
  },
  verificationChannel: {
    path: '/zelvo/verification/channel',
    title: '确认扫码来源渠道',
    props: 'query',
  },
  verificationConfirm: { path: '/zelvo/verification/confirm', title: '确认验码', props: 'query' },
  createArriveRecord: {
    path: '/zelvo/arrive/create',
    title: '新建到店记录',
    keepAlive: true,
    props: 'query',
  },
  arriveCarAdd: { path: '/zelvo/arrive/addCar', title: '添加车辆', props: 'query' },
  changeCarOwner: { path: '/zelvo/arrive/changeCarOwner/:orderId/:type', title: '变更车主' },
  zelvoArriveCarEdit: { path: '/zelvo/arrive/:recId/car/edit', title: '车辆信息', keepAlive: true },
  arriveList: {
    path: '/zelvo/arrive/list',
    title: '到店列表',
    redirect: '/zelvo/arrive/list/QUEUING',
  },
  arriveRecordList: { path: '/zelvo/arrive/list/:status', title: '到店列表', parent: 'arriveList' },
  arriveDetail: { path: '/zelvo/arrive/detail/:recId', title: '到店详情' },
  lineUpTypeSetting: { path: '/zelvo/lineUp/lineUpTypeSetting', title: '排队配置' },
  reservationTypeSetting: { path: '/zelvo/reservation/typeSetting', title: '预约配置' },
  reservationTimeSetting: { path: '/zelvo/reservation/timeSetting/:type', title: '预约配置' },
  reservationSearch: { path: '/zelvo/reservation/search', title: '预约查询' },
  userReservation: {
    path: '/zelvo/reservation/userReservation/:telephone',
    title: '近期预约',
    redirect: '/zelvo/reservation/userReservation/:telephone/SAAS',
  },
  userReservationList: {
    path: '/zelvo/reservation/userReservation/:telephone/:status',
    title: '近期预约',
    parent: 'userReservation',
  },
  reservationAdd: {
    path: '/zelvo/reservation/add/:mobile',
    title: '新建预约',
    keepAlive: true,
    props: reservationInputs,
  },
  reservationInvite: {
    path: '/zelvo/reservation/invite/:taskId',
    title: '预约登记',
    keepAlive: true,
  },
  reservationEdit: {
    path: '/zelvo/reservation/edit/:source/:bizId',
    title: '预约详情',
    keepAlive: true,
  },
  reservationSelectCar: {
    path: '/zelvo/reservation/select/car',
    title: '选择车辆',
    props: 'params, query',
  },
  reserveList: { path: '/zelvo/reservation', redirect: '/zelvo/reservation/manage' },
  reserveManage: {
    path: '/zelvo/reservation/manage',
    title: '预约管理',
    parent: 'reserveList',
    redirect: '/zelvo/reservation/manage/saas',
  },
  reserveManageList: {
    path: '/zelvo/reservation/manage/:type',
    title: '预约管理',
    parent: 'reserveManage',
  },
  reserveOneDay: { path: '/zelvo/reservation/oneDay', redirect: '/zelvo/reservation/oneDay/saas' },
  reserveOneDayList: {
    path: '/zelvo/reservation/oneDay/:type',
    title: '单日已预约列表',
    parent: 'reserveOneDay',
  },
  inviteWait: { path: '/zelvo/reservation/invite', title: '待邀约列表' },
  reserveRecord: { path: '/zelvo/reservation/record', title: '近期预约记录' },
})
