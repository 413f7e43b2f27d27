import { car, plate } from '../hosts/shop'
import { type Handlers, pageOf, refuse } from './http'
import { timeAgo } from './orders/order'
import { photosOf } from './photos'
import { installOrder, platformOrder } from './platformOrders'
import { ofShop } from './platformShop'
import { records } from './records'

const channels = [
  { channelType: 1, channelValue: '平台商城' },
  { channelType: 2, channelValue: '短视频团购' },
  { channelType: 3, channelValue: '银行车主权益' },
  { channelType: 4, channelValue: '保险公司保养礼包' },
]

const code = (id: string, orderId: number, fields: object = {}) => ({
  id,
  orderId: String(orderId),
  itemName: '小保养套餐 全合成机油 4L',
  phone: car.customerPhone,
  /** Those that the code tells; it counts in every channel. */
  channelTypes: [1],
  usedAt: '',
  isExpired: false,
  ...fields,
})

const codes = records([
  code('FW8008', 88008),
  code('FW8007', 88007, { channelTypes: [1, 2, 3] }),
  code('FW8004', 88004, { channelTypes: [], phone: '' }),
  code('FW8001', 88001, { isExpired: true }),
  code('FW7009', 88009, { usedAt: timeAgo(2) }),
  ...Array.from({ length: 24 }, (_, index) =>
    code(`FW70${20 + index}`, 88020 + index, {
      usedAt: timeAgo(24 + index),
      phone: index % 2 ? '' : car.customerPhone,
    }),
  ),
])

type ServiceCode = (typeof codes.all)[number]

function stateOf({ usedAt, isExpired }: ServiceCode) {
  if (usedAt) return { status: 3, statusName: '已使用', num: 0 }
  return isExpired
    ? { status: 4, statusName: '已过期', num: 1 }
    : { status: 2, statusName: '可使用', num: 1 }
}

function photosStateOf(orderId: string) {
  const photos = photosOf(orderId)
  const state = photos.photosStatus ? '照片已上传' : '照片未上传'
  return { ...photos, photosStatusContent: photos.needPhotoStatus ? state : '' }
}

function recordOf({ id, orderId, itemName, phone, usedAt }: ServiceCode) {
  const { orderNo, status, statusValue } = platformOrder(orderId)
  return {
    orderId,
    orderNo,
    status,
    statusValue,
    itemName,
    serviceCode: id,
    userTel: phone,
    serviceCodeStatus: '已核销',
    verificationNum: 1,
    installDatetime: usedAt,
    orderPhotos: photosStateOf(orderId),
  }
}

const waitsForPhotos = ({ orderPhotos }: ReturnType<typeof recordOf>) =>
  orderPhotos.needPhotoStatus && !orderPhotos.photosStatus

const CODE = '/shop-servicecode/service-code'
const RECORD = '/cl-bff-shop-sale/saas/service-code'

/** Codes with which the platform's customers come to the shop. */
export const serviceCodes: Handlers = {
  [`GET ${CODE}/find-serviceCode-source`]: ({ query }) => {
    const { channelTypes = [] } = codes.find(query['serviceCode']) ?? {}
    return channels.filter(({ channelType }) => channelTypes.includes(channelType))
  },
  ...ofShop({
    [`POST ${CODE}/get-service-code-channels`]: () => ({ channelTypes: channels }),
    [`POST ${CODE}/get-service-code-info-for-app`]: ({ body }) => {
      const known = codes.find(body.serviceCode)
      if (!known) return refuse(20404, '没有找到该服务码')
      return {
        ...stateOf(known),
        channelValue: channels.find(({ channelType }) => channelType === body.channelType)
          ?.channelValue,
        phoneNo: known.phone,
        carInfo: '北辰 S5 1.5T 2021年产',
        carPlate: plate,
        remark: '',
      }
    },
    [`POST ${CODE}/verify-service-code-for-app`]: ({ body }) => {
      const known = codes.find(body.serviceCode)!
      const { status, statusName } = stateOf(known)
      if (status !== 2) {
        return { result: false, dialogModel: { message: `服务码${statusName}，无法核销` } }
      }
      known.usedAt = timeAgo()
      installOrder(known.orderId)
      return { result: true, orderId: known.orderId }
    },
  }),

  [`POST ${RECORD}/get-service-code-list`]: (call) => {
    const { status, pageIndex: pageNum } = call.body
    const rows = codes.all
      .filter(({ usedAt }) => usedAt)
      .sort((one, other) => (one.usedAt < other.usedAt ? 1 : -1))
      .map(recordOf)
      .filter((record) => waitsForPhotos(record) === (status === 1))
      .map((record) => ({ ...record, status: record.statusValue }))
    return pageOf(rows, { ...call, body: { ...call.body, pageNum } }, { firstPage: 1 })
  },
  [`POST ${RECORD}/detail`]: ({ body }) => {
    const used = codes.all.find(({ orderId, usedAt }) => usedAt && orderId === body.orderId)
    return used ? recordOf(used) : refuse(20404, '没有找到验码记录')
  },
}
