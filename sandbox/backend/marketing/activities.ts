/*
 * Keeps a shop's activities, their templates and the customers' sign-ups in memory and answers the
 * requests about them. A sign-up points to its activity by activityCode, which the customer list
 * and the sign-up detail use to join the two. Adding and editing pass through withSums, which
 * works out the state and the totals again from the dates and items sent. The write-off lookup
 * also covers issued coupons, which come from the coupons module.
 */
import { picture } from '../../pictures'
import { type Call, type Handlers, pageOf, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'
import { issuedCoupon } from './coupons'

/**
 * Prices are in hundredths of a yuan: 2000 and 7900 add up to the 9900 of the activity titled 99
 * 元.
 */
const line = (goodsId: string, goodsName: string, originalPrice: number, actualPrice: number) => ({
  goodsId,
  goodsName,
  originalPrice,
  actualPrice,
  itemQuantity: 1,
  goodsCode: `FW${goodsId}`,
  goodsType: 1,
})

/**
 * The day offsets decide dateStatus: 3 to 30 has not begun and gives 0, -60 to -10 is over and
 * gives 2, and -5 to 20 gives 1. The casts to number or null let a record go without these
 * figures.
 */
const activity = (id: string, activityTitle: string, icon: string, from: number, to: number) => ({
  id,
  activityTitle,
  picUrl: picture(icon),
  activityCode: `HD${id}`,
  encryptedCode: `sandbox-${id}`,
  activityIntroduce: '换季了，给爱车做一次全面检查，轮胎、刹车、灯光一次看清。',
  startTime: day(from),
  endTime: day(to, '23:59:59'),
  status: true,
  dateStatus: from > 0 ? 0 : to < 0 ? 2 : 1,
  activeType: 0,
  activeDays: 30,
  activeDate: null,
  applyNumber: 50 as number | null,
  hotline: '13800006621',
  payType: true,
  type: 0,
  companyId: 0,
  items: [line('3101', '精洗', 3500, 2000), line('3105', '四轮定位', 12000, 7900)],
  originalTotalPrice: 15500,
  activityPrice: 9900,
  applyCount: 12 as number | null,
  writeOffCount: 5 as number | null,
})

type Activity = ReturnType<typeof activity>

export const activityRecords = records([
  activity('6101', '换季检查 99 元', 'car', -5, 20),
  { ...activity('6102', '新车主洗车体验', 'bubble-chart', 3, 30), applyCount: null },
  activity('6103', '冬季电瓶检测', 'car-battery', -60, -10),
])

/**
 * Icons are matched to titles by position, so both lists need the same length and order.
 */
const templates = ['春季保养节', '轮胎换新季', '空调清洗月', '会员洗车日'].map((title, index) => ({
  ...activity(
    `620${index}`,
    title,
    ['tool', 'tire-swing', 'air-conditioning', 'bubble-chart'][index]!,
    -90,
    -60,
  ),
  hotline: '',
  items: [],
}))

/**
 * Serves both template routes. An empty searchKey matches every template.
 */
const found = ({ body }: Call) =>
  templates.filter(({ activityTitle }) => activityTitle.includes(body.searchKey))

/**
 * A useStatus of 0 or null means that the sign-up is still open and has no useTime; any other
 * value, -1 included, gets one.
 */
const signUp = (id: string, name: string, phoneNumber: string, useStatus: number | null) => ({
  id,
  activityOrderCode: `BM${id}`,
  activityCode: 'HD6101',
  name,
  phoneNumber,
  useStatus,
  createTime: day(-2, '09:12:00'),
  endTime: day(-1, '23:59:59'),
  useTime: useStatus ? day(-1, '15:40:00') : null,
  customerId: null as string | null,
})

const signUps = records([
  { ...signUp('6501', '欧阳建国', '13600001357', 0), customerId: '504' },
  signUp('6502', '', '13700004455', null),
  signUp('6503', '陈师傅', '13600007788', 1),
  signUp('6504', '周女士', '', 2),
  signUp('6505', '何先生', '13500009911', -1),
])

const ofSignUp = (code: unknown) => signUps.all.find((one) => one.activityOrderCode === code)

/** The fields that a shop sends, with what follows from them. */
function withSums(body: Partial<Activity>) {
  const { items = [], startTime = '', endTime = '' } = body
  // An item with a truthy goodsType counts once whatever its quantity. At a price of 500 and a
  // quantity of 3 it adds 500, while one with goodsType 0 adds 1500.
  const amount = (price: 'originalPrice' | 'actualPrice') =>
    items.reduce((sum, item) => sum + item[price] * (item.goodsType ? 1 : item.itemQuantity), 0)
  // The time becomes part of the dayjs format, so HH:mm:ss is filled with the current time while
  // 23:59:59 stays as it is. The result has the same layout as the stored times, from year down to
  // second, so comparing them as text gives their order in time.
  const now = day(0, 'HH:mm:ss')
  // The derived fields come after the body and replace whatever state or totals were sent with it.
  return {
    ...body,
    dateStatus: startTime > now ? 0 : endTime < now ? 2 : 1,
    originalTotalPrice: amount('originalPrice'),
    activityPrice: amount('actualPrice'),
  }
}

function add({ body }: Call) {
  const codes = { activityCode: `HD${Date.now()}`, encryptedCode: `sandbox-${Date.now()}` }
  // Spread last when the record is added, so a new activity starts active and without counts even
  // if the body, perhaps a copy of another activity, brings its own.
  const fresh = { ...codes, status: true, applyCount: null, writeOffCount: null }
  activityRecords.add({ ...withSums(body), ...fresh })
}

export const activities: Handlers = {
  [`POST ${path}/mini/activity/list`]: (call: Call) => {
    // The number 3 takes activities that are yet to begin or running, and an empty text takes all.
    // Any other state has to come as text, since it is compared with String(state). A truthy
    // status leaves only the active ones, and a falsy one does not filter.
    const { dateStatus, title = '', status } = call.body
    // 3 is what customers can still be told of.
    const isWanted = (state: number) =>
      dateStatus === 3 ? state < 2 : dateStatus === '' || String(state) === dateStatus
    const found = activityRecords.all.filter(
      (one) =>
        isWanted(one.dateStatus) && one.activityTitle.includes(title) && (!status || one.status),
    )
    return pageOf(found, call)
  },
  [`POST ${path}/mini/activity/add`]: add,
  // Goes through withSums as adding does, so moved dates or changed items also update the state
  // and the totals.
  [`POST ${path}/mini/activity/edit`]: ({ body }: Call) =>
    void activityRecords.change(withSums(body)),
  [`POST ${path}/mini/activity/changeStatus`]: ({ body }: Call) =>
    void activityRecords.change({ id: body.activityId, status: body.status }),
  [`POST ${path}/mini/activity/getActivityStatistics`]: ({ body }: Call) => {
    // The empty object keeps an unknown id from throwing; its counts are then undefined and its
    // amount 0. Five write-offs give 5 × 9900 = 49500.
    const { applyCount, writeOffCount } = activityRecords.find(body.activityId) ?? {}
    return {
      applyCount,
      writeOffCount,
      totalAmount: 9900 * (writeOffCount ?? 0),
      visitUserCount: 218,
      visitCount: 530,
      newUserCount: 7,
      wechatForwardCount: 31,
    }
  },
  [`POST ${path}/mini/activity/listActivityCustomer`]: (call: Call) => {
    const { activityCode, search = '' } = call.body
    // Name and phone number are searched as one text, so either can match. An empty search also
    // finds sign-ups that lack one of them.
    const found = signUps.all.filter(
      (one) =>
        one.activityCode === activityCode && `${one.name} ${one.phoneNumber}`.includes(search),
    )
    return pageOf(found, call)
  },
  [`POST ${path}/mini/activity/activityCustomerDetail`]: ({ body }: Call) => {
    const found = ofSignUp(body.activityOrderCode)
    if (!found) return refuse(40004, '报名不存在')
    const { name: customerName, phoneNumber: telephone, activityCode } = found
    const activity = activityRecords.all.find((one) => one.activityCode === activityCode)
    // The customer's name and phone number are sent under both their stored names and these two,
    // because the whole record is spread first.
    return { ...found, customerName, telephone, activity }
  },
  [`POST ${path}/mini/activity/writeOffOrCancel`]: ({ body }: Call) => {
    const { activityOrderCode, useStatus } = body
    const found = ofSignUp(activityOrderCode)
    // Any useStatus but 0 and null is final. Of the seeded sign-ups, 6501 and 6502 can still be
    // handled and the other three are refused.
    if (!found || found.useStatus) return refuse(40005, '该报名已处理')
    signUps.change({ id: found.id, useStatus, useTime: day(0, 'HH:mm:ss') })
    return null
  },
  // Tries sign-ups first, then issued coupons. Their codes cannot be confused, as the first begin
  // with BM and the second are plain digits.
  [`GET ${path}/mini/writeOff/writeOff`]: ({ query }: Call) =>
    ofSignUp(query['code']) ?? issuedCoupon(query['code']) ?? null,
  [`POST ${path}/mini/activity/detail`]: ({ body }: Call) =>
    activityRecords.find(body.activityId) ?? refuse(40004, '活动不存在'),
  [`GET ${path}/mini/activity/getQrCode`]: () => ({ url: codePicture }),
  [`POST ${path}/activityTemplate/queryList`]: found,
  [`GET ${path}/activityTemplate/detail`]: ({ query }: Call) =>
    templates.find(({ id }) => id === query['id']),
  [`POST ${path}/seckill/activity/getTemplatePicList`]: found,
}
