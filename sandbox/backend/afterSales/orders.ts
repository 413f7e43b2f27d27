/*
 * Builds sample orders in memory and lets other code place, find and flatten them. An order holds
 * sets of goods, each with a suit count and perhaps gifts of its own, and beside them the gifts of
 * the whole order. Lines are made by goods, grouped by set and collected in the exported array,
 * which placeOrder extends at the front. Line ids come from one counter, so they depend on the
 * order in which lines are created.
 */
import { picture } from '../../pictures'

interface Goods {
  orderItemId: string
  userProductId: string
  pid: string
  groupId: string | null
  productName: string
  productUrl: string | null
  brandName: string
  price: number
  originPrice: number
  num: number
  unitCount: number
  refundableNum: number
  [field: string]: unknown
}

interface GoodsSet {
  productList: Goods[]
  giftList: Goods[] | null
  refundSuit: number
  buySuit: number
}

export interface Order {
  orderNo: string
  /** 2 waits for dispatch, 3 for receipt; 8 is completed, 9 cancelled. */
  orderStatus: number
  freight: number
  sets: GoodsSet[]
  /** What promotions have added; where the order is split, lines that go back by count. */
  gifts: Goods[]
  splitsOrder: boolean
}

let lastLine = 0

/**
 * The product ids derive from the line id, so two lines count as different products unless the
 * fields say otherwise, as for the wipers. The refundable number follows the given num: 4 bought
 * means 4 refundable, and without a num it is 1.
 */
const goods = (productName: string, price: number, fields: Partial<Goods> = {}): Goods => {
  const orderItemId = `OI${++lastLine}`
  return {
    orderItemId,
    userProductId: `UP${orderItemId}`,
    pid: `P${orderItemId}`,
    groupId: null,
    productName,
    productUrl: picture('box'),
    brandName: '远驰',
    price,
    originPrice: price,
    num: 1,
    unitCount: 1,
    refundableNum: fields.num ?? 1,
    ...fields,
  }
}

/**
 * Copies each product to stamp the group on it. Gifts aren't stamped: they belong to the group
 * only if their own groupId says so. No suit has been returned at first, so both counts start
 * equal.
 */
const set = (
  groupId: string,
  suits: number,
  productList: Goods[],
  giftList?: Goods[],
): GoodsSet => ({
  productList: productList.map((one) => ({ ...one, groupId })),
  giftList: giftList ?? null,
  refundSuit: suits,
  buySuit: suits,
})

const rebate = { rebatesName: '养护品季度返利', rebatesNo: 'HD2027001', rebatesAvailable: 1 }

/** The same goods, bought twice. */
const wiper = { userProductId: 'UP-wiper', pid: 'P-wiper' }

/**
 * A function, so that each order gets objects and line ids of its own: the first call uses OI1 to
 * OI6. In G1, num is suits times unitCount: 2 × 1 for the oil and 2 × 2 for the filters.
 */
const maintenance = () => [
  set(
    'G1',
    2,
    [
      goods('全合成机油 5W-30 4L', 168, {
        productUrl: picture('bottle-two'),
        num: 2,
        warrantyInfo: '质保24个月或5万公里，以先到者为准',
        afterWarrantyMsg: '开封后不支持退货，请保留完整包装',
        ...rebate,
      }),
      goods('恒峰 机油滤清器', 18, { productUrl: picture('boiler'), num: 4, unitCount: 2 }),
    ],
    [
      goods('一次性脚垫 10张装', 0, { groupId: 'G1', num: 2 }),
      // It stays with the shop.
      goods('品牌贴纸', 0, { num: 2 }),
    ],
  ),
  set('G2', 1, [goods('静音雨刮器 24寸/18寸', 58, wiper)]),
  set('G3', 1, [goods('静音雨刮器 24寸/18寸', 49.9, { ...wiper, productUrl: null })]),
]

const gift = (productName: string, num: number) =>
  goods(productName, 0, { num, promotionGift: true, activityName: '满300元赠' })

export const orders: Order[] = [
  {
    orderNo: 'PO20270101001',
    orderStatus: 8,
    freight: 12,
    sets: maintenance(),
    gifts: [gift('玻璃水 2L', 2)],
    splitsOrder: false,
  },
  {
    orderNo: 'PO2026123102',
    orderStatus: 8,
    freight: 8,
    sets: maintenance(),
    gifts: [gift('玻璃水 2L', 2), gift('擦车毛巾', 3)],
    splitsOrder: true,
  },
  {
    orderNo: 'PO2026123101',
    orderStatus: 3,
    freight: 0,
    sets: [set('G1', 1, [goods('远驰 陶瓷刹车片 前轮 四片装', 186)])],
    gifts: [],
    splitsOrder: false,
  },
  ...[2, 9].map((orderStatus) => ({
    orderNo: `PO202701010${orderStatus}`,
    orderStatus,
    freight: 15,
    sets: [set('G1', 4, [goods('恒达 225/55R17 静音轮胎', 520, { num: 4 })])],
    gifts: [],
    splitsOrder: false,
  })),
]

/** An order that has just been placed: each of its lines can go back alone. */
export function placeOrder(
  lines: { productName: string; productCount: number; price: number; productUrl: string }[],
  freight: number,
) {
  const orderNo = `PO${Date.now()}`
  // Every line becomes a group of its own, G1, G2 and so on, with one piece per suit. That makes
  // the suit count equal to the number bought.
  const sets = lines.map(({ productName, productCount: num, price, productUrl }, index) =>
    set(`G${index + 1}`, num, [goods(productName, price, { num, productUrl })]),
  )
  orders.unshift({ orderNo, orderStatus: 2, freight, sets, gifts: [], splitsOrder: false })
  return orderNo
}

/**
 * Gives the order itself, not a copy, or undefined for an unknown number.
 */
export const orderOf = (orderNo: unknown) => orders.find((order) => order.orderNo === orderNo)

/**
 * Lists the products of the sets, then the order's gifts; gifts inside a set are left out. The
 * first sample gives 4 + 1 = 5 lines.
 */
export const goodsOf = ({ sets, gifts }: Order) => [
  ...sets.flatMap(({ productList }) => productList),
  ...gifts,
]
