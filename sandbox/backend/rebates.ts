/*
 * Answers the requests about rebate activities from data built once, when the module loads. Two
 * mutable lists hold the state: applying moves an activity from the open list to the joined one,
 * so later list and detail requests find it there. Goods are the product of kinds and brands, and
 * a search filters them before paging. Orders are generated from their index, so that statuses,
 * item counts and sums vary in a predictable way.
 */
import { photo, user } from '../hosts/shop'
import { picture } from '../pictures'
import { type Call, type Handlers, pageOf, refuse } from './http'

/**
 * One step of a rebate ladder. A caller that leaves out achieved and remain gets an unreached step
 * with nothing left to buy, so ladders that show progress must pass both, or go through inYuan,
 * which overwrites them. The award also goes into the description: an award of 50 reads ¥50 there.
 */
const tier = (countUnit: number, process: number, award: number, achieved = false, remain = 0) => ({
  countUnit,
  process,
  award,
  achieved,
  remain,
  awardDescription: `活动结束后 7 天内发放一张 ¥${award} 优惠券，全场通用`,
})

/**
 * Shared by all activities here. Besides the headings, list and table it carries an image handler,
 * a style and a script, each of which leaves a visible trace when a page lets it work: the title
 * turns into an exclamation mark, or the body disappears.
 */
const rule = `<h3>一、参与方式</h3><ol><li>报名后，在活动时间内采购活动商品即计入。</li>
<li>已取消、已退货退款的订单<b>不计入</b>。</li></ol>
<h3>二、返利档位</h3><table><tr><th>采购满</th><th>优惠券</th></tr><tr><td>¥1000</td><td>¥50</td></tr></table>
<img src="${photo}" onerror="document.title='!'"><style>body{display:none}</style><script>document.title='!'</script>`

/**
 * The given fields are spread last, so they win over the defaults: 2027002 brings its own
 * startTime and keeps the common endTime. The activityNo is derived from the number, 2027001
 * giving HD2027001, and lookups go by that text rather than by the id.
 */
const activity = (no: number, activityName: string, fields: Record<string, unknown>) => ({
  id: no,
  activityNo: `HD${no}`,
  activityName,
  applyStartTime: '2026-12-01 00:00:00',
  applyEndTime: '2027-01-31 23:59:59',
  startTime: '2027-01-01 00:00:00',
  endTime: '2027-03-31 23:59:59',
  applyTypeDesc: '在活动页点击“立即报名”，审核通过后生效',
  participativeTypeDesc: '活动时间内采购活动商品，达到目标即可获得优惠券',
  activityDescription: '采购养护品，累计金额越高，返利越多。',
  activityRule: rule,
  ...fields,
})

/**
 * Derives the whole ladder from one sum. For 5860 the steps at 1000 and 5000 are achieved with
 * nothing remaining, while the one at 10,000 still lacks 4140. Reaching a step exactly counts as
 * achieved, and the maximum keeps the remainder from going below zero.
 */
const inYuan = (reached = 0) =>
  [tier(1, 1000, 50), tier(1, 5000, 200), tier(1, 10_000, 500)].map((one) => ({
    ...one,
    achieved: reached >= one.process,
    remain: Math.max(one.process - reached, 0),
  }))

/** An activity in each state; the backend tells some codes as texts. */
const joined = [
  activity(2027001, '养护品季度返利', {
    actionStatus: 1,
    countUnit: 1,
    deedValue: 5860,
    activityProcessList: inYuan(5860),
  }),
  activity(2027002, '雨刮器满件返利', {
    actionStatus: '0',
    participatorStatus: 1,
    startTime: '2027-02-01 00:00:00',
    remainingDays: 31,
    countUnit: '0',
    activityProcessList: [tier(0, 50, 300), tier(0, 100, 700)],
    backgroundImage: picture('gift'),
  }),
  activity(2026011, '机油年度返利', {
    actionStatus: 2,
    countUnit: 2,
    deedValue: 480,
    exceptAward: 200,
    rebateTime: '2027-01-15 00:00:00',
    activityProcessList: [tier(2, 200, 200, true), tier(2, 500, 600, false, 20)],
  }),
  activity(2026008, '轮胎秋季返利', {
    actionStatus: 3,
    countUnit: 0,
    deedValue: 120,
    award: 800,
    activityProcessList: [tier(0, 40, 200, true), tier(0, 100, 800, true)],
  }),
  activity(2026005, '刹车片返利', {
    actionStatus: 4,
    countUnit: 0,
    deedValue: 12,
    award: '0',
    approvalResults: 1,
    approvalDescription: '累计采购未达到最低档位',
    activityProcessList: [tier(0, 20, 100, false, 8)],
  }),
]

