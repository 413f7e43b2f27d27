/*
 * Answers the parts mall's cart requests from one mutable array of sections. A section holds
 * groups, one for a car or a demand, and a group holds the cart lines. Handlers change these
 * objects in place, so an added, changed or removed line shows in the next list request. Lines
 * built from goods go to the first section and lines built from quotes to the last, and the
 * exported linesOf and takeOut work across both.
 */
import { car, user } from '../hosts/shop'
import { picture } from '../pictures'
import { demandOf } from './demands/samples'
import { type Handlers, insist, refuse } from './http'
import { goodsOf } from './rebates'

export interface CartLine {
  id: string
  cartId: string
  productName: string
  productCount: number
  productStatus: number
  productSource: number
  cartProductPriceInfo: { price: number; shopPrice?: number; [field: string]: unknown }
  /**
   * Quoted lines leave this undefined, and the canBuy check then lets them pass whatever their
   * count.
   */
  cartStockInfo?: { inventoryAmount: number; distributionAmount?: number; outerAmount?: number }
  /** A used part. */
  dismantled?: boolean
  /** Nobody brings it: the shop has to fetch it. */
  onlyPickUp?: boolean
  /**
   * Lets a line carry fields that are not declared here, such as limitMaxNum or tireSpecification.
   */
  [field: string]: unknown
}

/**
 * Raised before use, so the first line gets 7001. Seeded and later lines share the counter, which
 * keeps their ids distinct.
 */
let lastId = 7000

const line = (
  productName: string,
  price: number,
  fields: Partial<CartLine> & { icon?: string; shopPrice?: number } = {},
): CartLine => {
  const id = ++lastId
  // Both are taken out of the fields so that they do not end up on the line itself. Without a
  // shopPrice, 58 gives 81.2, rounded to 81. The remaining fields are spread last and replace
  // whole objects: a caller that passes cartProductPriceInfo has to include the price again.
  const { icon = 'box', shopPrice = Math.round(price * 1.4), ...own } = fields
  return {
    id: `${id}`,
    cartId: `C${id}`,
    metaPid: `P${id}`,
    userSku: `SKU${id}`,
    productName,
    images: picture(icon),
    productCount: 1,
    productStatus: 0,
    productSource: 0,
    limitMaxNum: null,
    cartStockInfo: { inventoryAmount: 36, distributionAmount: 2, outerAmount: 0 },
    cartProductPriceInfo: { price, shopPrice },
    cartUserInfo: { userName: user.name },
    deliveryMethodInfo: { aging: 1500, tripDistance: 12_400 },
    ...own,
  }
}

/**
 * The explicit undefined for cartStockInfo matters, since spreading it removes the default stock
 * that line would otherwise give. Fields from the caller still win over these defaults.
 */
const quoted = (productName: string, price: number, fields: Parameters<typeof line>[2] = {}) =>
  line(productName, price, {
    productSource: 2,
    cartStockInfo: undefined,
    deliveryMethodInfo: {
      itemArrivalAging: 1,
      cityName: '上海',
      aging: 125,
      tripDistance: 8200,
    },
    ...fields,
  })

/**
 * Needs at least one line, because the group's id comes from the first one. Two groups for the
 * same car therefore still have different ids.
 */
const ofCar = (tid: string, modelDisplayName: string, itemInfos: CartLine[]) => ({
  id: `car-${tid}-${itemInfos[0]!.id}`,
  type: 'car',
  tid,
  brandLogo: car.brandUrl,
  modelDisplayName,
  itemInfos,
})

/**
 * The demand number doubles as the group's id, by which addQuote finds the group again.
 */
const ofDemand = (enquiryNo: string, modelDisplayName: string, itemInfos: CartLine[]) => ({
  id: enquiryNo,
  type: 'enquiry',
  tid: car.tid,
  brandLogo: car.brandUrl,
  modelDisplayName,
  enquiryNo,
  disabled: false,
  itemInfos,
})

const beichen = '北辰 S5 1.5T 2021年产 豪华型'

