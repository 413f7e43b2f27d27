import { picture } from '../../pictures'
import { type Call, type Handlers, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'

const line = (goodsId: string, goodsName: string, originalPrice: number, actualPrice: number) => ({
  ...{ goodsId, goodsName, originalPrice, actualPrice, itemQuantity: 1 },
  ...{ goodsCode: `FW${goodsId}`, goodsType: 1 },
})

const activity = (id: string, activityTitle: string, icon: string, from: number, to: number) => ({
  ...{ id, activityTitle, picUrl: picture(icon), activityCode: `HD${id}` },
  encryptedCode: `sandbox-${id}`,
  activityIntroduce: '换季了，给爱车做一次全面检查，轮胎、刹车、灯光一次看清。',
  ...{ startTime: day(from), endTime: day(to, '23:59:59'), status: true },
  dateStatus: from > 0 ? 0 : to < 0 ? 2 : 1,
  ...{ activeType: 0, activeDays: 30, activeDate: null, applyNumber: 50 as number | null },
  ...{ hotline: '13800006621', payType: true, type: 0, companyId: 0 },
  items: [line('3101', '精洗', 3500, 2000), line('3105', '四轮定位', 12000, 7900)],
  ...{ originalTotalPrice: 15500, activityPrice: 9900 },
  ...{ applyCount: 12 as number | null, writeOffCount: 5 as number | null },
})

export const activityRecords = records([
  activity('6101', '换季检查 99 元', 'car', -5, 20),
  { ...activity('6102', '新车主洗车体验', 'bubble-chart', 3, 30), applyCount: null },
  activity('6103', '冬季电瓶检测', 'car-battery', -60, -10),
])

const templates = ['春季保养节', '轮胎换新季', '空调清洗月', '会员洗车日'].map((title, index) => ({
  ...activity(
    `620${index}`,
    title,
    ['tool', 'tire-swing', 'air-conditioning', 'bubble-chart'][index]!,
    -90,
    -60,
  ),
  ...{ hotline: '', items: [] },
}))

const found = ({ body }: Call) =>
  templates.filter(({ activityTitle }) => activityTitle.includes(body.searchKey))

export const activities: Handlers = {
  [`POST ${path}/mini/activity/detail`]: ({ body }: Call) =>
    activityRecords.find(body.activityId) ?? refuse(40004, '活动不存在'),
  [`GET ${path}/mini/activity/getQrCode`]: () => ({ url: codePicture }),
  [`POST ${path}/activityTemplate/queryList`]: found,
  [`GET ${path}/activityTemplate/detail`]: ({ query }: Call) =>
    templates.find(({ id }) => id === query['id']),
  [`POST ${path}/seckill/activity/getTemplatePicList`]: found,
}
