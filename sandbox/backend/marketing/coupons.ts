/*
 * Keeps coupons and the pieces issued to customers, and answers the requests about both. A coupon
 * carries the counts, while each issued piece is a record of its own that points back by couponId.
 * Sending checks what is left, raises the counts and creates the pieces; writing off then marks a
 * single piece as used. The draws module reads couponRecords, and the activities module looks up
 * pieces through issuedCoupon.
 */
import { shop } from '../../hosts/shop'
import { customerRecords } from '../customers'
import { type Call, envelope, type Handlers, insist, pageOf, refuse } from '../http'
import { records } from '../records'
import { codePicture, day, path } from './common'

const coupon = (id: string, title: string, contentValue: number, conditionLimit = -1) => ({
  id,
  title,
  contentValue,
  conditionLimit,
  code: `YH${id}`,
  encryptedCode: `sandbox-${id}`,
  couponType: 1,
  relativeDaysNum: 30,
  allowGet: 1,
  status: 1 as number | string,
  // Figures come as texts too, and not at all before the first piece is out.
  grantNumber: 100 as number | string,
  sendNumber: 0 as number | string | null,
  occupyNum: 0 as number | string | null,
  usedNumber: 0 as number | null,
  remark: `此优惠券仅限在【${shop.shopName}】使用，不可叠加`,
})

type Coupon = ReturnType<typeof coupon>

/**
 * Prizes have couponType 2, which sets them apart from ordinary coupons in the list. The draws
 * refer to the seeded ones by id.
 */
const prize = (id: string, title: string, contentValue: number, grantNumber = -1) => ({
  ...coupon(id, title, contentValue),
  couponType: 2,
  allowGet: 0,
  grantNumber,
})

export const couponRecords = records<Coupon>([
  {
    ...coupon('6701', '洗车立减', 10),
    grantNumber: '50',
    sendNumber: '33',
    occupyNum: '5',
    usedNumber: 12,
  },
  { ...coupon('6702', '小保养优惠', 50, 300), grantNumber: -1, sendNumber: 4, usedNumber: 1 },
  {
    ...coupon('6703', '新车主第一次四轮定位加动平衡专享，周末和节假日也能用', 38.5, 168),
    grantNumber: 20,
    sendNumber: 17,
    allowGet: 0,
  },
  { ...coupon('6704', '换轮胎送安装', 100, 1000), grantNumber: 10, sendNumber: 7, occupyNum: 3 },
  prize('6705', '大转盘 5 元券', 5),
  prize('6706', '大转盘 20 元券', 20, 30),
  prize('6707', '大转盘洗车券', 35, 10),
  {
    ...coupon('6708', '去年的空调清洗券', 30),
    status: '0',
    allowGet: 0,
    sendNumber: null,
    occupyNum: null,
    usedNumber: null,
  },
])

/**
 * The id decides the code and the dates. 6801 gets the code 900006801 and, leaving 21 when divided
 * by 30, was issued 21 days ago and ends 9 days from now.
 */
const issuedOf = (
  id: string,
  couponId: string,
  useStatus: number,
  receiveType: number,
  customerId: string,
) => {
  // A customer who is not found leaves name and phone number undefined, as for the piece with an
  // empty customerId.
  const { name, phoneNumber } = customerRecords.find(customerId) ?? {}
  return {
    id,
    couponId,
    useStatus,
    receiveType,
    customerId,
    code: `${900_000_000 + Number(id)}`,
    customerName: name,
    customerTelephone: phoneNumber,
    sendUser: receiveType ? '系统' : null,
    sendUserName: receiveType === 1 ? '王师傅' : null,
    createTime: day(-Number(id) % 30, '10:24:00'),
    useStartTime: day(-Number(id) % 30),
    useEndTime: day(30 - (Number(id) % 30), '23:59:59'),
  }
}

const issuedRecords = records([
  issuedOf('6801', '6701', 0, 1, '501'),
  issuedOf('6802', '6702', 1, 2, '501'),
  issuedOf('6803', '6705', -1, 3, '501'),
  issuedOf('6804', '6701', 0, 0, '502'),
  // Taken by somebody who had told the shop no more than this.
  { ...issuedOf('6805', '6701', 0, 0, ''), customerName: '微信用户' },
])

/**
 * Returns the stored record itself, so the write-off route can change it in place.
 */
export const issuedCoupon = (code: unknown) => issuedRecords.all.find((one) => one.code === code)

/**
 * A grantNumber of -1 means no limit. Texts and null are made numbers first: 50 granted, 33 sent
 * and 5 occupied leave 12, and null counts as 0.
 */
const leftOf = ({ grantNumber, sendNumber, occupyNum }: Coupon) =>
  Number(grantNumber) === -1
    ? Infinity
    : Number(grantNumber) - Number(sendNumber) - Number(occupyNum)