/** What the cart holds, by store; the last section has the quotes. */
const sections = [
  {
    id: 'S1',
    name: '华东汽配旗舰仓',
    itemInfos: [
      ofCar(car.tid, beichen, [
        line('静音雨刮器 24寸/18寸', 58, { productCount: 2 }),
        line('长效防冻液 4L', 46, {
          icon: 'bottle',
          productIconList: [
            { iconType: 'rebateActivity', identifyId: 'HD2027001', desc: '养护品季度返利' },
          ],
        }),
        line('全合成机油 5W-30 4L', 168, {
          icon: 'bottle-two',
          cartStockInfo: { inventoryAmount: 0, distributionAmount: 0, outerAmount: 0 },
        }),
      ]),
    ],
  },
  {
    id: 'S2',
    name: '恒达轮胎',
    itemInfos: [
      ofCar('50002', '海川 X7 2.0T 2023年产 四驱尊享型', [
        line('恒达 225/55R17 静音轮胎', 520, {
          icon: 'steering-wheel',
          productCount: 4,
          tireSpecification: '225/55R17 97W',
          cartStockInfo: { inventoryAmount: 3, distributionAmount: 0, outerAmount: 8 },
          limitMaxNum: 8,
          cartProductPriceInfo: {
            price: 520,
            shopPrice: 699,
            tireTakePriceModuleTypeList: [
              { num: 2, takePrice: 680 },
              { num: 4, takePrice: 650 },
            ],
          },
        }),
      ]),
    ],
  },
  {
    id: 'S3',
    name: '需求单报价',
    itemInfos: [
      ofDemand('XQ2027010102', beichen, [
        quoted('原厂 前刹车片', 428.5, { icon: 'brake-pads', productDesc: '原包装，带感应线' }),
        quoted('拆车件 左前大灯总成', 860, {
          icon: 'high-light',
          dismantled: true,
          deliveryMethodInfo: {
            itemArrivalAging: 2,
            cityName: '苏州',
            prepareGoodTimespan: 2,
            prepareGoodTimespanUnit: 'DAY',
            aging: 4320,
            tripDistance: 96_000,
          },
        }),
      ]),
      ofDemand('XQ2027010103', '海川 X7 2.0T 2023年产 四驱尊享型', [
        quoted('前保险杠（大件，仅自提）', 1180, { icon: 'car', onlyPickUp: true }),
        quoted('恒峰 机油滤清器', 36, { icon: 'boiler', productStatus: 7 }),
      ]),
    ],
  },
]

/**
 * This is the last section's own array, not a copy, so a group pushed here shows up in the cart.
 * The quotes section has to stay last.
 */
const quotes = sections.at(-1)!.itemInfos as ReturnType<typeof ofDemand>[]

/** The cart's lines with these ids, as other features order them. */
export const linesOf = (ids: unknown[]) =>
  sections
    .flatMap(({ itemInfos }) => itemInfos.flatMap((group) => group.itemInfos))
    .filter(({ id }) => ids.map(String).includes(id))

/**
 * Ids are compared as text, so numbers work too. Ids that are not in the cart are ignored.
 */
export function takeOut(ids: unknown[]) {
  const gone = ids.map(String)
  for (const section of sections) {
    for (const group of section.itemInfos) {
      group.itemInfos = group.itemInfos.filter(({ id }) => !gone.includes(id))
    }
    // Groups without lines go, but an emptied section stays in the array, because addGoods relies
    // on the first one being there.
    const left = section.itemInfos.filter((group) => group.itemInfos.length)
    // The array is emptied and refilled in place because quotes refers to it. Assigning a new
    // array would leave addQuote pushing to one that the cart no longer shows.
    section.itemInfos.splice(0, Infinity, ...left)
  }
}

/**
 * Hides empty sections without removing them, so they come back once something is added.
 */
const list = () => ({ cartInfos: sections.filter(({ itemInfos }) => itemInfos.length) })