/**
 * These carry no actionStatus until apply gives them one. The entries are moved, not copied, so
 * this array and the joined one must stay the same arrays for the module's life.
 */
const open = [
  activity(2027003, '防冻液春季返利', {
    countUnit: 2,
    activityProcessList: [tier(2, 100, 80), tier(2, 300, 260)],
    poster: picture('gas'),
  }),
  activity(2027004, '滤清器返利（名额已满）', {
    countUnit: 0,
    activityProcessList: [tier(0, 30, 60)],
  }),
]

/**
 * Joins the two lists anew on each call, so a move made by apply is seen at once.
 */
const find = (activityNo: string) =>
  [...joined, ...open].find((one) => one.activityNo === activityNo)

function apply({ body }: Call) {
  const index = open.findIndex((one) => one.activityNo === body.activityNo)
  // Being absent from the open list is the whole test, so a number that exists nowhere gets this
  // refusal too.
  if (index < 0) return refuse(20040, '您已报名该活动')
  // Has to come before the splice: a refused activity must stay in the open list.
  if (open[index]!.activityNo === 'HD2027004') return refuse(20041, '活动名额已满')
  // The splice hands over the object itself, which is then changed in place and put first among
  // the joined ones. It is therefore in one list at a time.
  const [taken] = open.splice(index, 1)
  const enrolled = { actionStatus: 0, participatorStatus: 1, remainingDays: 5 }
  joined.unshift(Object.assign(taken!, enrolled))
  return undefined
}

const categories = [
  { categoryId: 'oil', categoryName: '机油与养护油品' },
  { categoryId: 'coolant', categoryName: '防冻液' },
  { categoryId: 'wiper', categoryName: '雨刮器' },
]

/**
 * The order matters. The index becomes part of each good's uid, and it makes the category codes
 * 301, 401, 402 and 403, of which 301 alone gets attribute groups; for other codes that request
 * answers false.
 */
const kinds = [
  { categoryId: 'oil', productName: '全合成机油 5W-30 4L', price: 168, icon: 'bottle-two' },
  { categoryId: 'oil', productName: '燃油系统清洗剂 300ml', price: 32.5, icon: 'bottle' },
  { categoryId: 'coolant', productName: '长效防冻液 4L', price: 46, icon: 'bottle' },
  { categoryId: 'wiper', productName: '静音雨刮器 24寸/18寸', price: 58, icon: 'box' },
]

const brands = ['远驰', '恒达', '联峰', '恒峰', '北辰', '海川']

/**
 * Six brands for each of four kinds make 24 goods, kind by kind. G12 is the second kind from the
 * third brand, at 32.5 + 2 = 34.5. The edge cases are deliberate positions: the first brand has
 * sales of '0' as a text and no stock in either warehouse, and the last brand has no image.
 */
const goods = kinds.flatMap(({ productName, price, icon, categoryId }, kind) =>
  brands.map((brand, index) => ({
    uid: `G${kind}${index}`,
    categoryId,
    brand,
    productName: `${brand} ${productName}`,
    image: index === 5 ? null : picture(icon),
    isSelf: index % 2 === 0,
    productPrice: { salesPrice: String(price + index) },
    salesVolume: index ? 12_345 >> index : '0',
    warehousePerformances: [
      { type: 'preWareHouse', inventory: index && 12, arrivedTime: 90, ridingDistance: 3.456 },
      { type: 'bigWareHouse', inventory: index * 8, arrivedTime: 1440 },
    ],
    marketingActivities: [{ type: 'promotion', typeWord: '满减', name: '满 300 元免运费' }],
  })),
)

/** Goods that a list has offered, for the cart. */
export const goodsOf = (uid: unknown) => goods.find((one) => one.uid === uid)

/**
 * An empty category or an empty brand list filters nothing. The body must still bring
 * queryCondition with a brand array, because its length is read unguarded.
 */
