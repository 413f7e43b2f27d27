import { car, deliveryAddress, plate, shop, user } from '../hosts/shop'
import { placeOrder } from './afterSales/orders'
import { demands } from './demands/samples'
import { type Call, type Handlers, insist, refuse } from './http'
import { type CartLine, linesOf, takeOut } from './mallCart'

const hour = 3_600_000

/** So many days from now, at that hour. */
export const at = (days: number, hours: number) => new Date().setHours(24 * days + hours, 0, 0, 0)

const userAddressInfo = {
  ...deliveryAddress,
  address: shop.address,
  latitude: deliveryAddress.lat,
  longitude: deliveryAddress.lon,
}

const groupCarTypeInfo = {
  carBrandIcon: car.brandUrl,
  carBrand: '北辰',
  carSeries: car.vehicle,
  carNo: plate,
  year: car.nian,
  carType: car.salesName,
}

interface Product {
  productName: string
  productUrl: string
  listPrice: number
  productCount: number
  warehouseId: string
  [field: string]: unknown
}

const total = (products: Product[]) =>
  products.reduce((sum, { listPrice, productCount }) => sum + listPrice * productCount, 0)
const pieces = (products: Product[]) =>
  products.reduce((sum, { productCount }) => sum + productCount, 0)

const productOf = (line: CartLine): Product => ({
  ...line,
  cartId: line.id,
  quoteItemId: line.id,
  userProductId: line.id,
  productImage: line['images'],
  productUrl: String(line['images']),
  listPrice: line.cartProductPriceInfo.price,
  oe: `OE${line.id}`,
  spotDesc: Number(line.id) % 2 ? '质保12个月' : '质保24个月或5万公里，以先到者为准',
  warehouseId: line.onlyPickUp ? 'W2' : 'W1',
})

const group = (groupName: string, productList: Product[], fields: object = {}) => ({
  groupName,
  fulfillmentGroupRealCode: groupName,
  fulfillmentSendType: 1,
  productList,
  totalProductCount: pieces(productList),
  totalProductPrice: total(productList),
  warehouseId: productList[0]?.warehouseId,
  hint: '今日下单立减2元运费',
  logisticTypeList: [1, 2, 3].map((subdivideDeliveryType) => ({ subdivideDeliveryType })),
  deliverySendTypeList: [{ deliverySendType: 'DELIVERY' }, { deliverySendType: 'SELF_PICK_UP' }],
  ...fields,
})

/** Big parts are fetched, used ones come from afar, all others from the warehouse nearby. */
function groupsOf(lines: CartLine[]) {
  const isNear = (line: CartLine) => !line.onlyPickUp && !line.dismantled
  const fetched = {
    logisticTypeList: [],
    deliverySendTypeList: [{ deliverySendType: 'SELF_PICK_UP' }],
  }
  return [
    group('华东汽配旗舰仓', lines.filter(isNear).map(productOf), { groupCarTypeInfo }),
    group('苏州拆车件中心', lines.filter((one) => one.dismantled).map(productOf), {
      itemArrivalAging: 2,
    }),
    group('川沙大件自提仓', lines.filter((one) => one.onlyPickUp).map(productOf), fetched),
  ].filter(({ productList }) => productList.length)
}

export const checkout = (lines: CartLine[]) =>
  lines.length
    ? {
        productCount: pieces(lines.map(productOf)),
        totalProductPrice: total(lines.map(productOf)),
        productGroups: groupsOf(lines),
        userAddressInfo,
        traderId: 'T1',
        userId: user.accountId,
        supportPaymentTypes: [
          { paymentMethodId: 1, paymentMethodName: '在线支付' },
          { paymentMethodId: 2, paymentMethodName: '货到付款' },
        ],
      }
    : refuse(40001, '所选商品已失效，请重新选择')

const confirm: Handlers[`POST /`] = ({ body }) => checkout(linesOf(body.cartIdList))

const detail = (expectedArrivedDate: number, originalDeliveryFee: number, discount = 0) => ({
  expectedArrivedDate,
  originalDeliveryFee,
  discountDeliveryFee: discount,
  reallyDeliveryFee: originalDeliveryFee - discount,
  ridingDistance: 12.6,
  fulfillmentGroupCode: 'G1',
  deliveryTemplateDesc: '10km内首费8元，<b>每超过1km加收1元</b>',
  deliveryDiscountDesc: '活动类型：运费减免<br/>活动规则：满200元减2元',
})

const ways = [
  {
    subdivideDeliveryType: 3,
    name: '快递',
    detail: () => ({ ...detail(at(3, 18), 15), timeType: 'EXPRESS', sendType: 3 }),
  },
  {
    subdivideDeliveryType: 1,
    name: '快速配送',
    detail: () => detail(Date.now() + 2 * hour, 10, 2),
  },
  { subdivideDeliveryType: 2, name: '普通配送', detail: () => detail(at(1, 10), 0) },
]

