/*
 * Keeps the lucky draws with their prize slots and answers the requests about them. A slot can
 * name a coupon from couponRecords, from which the detail adds the title and the number of pieces
 * still free. Adding and editing go through drawOf, which merges the slots sent into those known
 * and sets the state from the start time. A draw's actStatus is 0 before its start, 1 while it
 * runs and 2 once it has ended.
 */
import { shop } from '../../hosts/shop'
import { picture } from '../../pictures'
import { type Call, type Handlers, pageOf, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'
import { couponRecords } from './coupons'

interface Slot {
  /**
   * A slot without an id is a new one; drawOf gives it its id.
   */
  id?: string | null
  type: number
  name: string
  couponId?: string
  itemNum: number
  singleLimitNum?: number
  /**
   * Sent to have a slot removed. A slot marked so is filtered out before the draw is stored.
   */
  isDelete?: boolean
}

const prize = (id: string, name: string, couponId: string, itemNum: number): Slot => ({
  id,
  name,
  couponId,
  itemNum,
  type: 2,
  singleLimitNum: 1,
})

/**
 * The state is passed in and not derived from the dates, so a seed has to keep the two in step.
 */
const draw = (id: string, activityTitle: string, actStatus: number, from: number, to: number) => ({
  id,
  actCode: `DZP${id}`,
  activityTitle,
  actStatus,
  type: 1,
  headImage: picture('gift') as string | null,
  startTime: day(from),
  endTime: day(to),
  defaultNum: 1,
  maxShareNum: 3,
  newSum: 12 as number | null,
  oldSum: 40,
  couponTakeSum: 52,
  rulesInfo: '<p>1. 每人每天可抽一次。</p><p>2. 分享后可再抽一次，最多三次。</p>',
  itemVoList: [
    { id: `${id}1`, type: 1, name: '谢谢参与', itemNum: 50 },
    prize(`${id}2`, '五元券', '6705', 20),
    prize(`${id}3`, '二十元券', '6706', 5),
    prize(`${id}4`, '免费洗车', '6707', 2),
  ] as Slot[],
})

const all = records([
  draw('7401', '新年大转盘，人人有礼', 1, -3, 20),
  {
    ...draw('7402', '元宵节抽奖：转一转，洗车保养轮胎全都有机会半价带回家', 0, 30, 45),
    newSum: null,
  },
  { ...draw('7403', '店庆抽奖', 2, -60, -40), headImage: null },
])

/**
 * Indexed by actStatus, so the order matters.
 */
const names = ['未开始', '进行中', '已结束']

/**
 * Sends the id as actId and leaves out the slots, which detailOf puts back in its own form.
 */
const summaryOf = ({ id, itemVoList: _slots, ...one }: (typeof all.all)[number]) => ({
  ...one,
  actId: id,
  actStatusDesc: names[one.actStatus],
})

/** How many pieces of a coupon no draw holds. */
function freeOf(couponId?: string) {
  // The result is -1 both for an unlimited coupon and for one that is not found.
  const coupon = couponRecords.find(couponId)
  if (!coupon || Number(coupon.grantNumber) === -1) return -1
  // Ended draws count as well. Coupon 6706 has 30 pieces, none sent and 5 held by each of the
  // three seeded draws, so 15 are free.
  const held = all.all
    .flatMap(({ itemVoList }) => itemVoList)
    .filter((slot) => slot.couponId === couponId)
    .reduce((sum, { itemNum }) => sum + itemNum, 0)
  return Number(coupon.grantNumber) - Number(coupon.sendNumber) - held
}

function detailOf(actCode?: string) {
  const found = all.all.find((one) => one.actCode === actCode)
  if (!found) return refuse(40004, '活动不存在')
  // Slots without a coupon, such as 谢谢参与, pass through without a title or a free count.
  const itemVoList = found.itemVoList.map((slot) => ({
    ...slot,
    ...(slot.couponId && {
      couponTitle: couponRecords.find(slot.couponId)?.title,
      avaiableNum: freeOf(slot.couponId),
    }),
  }))
  return { ...summaryOf(found), itemVoList }
}

/** A draw as it is sent. Slots that are neither sent nor deleted stay as they are. */
function drawOf({ body }: Call, known: Slot[] = []) {
  const sent: Slot[] = body.itemVoList
  // A slot that was created and deleted again before saving has no id but is marked, so it is
  // dropped here.
  const added = sent.filter(({ id, isDelete }) => !id && !isDelete)
  // Known slots keep their order and take over the fields sent for the same id; new ones follow.
  // Their place is appended to the time because several can get their ids within one millisecond.
  const itemVoList = [
    ...known
      .map((slot) => ({ ...slot, ...sent.find(({ id }) => id === slot.id) }))
      .filter(({ isDelete }) => !isDelete),
    ...added.map((slot, place) => ({ ...slot, id: `${Date.now()}${place}` })),
  ]
  // The times are compared as text, so startTime needs the layout that day gives. Only the start
  // is looked at: the state 2 is set by the end route, and saving an edit works the state out
  // afresh.
  return { ...body, itemVoList, actStatus: body.startTime > day(0, 'HH:mm:ss') ? 0 : 1 }
}

const wins = [
  ['13900001234', true, '大转盘 20 元券', 20, 100],
  ['13800005678', false, '大转盘 5 元券', 5, -1],
  ['', true, '大转盘洗车券', 35, -1],
].map(([phoneNumber, isNewCustomer, couponTitle, couponContentValue, limit], place) => ({
  recordDetailId: `${7501 + place}`,
  phoneNumber,
  isNewCustomer,
  couponTitle,
  couponContentValue,
  couponConditionLimit: limit,
}))

export const draws: Handlers = {
  [`POST ${path}/luckyActivity/list`]: (call) => {
    const { actStatus, search = '' } = call.body
    // The number 3 takes draws that have not started or are running; other values have to match
    // exactly.
    const found = all.all.filter(
      (one) =>
        (actStatus === 3 ? one.actStatus < 2 : one.actStatus === actStatus) &&
        one.activityTitle.includes(search),
    )
    return pageOf(found.map(summaryOf), call, { firstPage: 1 })
  },
  [`GET ${path}/luckyActivity/detail`]: ({ query }) => detailOf(query['actCode']),
  // The code and the empty count come after the spread, so a draw sent as a copy gets its own.
  [`POST ${path}/luckyActivity/add`]: (call) =>
    void all.add({ ...drawOf(call), actCode: `DZP${Date.now()}`, newSum: null }),
  // The stored slots are read first, because drawOf needs them to keep those that the request does
  // not mention.
  [`POST ${path}/luckyActivity/edit`]: (call) =>
    void all.change(drawOf(call, all.get(call.body.id).itemVoList)),
  [`POST ${path}/luckyActivity/end`]: ({ body }) =>
    void all.change({ id: body.actId, actStatus: 2 }),
  [`POST ${path}/luckyActivity/setCache`]: () => 'preview-1',
  [`POST ${path}/luckyActivity/dataStatistics`]: ({ body }) => {
    const { activityTitle, newSum, oldSum, couponTakeSum } = all.find(body.actId) ?? {}
    return {
      actName: activityTitle,
      newSum,
      oldSum,
      couponTakeSum,
      pvSum: 320,
      income: 486.5,
      newArriveSum: 3,
      oldArriveSum: 11,
      couponUsedSum: 14,
    }
  },
  [`POST ${path}/luckyActivity/recordDetailList`]: (call) => {
    // A win without a phone number is found only by an empty or absent search.
    const found = wins.filter(({ phoneNumber }) =>
      String(phoneNumber).includes(call.body.search ?? ''),
    )
    return pageOf(found, call, { firstPage: 1 })
  },
  [`POST ${path}/luckyActivity/qrCodeUrl`]: () => codePicture,
  [`GET ${path}/luckyActivity/queryPostInfo`]: ({ query }) => {
    // A code that no draw has still gets an answer, with a default title and an empty picture. The
    // picture is also empty for a draw whose headImage is null.
    const found = all.all.find(({ actCode }) => actCode === query['activityCode'])
    return {
      activityTitle: found?.activityTitle ?? '新年大转盘，人人有礼',
      headImage: found?.headImage ?? '',
      wxQrUrl: codePicture,
      storeName: shop.shopName,
      storeAddress: `浦东新区${shop.address}`,
      openingDate: '08:30 - 20:00',
      phone: '021-58900000',
    }
  },
}