function search(call: Call) {
  const { categoryId, sortType, queryCondition } = call.body
  const brandsWanted: string[] = queryCondition.brand
  const found = goods.filter(
    (one) =>
      (!categoryId || one.categoryId === categoryId) &&
      (!brandsWanted.length || brandsWanted.includes(one.brand)),
  )
  // The reversal works in place, on the new array that filter made, so the shared goods keep their
  // order.
  if (sortType === 'PRICE_DESC') found.reverse()
  const { list, total } = pageOf(found, call, { firstPage: 1 })
  // Pages count from one. With 24 finds and pages of 10, page 2 ends at 20 and has a successor,
  // while page 3 ends at 30 and has none.
  return { results: list, hasNext: call.body.pageNum * call.body.pageSize < total }
}

/**
 * The brand wraps round after six, so an index beyond the brands still finds a name.
 */
const line = (index: number, rebateProduct = true) => ({
  firstImage: picture('bottle'),
  productName: `${brands[index % 6]} 长效防冻液 4L`,
  productPrice: 46 + index,
  productCount: index + 1,
  rebateProduct,
})

/**
 * Index 3, for example, gives order DD20270101103 with the status '8' as a text, a rebateStatus of
 * 2 and a single item. Its total is 226 - 10 + 12.5 = 228.5, which the formula 198.5 + 30 repeats,
 * so the four price fields must change together. In orders with several items the second one earns
 * no rebate.
 */
const orders = Array.from({ length: 23 }, (_, index) => ({
  orderNo: `DD20270101${100 + index}`,
  orderStatus: [2, 3, 8, '8', 9][index % 5],
  rebateStatus: index % 5 === 3 ? 2 : 0,
  traderName: '华东汽配旗舰仓',
  distributeOrder: index % 4 === 1,
  orderItemModelList: Array.from({ length: [1, 7, 2][index % 3]! }, (_one, place) =>
    line(place, place !== 1),
  ),
  statistics: 186 + index * 10,
  province: '上海市',
  city: '上海市',
  district: '浦东新区',
  street: '川沙新镇',
  address: '川沙路 88 号',
  consignee: user.name,
  phone: user.phone,
  createTime: '2027-01-01 09:30:00',
  orderPayTypeDesc: '在线支付',
  deliveryTypeDesc: '普通配送',
  orderProductPrice: 196 + index * 10,
  orderDiscountPrice: 10,
  orderDeliverPrice: 12.5,
  orderTotalPrice: 198.5 + index * 10,
}))

const service = '/prt-shop-app/rebate/rebateServiceApi'

/** Rebate activities of the parts mall, their goods and the orders that count. */
export const rebates: Handlers = {
  [`POST ${service}/getParticipatedActivityList`]: () => joined,
  [`POST ${service}/getActivityList`]: () => open,
  [`POST ${service}/getBannerList`]: () => [{ imageUrl: picture('gift') }],
  [`POST ${service}/activityDetail`]: ({ body }: Call) => {
    const found = find(body.activityNo)
    if (!found) return refuse(20042, '活动不存在')
    // Progress is repeated in a nested object while the flat fields stay. What an activity lacks,
    // such as exceptAward in most of them, is undefined there.
    const { countUnit, deedValue, award, exceptAward } = found as Record<string, unknown>
    return { ...found, activityPerformance: { countUnit, deedValue, award, exceptAward } }
  },
  [`POST ${service}/apply`]: apply,
  // The summary is the same for any activity asked about, and equals the deedValue of the first
  // joined one; only the order rows are paged.
  [`POST ${service}/getActivityOrderList`]: (call: Call) => {
    const { list, total } = pageOf(orders, call, { firstPage: 1 })
    return {
      countUnit: 1,
      productSummary: 5860,
      activityOrderPageResult: { results: list, total },
    }
  },
  'POST /prt-shop-app/category/categoryServiceApi/getProductAppCategoryByActivity': () =>
    categories,
  'POST /prt-shop-app/product/productServiceApi/searchProductByActivity': search,
  'POST /prt-shop-app/category/categoryServiceApi/getProductCategoryByActivity': () =>
    kinds.map(({ productName }, index) => ({
      codeId: index ? `40${index}` : '301',
      codeName: productName,
      productCount: 6,
    })),
  'POST /prt-shop-app/brand/brandServiceApi/getProductBrandByActivity': () =>
    brands.map((brand) => ({ codeId: brand, codeName: brand, productCount: 4 })),
  'POST /prt-shop-app/product/categoryAttrsServiceApi/getProductCategoryAttrsByActivity': ({
    body,
  }) =>
    body.catalogId === '301' && {
      attrGroups: [
        {
          attrName: '粘度',
          items: ['5W-30', '5W-40'].map((attributeValue) => ({ attributeId: '9', attributeValue })),
        },
      ],
    },
}
