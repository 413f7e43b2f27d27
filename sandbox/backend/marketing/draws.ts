import { shop } from '../../hosts/shop'
import type { Handlers } from '../http'
import { codePicture, path } from './common'

export const draws: Handlers = {
  [`GET ${path}/luckyActivity/queryPostInfo`]: () => ({
    activityTitle: '新年大转盘，人人有礼',
    headImage: '',
    wxQrUrl: codePicture,
    ...{ storeName: shop.shopName, storeAddress: `浦东新区${shop.address}` },
    ...{ openingDate: '08:30 - 20:00', phone: '021-58900000' },
  }),
}
