import { picture } from '../../pictures'
import { type Call, type Handlers, insist, pageOf, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'

const line = (goodsId: string, name: string, originalPrice: number, isService: boolean) => ({
  goodsId,
  goodsName: name,
  showName: name,
  originalPrice,
  itemQuantity: 1,
  goodsCode: `SP${goodsId}`,
  goodsType: isService ? 'SERVICE' : 'GOODS',
})

const names: Record<number, string> = { 0: '未开始', 1: '进行中', 9: '已下架' }

const sale = (id: string, activityTitle: string, status: number, from: number, to: number) => ({
  id,
  activityTitle,
  status,
  headImage: picture('oil-industry') as string | null,
  startTime: day(from),
  endTime: day(to),
  newPrice: 99,
  originalPrice: 268,
  cadCardExpiryDateType: 3,
  cadCardExpiryDateDay: 365,
  cadCardExpiryDateTime: null,
  sellNumberType: 2,
  sellNumber: null as number | null,
  salesNumber: 36 as number | null,
  soloSellNumberType: 1,
  soloSellNumber: 1,
  rulesInfo: '<p>每位客户限购一份，到店前请先电话预约。</p>',
  storeInfo: '',
  serviceItems: [line('3106', '小保养工时', 80, true)],
  goodsItems: [line('4101', '全合成机油 5W-30 4L', 188, false)],
})

export const seckillRecords = records([
  sale('6301', '全合成机油小保养套餐', 1, -2, 5),
  {
    ...sale('6302', '新年第一洗：精洗加内饰清洁，开年图个干净', 0, 3, 10),
    headImage: null,
    sellNumberType: 1,
    sellNumber: 50,
    salesNumber: null,
  },
  sale('6303', '秋季轮胎换位', 9, -60, -40),
])

const suggest = (id: string, goodsType: 0 | 1, goodsName: string, itemQuantity = 1) => ({
  id,
  goodsType,
  goodsName,
  itemQuantity,
})

const templates = [
  {
    id: '6351',
    activityTitle: '99 元小保养',
    picUrl: picture('oil-industry'),
    kind: '6341',
    activityIntroduce: '<p>活动期间到店即可使用。</p>',
    tempItemList: [suggest('6361', 1, '小保养工时'), suggest('6362', 0, '全合成机油', 4)],
  },
  {
    id: '6352',
    activityTitle: '洗车季卡',
    picUrl: picture('bubble-chart'),
    kind: '6342',
    activityIntroduce: '',
    tempItemList: [suggest('6363', 1, '标准洗车', 12)],
  },
]

const customer = (customerId: string | null, buyerPhoneNumber: string, more: object) => ({
  customerId,
  buyerPhoneNumber,
  isNewCustomer: false,
  ...more,
})

/** Those who bought, and those who only looked. */
const customers = [
  [
    customer('5001', '13900001234', { expectAmount: 99, quantity: 1 }),
    customer('5002', '13800005678', { expectAmount: 198, quantity: 2, isNewCustomer: true }),
  ],
  [
    customer('5001', '13900001234', { browseTime: day(-1, '18:20:00') }),
    customer(null, '', { browseTime: day(0, '08:05:00') }),
  ],
]

const summaryOf = ({ id, status, ...one }: (typeof seckillRecords.all)[number]) => ({
  ...one,
  seckillActivityId: id,
  status,
  statusName: names[status],
})

const setStatus = (id: string | undefined, status: number) =>
  void seckillRecords.change({ id, status })

/** A sale as it is sent. The limits that count have a number. */
function saleOf({ body }: Call) {
  insist(body.cadCardExpiryDateType !== 3 || body.cadCardExpiryDateDay > 0, '请填写有效天数')
  insist(body.cadCardExpiryDateType !== 2 || body.cadCardExpiryDateTime, '请填写截止日期')
  insist(body.sellNumberType !== 1 || body.sellNumber > 0, '请填写可售数量')
  insist(body.soloSellNumberType !== 1 || body.soloSellNumber > 0, '请填写限购数量')
  return {
    ...body,
    ...(!body.id && { salesNumber: null }),
    status: body.startTime > day(0, 'HH:mm:ss') ? 0 : 1,
  }
}

export const seckills: Handlers = {
  [`POST ${path}/seckill/activity/pageList`]: (call: Call) => {
    const { status, activityTitle = '', pageNum, pageSize } = call.body
    const found = seckillRecords.all.filter(
      (one) =>
        (status === -1 || one.status === status) && one.activityTitle.includes(activityTitle),
    )
    const { list } = pageOf(found, call, { firstPage: 1 })
    return { list: list.map(summaryOf), hasNextPage: found.length > pageNum * pageSize }
  },
  [`GET ${path}/seckill/activity/getModelById`]: ({ query }: Call) =>
    seckillRecords.find(query['id']) ?? refuse(40004, '活动不存在'),
  [`POST ${path}/seckill/activity/save`]: (call: Call) => void seckillRecords.save(saleOf(call)),
  [`POST ${path}/seckill/activity/editOnShelf`]: (call: Call) =>
    void seckillRecords.add(saleOf(call)),
  [`GET ${path}/seckill/activity/onShelf`]: ({ query }: Call) =>
    setStatus(query['seckillActivityId'], 1),
  [`GET ${path}/seckill/activity/offShelf`]: ({ query }: Call) =>
    setStatus(query['seckillActivityId'], 9),
  [`POST ${path}/seckill/activity/setCache`]: () => 'preview-1',
  [`POST ${path}/seckill/template/list`]: ({ body: { classificationIdList: kinds } }: Call) =>
    templates.filter(({ kind }) => !kinds.length || kinds.includes(kind)),
  [`GET ${path}/seckill/template/detail`]: ({ query }: Call) =>
    templates.find(({ id }) => id === query['tempId']),
  [`GET ${path}/seckill/classification/getList`]: () => [
    { id: '6341', name: '保养' },
    { id: '6342', name: '洗车美容' },
  ],
  [`POST ${path}/seckill/activity/pageBuyOrBrowseList`]: (call: Call) => {
    const { status, phone = '', seckillActivityId } = call.body
    const found = customers[status]!.filter((one) => one.buyerPhoneNumber.includes(phone))
    return pageOf(
      found.map((one) => ({ ...one, seckillActivityId })),
      call,
      { firstPage: 1 },
    )
  },
  [`GET ${path}/seckill/activity/participateDetail`]: ({ query }: Call) => {
    const buyer = customers[0]!.find((one) => one.customerId === query['customersId'])
    const purchase = { ...buyer, customerName: '欧阳建国', expectAmount: 99 }
    return [
      { ...purchase, paymentTime: day(-1, '10:24:00'), userCustomerId: buyer?.customerId },
      {
        ...purchase,
        paymentTime: day(0, '09:02:00'),
        userCustomerId: '5003',
        userPhoneNumber: '13700004455',
      },
    ]
  },
  [`GET ${path}/seckill/activity/dataStatistics`]: ({ query }: Call) => ({
    activityTitle: seckillRecords.find(query['seckillActivityId'])?.activityTitle,
    todayDeal: 2,
    totalDeal: 36,
    totalAmount: 3564,
    newCustomers: 8,
    newCustomersConversionRate: 22.5,
    oldCustomer: 5,
    oldCustomerConversionRate: 13.8,
  }),
  [`POST ${path}/seckill/activity/poster`]: ({ body }: Call) => {
    const found = seckillRecords.find(body.seckillActivityId)
    return found ? { ...found, wxQrUrl: codePicture } : refuse(40004, '活动不存在')
  },
  [`POST ${path}/seckill/activity/qrCodeUrl`]: () => codePicture,
}