/** Orders lines of the cart; gives the orders' numbers. */
export function order(ids: unknown[], { addressInfo, paymentMethod }: Call['body'], freight = 0) {
  insist(addressInfo.contacts && addressInfo.phone, '收货人信息有误')
  insist([1, 2].includes(paymentMethod), '请选择支付方式')
  const products = linesOf(ids).map(productOf)
  const orderNo = placeOrder(
    products.map(({ listPrice: price, ...one }) => ({ ...one, price })),
    freight,
  )
  takeOut(ids)
  return [orderNo]
}

interface SentGroup {
  productInfoDtoList: { cartId: string }[]
  deliveryDetailInfo: { reallyDeliveryFee?: number }
}

const submit: Handlers[`POST /`] = ({ body }) => {
  const groups: SentGroup[] = body.submitOrderGroups[0].deliveryDtoList
  const sent = groups.flatMap((one) => one.productInfoDtoList.map(({ cartId }) => cartId))
  insist(String(sent.sort()) === String([...body.cartItemIds].sort()), '商品有变化，请重新确认')
  const goods = total(linesOf(body.cartItemIds).map(productOf))
  const [freight, sum] = [Number(body.orderDeliverPrice), Number(body.totalFinalPrice)]
  const fee = groups.reduce((all, one) => all + (one.deliveryDetailInfo.reallyDeliveryFee ?? 0), 0)
  insist(Math.abs(fee - freight) < 0.01, '运费有变化，请重新确认')
  insist(Math.abs(goods + freight - sum) < 0.01, '订单金额有变化，请重新确认')
  return { orderNos: order(body.cartItemIds, body, freight) }
}

/** Turning a part of the cart into orders. */
export const settlement: Handlers = {
  'POST /prt-trade-shop/order/confirm/detailForDravik': confirm,
  'POST /prt-trade-shop/order/confirm/detailForOlvane': confirm,
  'POST /prt-trade-shop/order/confirm/getDeliveryAgingForDravikH5': ({ body }) =>
    body.deliveryProductList.flatMap(
      ({
        subdivideDeliveryTypeList: types,
        fulfillmentGroupRealCode,
        fulfillmentSendType,
      }: Record<string, number[]>) =>
        ways
          .filter(({ subdivideDeliveryType }) => types!.includes(subdivideDeliveryType))
          .map(({ subdivideDeliveryType, name, detail: told }) => ({
            fulfillmentGroupRealCode,
            fulfillmentSendType,
            subdivideDeliveryType,
            subdivideDeliveryTypeDesc: name,
            deliveryDetail: told(),
          })),
    ),
  'POST /prt-trade-shop/order/confirm/getTraderSelfPickUpInfo': () =>
    [0, 1, 2].map((days) => ({ expectedArrivedDate: at(days, 18), reallyDeliveryFee: 0 })),
  'POST /getWareHouseInfoByUid': ({ body }) => ({
    regionName: body.wareHouseId === 'W2' ? '川沙大件仓' : '浦东前置仓',
    repositoryProvinceName: '上海市',
    repositoryCityName: '上海市',
    repositoryTownName: '浦东新区',
    repositoryStreetName: '川沙新镇',
    repositoryAddress: '妙境路 1188 号 3 号门',
    repositoryPerson: '周师傅',
    repositoryPhone: '13700001188',
  }),
  'POST /prt-trade-shop/order/dravik/submit': submit,
  'POST /prt-trade-shop/order/olvane/submit': submit,
  'POST /getTokenByOrderIds': () => ({ cashierUrl: 'https://cashier.example/pay' }),

  'POST /prt-trade-shop/order/confirm/deliveryFeeForDravik': ({ body }) => {
    const quotes = demands.flatMap(({ enquiryNo, items }) =>
      items.flatMap((part) => part.items.map((quote) => ({ quote, enquiryNo }))),
    )
    const productList: Product[] = body.quoteItemReqList.flatMap(
      ({ metaId, itemNum }: { metaId: unknown; itemNum: number }) =>
        quotes
          .filter(({ quote }) => quote['metaId'] === metaId)
          .map(({ quote, enquiryNo }) => ({
            productName: String(quote['pname']),
            productUrl: '',
            listPrice: quote.sellPrice,
            productCount: itemNum,
            userSku: `SKU${quote.quoteItemInfoId}`,
            enquiryNo,
            quoteItemId: quote.quoteItemInfoId,
            oe: `OE${quote.quoteItemInfoId}`,
            spotDesc: '质保12个月',
            warehouseId: 'W1',
          })),
    )
    if (!productList.length) return refuse(40002, '请先选择报价')
    return {
      totalProductPrice: total(productList),
      productGroups: [group('华东汽配旗舰仓', productList)],
      userAddressInfo,
      traderId: 'T1',
      userId: user.accountId,
    }
  },
}