/** Puts a quote to the others of its demand. */
function addQuote(enquiryNo: string, quoteItemId: number) {
  const demand = demandOf(enquiryNo)
  // The part is needed besides the quote itself: it gives the count, while the quote gives the
  // name and the price.
  const part = demand?.items.find(({ items }) =>
    items.some(({ quoteItemInfoId }) => quoteItemInfoId === quoteItemId),
  )
  const quote = part?.items.find(({ quoteItemInfoId }) => quoteItemInfoId === quoteItemId)
  if (!demand || !part || !quote) return refuse(3001, '该报价已失效，已为您刷新')
  const added = quoted(String(quote['pname']), quote.sellPrice, { productCount: part.itemAmount })
  // The group is missing if takeOut has removed its last line or the demand never had one in the
  // cart, and then a new group is made.
  const group = quotes.find(({ id }) => id === enquiryNo)
  if (group) group.itemInfos.push(added)
  else quotes.push(ofDemand(enquiryNo, String(demand['carType']), [added]))
  return undefined
}

function addGoods(uid: unknown) {
  const goods = goodsOf(uid)
  if (!goods) return refuse(20030, '该商品已下架')
  const { productName, image, productPrice } = goods
  // The price is made a number because line calculates the shop price from it. Goods without an
  // image get an empty text instead of the default box picture.
  const added = line(productName, Number(productPrice.salesPrice), { images: image ?? '' })
  // Each added product gets a group of its own, so adding the same one twice gives two lines and
  // not a count of 2.
  sections[0]!.itemInfos.push(ofCar(car.tid, beichen, [added]))
  return undefined
}

/** The parts mall's cart. */
export const mallCart: Handlers = {
  'POST /prt-trade-shop/cart/dravik/list': list,
  'POST /prt-trade-shop/cart/olvane/list': list,
  'POST /prt-trade-shop/cart/count': () => ({
    cartProductCount: list().cartInfos.flatMap(({ itemInfos }) =>
      itemInfos.flatMap((group) => group.itemInfos),
    ).length,
  }),
  'POST /prt-trade-shop/cart/add': ({ body }) =>
    body.quoteItemId ? addQuote(body.enquiryNo, body.quoteItemId) : addGoods(body.metaId),
  'POST /prt-trade-shop/cart/update': ({ body }) => {
    // Zero does not pass either; lines are removed through the del route.
    insist(body.productCount > 0, '商品数量有误')
    // The cartId of the request is matched with a line's id, such as 7001, not with its cartId
    // field, C7001. The line has to be in the cart.
    linesOf([body.cartId])[0]!.productCount = body.productCount
    return true
  },
  'POST /prt-trade-shop/cart/del': ({ body }) => takeOut(body.cartIds),
  'POST /prt-trade-shop/cart/calcProductPrice': ({ body }) => {
    const chosen = linesOf(body.cartIds)
    // Two wipers at 58 and one coolant at 46 make 162, which is below 200 and gives a
    // finalDiscountDeliveryPrice of 0. Takes the plain price: four tyres count as 4 × 520 whatever
    // their take prices say.
    const total = chosen.reduce(
      (sum, one) => sum + one.cartProductPriceInfo.price * one.productCount,
      0,
    )
    return {
      productPriceInfo: {
        finalProductTotalPrice: total,
        orgDeliveryTotalPrice: 12,
        finalDiscountDeliveryPrice: total < 200 ? 0 : 2,
      },
      cartDeliveryAgingInfo: chosen.map(({ cartId }) => ({
        cartId,
        expectedArrivedTime: 95,
        ridingDistance: 12.6,
      })),
    }
  },
  'POST /prt-trade-shop/cart/check/canBuy': ({ body }) => {
    // Only inventoryAmount counts. The seeded tyre line wants 4 with 3 in stock, so it is reported
    // although outerAmount is 8. The message names the first short line and is undefined if there
    // is none.
    const short = linesOf(body.cartIds).find(
      ({ cartStockInfo, productCount }) =>
        cartStockInfo && cartStockInfo.inventoryAmount < productCount,
    )
    return { result: !short, errorMsg: short && `${short.productName}库存不足，请减少数量` }
  },
  'POST /prt-base-service/shop-permission/is-functions-on-v2': ({ body }) =>
    body.functionCodes.map(() => ({ opened: true })),
}