/** Gives each coupon that there is enough of, and says how it went. */
function give({ body }: Call) {
  // Each code is handled by itself, so coupons given before or after a refused one stay given. The
  // results keep the order of the codes.
  const results = (body.codes as string[]).map((code) => {
    const given = couponRecords.all.find((one) => one.code === code)!
    const count = Number(body.count[code])
    // Checked before anything changes, so a coupon is given in the full count or not at all.
    if (count > leftOf(given)) return { code: 40011, message: `${given.title}已送完` }
    // Without Number, a stored text of 33 plus 2 would become 332.
    given.sendNumber = Number(given.sendNumber) + count
    // The first customer id receives the pieces; further ids are not read.
    const customer = customerRecords.find(body.customerIds[0])!
    customer['couponCount'] = Number(customer['couponCount'] ?? 0) + count
    for (let piece = 0; piece < count; piece++) {
      // Has to be worked out inside the loop, because the list grows with each piece. With the
      // five seeded pieces the first new id is 6905, the next 6906.
      const id = String(6900 + issuedRecords.all.length)
      const issued = issuedOf(id, given.id, 0, 1, customer.id)
      issuedRecords.all.unshift({ ...issued, createTime: day(0, '09:00:00') })
    }
    return { code: 1000, message: '' }
  })
  const isRefused = results.some(({ code }) => code !== 1000)
  // One refused coupon is enough to answer with the failure envelope, whose data tells the outcome
  // for each code.
  return isRefused ? envelope({ code: 40010, message: '部分优惠券发放失败', data: results }) : null
}

/** A coupon as it is sent. */
function couponOf({ body }: Call) {
  // The flags have to be the numbers 0 or 1; true or a text does not pass. A grantNumber is either
  // -1 or above zero.
  const areFlags = [body.allowGet, body.status].every((flag) => [0, 1].includes(flag))
  insist(areFlags && (body.grantNumber === -1 || body.grantNumber > 0), '优惠券有误')
  return body
}

function add(call: Call) {
  // The counts follow the spread, so a coupon sent as a copy of another does not bring that one's
  // figures along.
  const coupon = couponRecords.add({
    ...couponOf(call),
    sendNumber: 0,
    occupyNum: 0,
    usedNumber: null,
  })
  // Both codes are built from the id of the record that add returns, so they can only be set
  // afterwards.
  coupon.code = `YH${coupon.id}`
  coupon.encryptedCode = `sandbox-${coupon.id}`
}

export const coupons: Handlers = {
  [`POST ${path}/mini/coupon/list`]: (call) => {
    const { status, title = '', couponType } = call.body
    // A status of null takes coupons of any status, and a couponType of 3 takes both kinds. The
    // stored status may be a text, hence Number before the strict comparison.
    const found = couponRecords.all.filter(
      (one) =>
        (status === null || Number(one.status) === status) &&
        (couponType === 3 || one.couponType === couponType) &&
        one.title.includes(title),
    )
    return pageOf(found, call)
  },
  [`POST ${path}/mini/coupon/add`]: add,
  // Edits have to pass the same check as new coupons.
  [`POST ${path}/mini/coupon/edit`]: (call) => void couponRecords.change(couponOf(call)),
  [`GET ${path}/mini/coupon/detail`]: ({ query }) =>
    couponRecords.find(query['couponId']) ?? refuse(40004, '优惠券不存在'),
  [`GET ${path}/mini/c/coupon/open/openGetCouponDetail`]: ({ query }) => ({
    ...couponRecords.find(query['couponId']),
    weixinQrUrl: codePicture,
    storeInfo: {
      storeName: shop.shopName,
      address: `浦东新区${shop.address}`,
      openingEffectiveDate: '08:30',
      openingExpiryDate: '20:00',
      mobilePhone: '021-58900000',
    },
  }),
  [`POST ${path}/mini/coupon/send`]: give,
  [`POST ${path}/mini/coupon/customerCoupon`]: (call) => {
    const ofCustomer = issuedRecords.all.filter((one) => one.customerId === call.body.customerId)
    // The code and the status go out under other names here, and the original two are left out.
    const rows = ofCustomer.map(({ code, useStatus, ...issued }) => ({
      ...issued,
      customerCouponCode: code,
      status: useStatus,
    }))
    return pageOf(rows, call, { firstPage: 1 })
  },
  [`GET ${path}/mini/coupon/couponReceiveList`]: (call) => {
    const { couponCode, searchKey = '', receiveType } = call.query
    // The receiveType comes from the query as a text, so 0 is still truthy there and selects the
    // pieces of type 0. Leaving it out takes all types.
    const found = issuedRecords.all.filter(
      (one) =>
        `YH${one.couponId}` === couponCode &&
        `${one.customerName} ${one.customerTelephone}`.includes(searchKey) &&
        (!receiveType || one.receiveType === Number(receiveType)),
    )
    const { list, total } = pageOf(found, call)
    return { customerCouponPOS: list, pageInfo: { total } }
  },
  [`GET ${path}/mini/coupon/getOveralEffect`]: ({ query }) => {
    const couponInfo = couponRecords.all.find(({ code }) => code === query['couponCode'])
    if (!couponInfo) return refuse(40004, '优惠券不存在')
    return {
      couponInfo,
      sendTotalCount: couponInfo.sendNumber,
      useTotalCount: couponInfo.usedNumber,
      visitUserCount: 86,
      newUserCount: 9,
      onlineGetCount: 21,
      onlineGetUseCount: 8,
    }
  },
  [`GET ${path}/mini/coupon/getCouponDetailV2`]: ({ query }) => {
    const issued = issuedCoupon(query['customerCouponCode'])
    return issued
      ? { ...issued, couponInfo: couponRecords.find(issued.couponId) }
      : refuse(40004, '优惠券不存在')
  },
  [`GET ${path}/mini/writeOff/writeOffCustomerCouponV2`]: ({ query }) => {
    const issued = issuedCoupon(query['code'])
    // An unknown code gives undefined, which is refused here as well, along with pieces whose
    // status is 1 or -1.
    if (issued?.useStatus !== 0) return refuse(40005, '该优惠券不可用')
    // Changes the stored piece, so a second write-off of the same code is refused. The coupon's
    // usedNumber stays as it was.
    issued.useStatus = 1
    return null
  },
}
