import { picture } from '../../pictures'
import { type Call, type Handlers, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'

export const seckillRecords = records([
  {
    id: '6301',
    activityTitle: '全合成机油小保养套餐',
    headImage: picture('oil-industry'),
    ...{ startTime: day(-2), endTime: day(5), status: 1 },
    ...{ newPrice: 99, originalPrice: 268 },
  },
])

export const seckills: Handlers = {
  [`POST ${path}/seckill/activity/poster`]: ({ body }: Call) => {
    const sale = seckillRecords.find(body.seckillActivityId)
    return sale ? { ...sale, wxQrUrl: codePicture } : refuse(40004, '活动不存在')
  },
  [`POST ${path}/seckill/activity/qrCodeUrl`]: () => codePicture,
  [`GET ${path}/seckill/activity/participateDetail`]: ({ query }: Call) => {
    const buyer = { customerName: '张先生', buyerPhoneNumber: '13900001234' }
    const own = { ...buyer, customerId: query['customersId'], expectAmount: 99 }
    const friend = { userCustomerId: '502', userPhoneNumber: '13700002468' }
    return [
      { ...own, paymentTime: day(-1, '10:24:00'), userCustomerId: own.customerId },
      { ...own, paymentTime: day(-1, '10:31:00'), ...friend },
    ]
  },
}
