import { shop } from '../hosts/shop'
import { picture } from '../pictures'
import type { Handlers } from './http'
import { timeAgo } from './orders/order'
import { ofShop } from './platformShop'

const shot = (code: string, name: string, isRequired: boolean, more: object = {}) => ({
  code,
  name,
  isRequired,
  exception: null,
  url: '',
  remark: '',
  demoUrl: picture('camera'),
  ...more,
})

/** What the platform wants to see of an order, until when the shop may change it. */
const requirements: Record<string, { isOpen: boolean; shots: ReturnType<typeof shot>[] }> = {
  88007: {
    isOpen: true,
    shots: [
      shot('CAR', '车牌与车头', true, {
        remark: '车牌清晰可见，车头完整',
        demoUrl: picture('car'),
      }),
      shot('MILEAGE', '里程表', true, { remark: '点火后拍摄', demoUrl: picture('speed') }),
      shot('TREAD', '轮胎花纹', false, { demoUrl: '' }),
    ],
  },
  88009: {
    isOpen: false,
    shots: [
      shot('CAR', '车牌与车头', true, { url: picture('car') }),
      shot('MILEAGE', '里程表', true, { url: picture('speed') }),
      shot('PARTS', '新旧件对比', true, { url: picture('brake-pads') }),
      shot('TREAD', '轮胎花纹', false),
    ],
  },
  88020: { isOpen: true, shots: [shot('CAR', '车牌与车头', true)] },
}

const shotsOf = (orderId: string) => requirements[orderId]?.shots ?? []

/** What an order says of its photos. */
export const photosOf = (orderId: string) => ({
  needPhotoStatus: orderId in requirements,
  photosStatus: shotsOf(orderId).every(({ url, isRequired }) => url || !isRequired),
})

const PICTURES = '/shop-order/insurance/picture'

/** Photos of the work on the platform's orders, and the way to its storage. */
export const photos: Handlers = {
  [`GET ${PICTURES}/get-insurance-picture-list`]: ({ query }) => ({
    editFlag: requirements[query['orderId']!]?.isOpen ?? false,
    waterMarks: null,
    insurancePictureList: shotsOf(query['orderId']!),
  }),
  [`GET ${PICTURES}/list`]: ({ query }) =>
    shotsOf(query['orderId']!).flatMap(({ url }) => (url ? { url } : [])),
  ...ofShop({
    [`POST ${PICTURES}/save-picture-list`]: ({ body }) => {
      for (const { code, url } of body.insurancePictureBO) {
        const asked = shotsOf(body.orderIdList[0]).find((known) => known.code === code)
        if (asked) asked.url = url
      }
      return true
    },
    'POST /mkt-shop-order-read/insurance/picture/insurance-pictures-water-mark': () => ({
      waterMarkYearMonthDay: timeAgo(),
      waterMarkDate: timeAgo().slice(11, 16),
      shopName: shop.shopName,
      waterMarkShopAddress: `${shop.city}${shop.district}${shop.address}`,
    }),
  }),

  'POST /shop-common/upload/getUploadAuthorization': ({ body, headers }) => ({
    uri: `http://${headers['host']}/sandbox/photos?signature=q7/K1/`,
    form: [{ key: 'key', value: body.postData.md5 + body.postData.extensions }],
  }),
  'POST /shop-common/upload/getReportUploadResult': ({ body }) => ({
    path: JSON.parse(body.postData.body).key,
  }),
}
