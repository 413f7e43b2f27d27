import { car, plate, user } from '../hosts/shop'
import { bindingOf } from './arrivals'
import { type Handlers, insist, pageOf, refuse } from './http'
import { constructionNo, newId, timeAgo } from './orders/order'
import { platformOrders as constructed } from './orders/records'
import { orderView } from './orders/views'
import { photosOf } from './photos'
import { ofShop } from './platformShop'
import { records } from './records'
import { compensationOf } from './stockTaking'

type State = 'waitingSign' | 'waitingInstall' | 'installed' | 'canceled'

const states: Record<State, string> = {
  waitingSign: '待收货',
  waitingInstall: '待安装',
  installed: '已安装',
  canceled: '已取消',
}

const line = (type: 1 | 2, name: string, price: number, num = 1) => ({
  skuId: `PT-${name.length}${price}`,
  type,
  name,
  price,
  num,
})
const oil = line(1, '全合成机油 5W-30 4L', 268)
const oilChange = line(2, '更换机油机滤', 80)
const tires = line(1, '静音舒适轮胎 205/55R16', 429, 2)
const fitting = line(2, '轮胎安装与动平衡', 35, 2)

const items = {
  goods: { packageItem: [], commodityItem: [tires], serviceItem: [] },
  services: { packageItem: [], commodityItem: [tires], serviceItem: [fitting] },
  packed: {
    packageItem: [{ ...line(1, '小保养套餐', 328), children: [oil, oilChange] }],
    commodityItem: [],
    serviceItem: [],
  },
}

const order = (id: number, state: State, fields: object = {}) => ({
  id: String(id),
  state,
  isPaid: true,
  isShopInventory: false,
  items: items.services as { [list in keyof typeof items.packed]: object[] },
  /** Numbers of parcels that the shop has yet to sign for, and of the others. */
  parcels: [] as string[],
  signed: [] as string[],
  /** What the host's cashier does, where it isn't simply paid. */
  cashier: undefined as 'closed' | 'open' | undefined,
  isDispatched: true,
  isChecked: false,
  related: [] as string[],
  orderTime: timeAgo(id - 88000),
  ...fields,
})

const orders = records([
  order(88001, 'waitingSign', {
    parcels: ['SF1402789014K7Q', 'SF1402789029M2X', 'YT88301200467310'],
    related: ['88002', '88003'],
  }),
  order(88002, 'waitingSign', { items: items.goods, isShopInventory: true }),
  order(88003, 'waitingInstall', { items: items.packed, isDispatched: false }),
  order(88004, 'waitingInstall', { isPaid: false }),
  order(88005, 'waitingInstall', { isPaid: false, cashier: 'closed' }),
  order(88006, 'waitingInstall', { isPaid: false, cashier: 'open' }),
  order(88007, 'waitingInstall', { related: ['88008'] }),
  order(88008, 'waitingInstall'),
  order(88009, 'installed'),
  order(88010, 'installed', { isChecked: true }),
  order(88011, 'canceled', { items: items.goods }),
  ...Array.from({ length: 24 }, (_, index) => order(88020 + index, 'installed')),
])

type PlatformOrder = (typeof orders.all)[number]

/** Other features speak of orders that are on no list here. */
const find = (id: unknown) => orders.find(id) ?? order(Number(id) || 88099, 'installed')

const orderNo = ({ id }: PlatformOrder) => `ZL202701${id}`
const payment = ({ isPaid }: PlatformOrder) => (isPaid ? '已付款' : '未付款')
const linesOf = ({ items: { packageItem, commodityItem, serviceItem } }: PlatformOrder) =>
  [...packageItem, ...commodityItem, ...serviceItem] as ReturnType<typeof line>[]
const priceOf = (one: PlatformOrder) =>
  linesOf(one).reduce((sum, { price, num }) => sum + price * num, 0)

const row = (one: PlatformOrder) => ({
  orderId: one.id,
  orderNo: orderNo(one),
  status: { canceled: '7Canceled', installed: '3Installed' }[one.state as string] ?? '2Shipped',
  statusValue: states[one.state],
  payStatusValue: payment(one),
  isShopInventory: one.isShopInventory,
  orderItems: linesOf(one).map(({ name, num }) => `${name} x${num}`),
  orderDatetime: one.orderTime,
  sumMoney: priceOf(one),
})

export const platformOrder = (id: unknown) => row(find(id))

export function installOrder(id: unknown) {
  find(id).state = 'installed'
}

export const installedOrders = () =>
  orders.all.filter(({ state }) => state === 'installed').map(row)

/** The shop has agreed to what it gets for the order. */
export function checkOrder(number: unknown) {
  const one = orders.all.find((known) => orderNo(known) === number)
  if (one) one.isChecked = true
}

const detail = (one: PlatformOrder) => ({
  orderNo: orderNo(one),
  orderStatus: states[one.state],
  orderStatusVal: states[one.state],
  orderPaymentVal: payment(one),
  isShopInventory: one.isShopInventory,
  orderCar: {
    plateNumber: plate,
    buyerName: '张先生',
    buyerTel: btoa(car.customerPhone),
    carIcon: car.brandUrl,
    carInfo: '北辰 S5 1.5T 2021年产',
  },
  orderItems: one.items,
  orderPhotos: photosOf(one.id),
  orderBindReceive: {
    recId: bindingOf(one.id)?.recId,
    recStatus: bindingOf(one.id)?.recStatusDesc,
  },
  orderButtonResponse: {
    showSignForButton: one.state === 'waitingSign',
    showInstallButton: one.state === 'waitingInstall' && one.isPaid,
    showAatheringAndInstallButton: one.state === 'waitingInstall' && !one.isPaid,
    showReconfirmationButton: one.state === 'installed' && !one.isChecked,
    showFinalStatementButton: one.state === 'installed' && one.isChecked,
  },
  orderBase: {
    orderChannel: '自营商城',
    status: states[one.state],
    orderDatetime: one.orderTime,
    deliveryStatus: one.state === 'waitingSign' ? '已发货' : '已签收',
    deliveryCode: [...one.parcels, ...one.signed],
    relationOrder: one.related,
  },
  orderPayment: one.isPaid
    ? { method: '微信支付', payToCpDate: one.orderTime, payInfo: `420000${one.id}202701` }
    : {},
  orderMoney: {
    orderPrice: priceOf(one),
    productPrice: priceOf(one),
    servicePrice: 0,
    carriagePrice: 0,
    reducedPrice: 0,
  },
})

function sign(one: PlatformOrder, numbers = one.parcels) {
  insist(
    numbers.every((number) => one.parcels.includes(number)),
    '没有找到该物流单号',
  )
  one.signed.push(...numbers)
  one.parcels = one.parcels.filter((number) => !numbers.includes(number))
  if (!one.parcels.length) one.state = 'waitingInstall'
}

function dispatchState(one: PlatformOrder) {
  const construction = constructed.find(one.id)
  if (construction) return orderView(construction).assignStatus
  return one.isDispatched ? 'ASSIGN_OK' : 'ASSIGN_NOT'
}

const parcelLog = (company = '') =>
  ['已签收', '派送中', '已揽收'].map((step, place) => ({
    description: `${company}${step}`,
    createTime: timeAgo(place * 20),
    deliveryInfo: place === 1 && {
      deliveries: [{ context: '快件到达上海浦东营业点', time: timeAgo(22) }],
    },
  }))

const SIGN = '/mkt-shop-order-write/order/delivery'

/** The platform's orders that the shop carries out. */
export const platformOrders: Handlers = {
  'POST /cl-bff-shop-sale/saas/order/get-order-list': (call) => {
    const { queryType, orderNo: number, userTel, productName } = call.body
    const isFound = (one: PlatformOrder) =>
      (!queryType || one.state === queryType) &&
      (!number || orderNo(one) === number) &&
      (!userTel || car.customerPhone.includes(userTel)) &&
      (!productName || linesOf(one).some(({ name }) => name.includes(productName)))
    return pageOf(orders.all.filter(isFound).map(row), call)
  },
  'POST /cl-bff-shop-sale/saas/order/detail': ({ body }) => detail(find(body.orderId)),
  ...ofShop({
    'POST /mkt-shop-order-read/order/delivery/get-delivery-code': ({ body }) => {
      const { parcels, signed } = find(body.orderId)
      return { notSigned: parcels, signed }
    },
    [`POST ${SIGN}/batch/sign-order-by-delivery-code`]: ({ body }) =>
      sign(find(body.orderId), body.deliveryCodeList),
    [`POST ${SIGN}/sign-order-by-order-id`]: ({ body }) => sign(find(body.orderId)),
    [`POST ${SIGN}/sign-order-by-delivery-code`]: ({ body }) => {
      const one = orders.all.find(({ parcels }) => parcels.includes(body.deliveryCode))
      if (!one) return refuse(20404, '没有找到该物流单号')
      sign(one, [body.deliveryCode])
      return '物流签收成功'
    },

    'POST /mkt-shop-order-read/order-read/pay/get-pay-token': ({ body }) => ({
      cashierUrl: `/cashier?${find(body.orderIds[0]).cashier ?? ''}`,
    }),
    'POST /mkt-shop-order-write/v1/shop-order/batch-install-order': ({ body }) => {
      for (const { orderId } of body.orders) {
        installOrder(orderId)
        Object.assign(compensationOf(orderId) ?? {}, { omsOrderStatus: '3Installed' })
      }
      return { success: true, message: '' }
    },
  }),

  'POST /shop-order/orderPay/query-order-trade-info': ({ body }) => {
    const one = find(body.orderId)
    const isOpen = one.cashier === 'open'
    if (!isOpen) one.isPaid = true
    Object.assign(compensationOf(body.orderId) ?? {}, { omsPayStatus: '2Paid' })
    return { isPaySuccess: !isOpen, keepWaiting: isOpen }
  },

  'GET /mkt-shop-order-read/order/tms/:id': ({ query }) => {
    const { parcels, signed } = find(query['id'])
    return [...parcels, ...signed].map((deliveryCode) => ({
      deliveryCode,
      deliveryCompany: deliveryCode.startsWith('SF') ? '顺达快递' : '远途快递',
    }))
  },
  'POST /mkt-shop-order-read/order/tms/infos': ({ body }) => parcelLog(body.deliveryCompany),
}

/** The store backend's part: who does the work. */
export const platformConstruction: Handlers = {
  'POST /api/store-saas-order/feign/serviceWork/getDetailByOrderNo': ({ body }) => {
    const one = orders.all.find((known) => orderNo(known) === body.orderNo)
    return { assignStatus: one ? dispatchState(one) : 'ASSIGN_OK' }
  },
  'POST /api/store-saas-order/order/service/work/midAdd': ({ body }) => {
    const { orderId: id, orderItems, ...customer } = body
    if (!constructed.find(id)) {
      constructed.all.unshift({
        id,
        serviceOrderNo: body.orderNo,
        serviceOrderTypeCode: 'MID',
        status: 'INIT',
        customerName: customer.customerName,
        licensePlateNo: customer.licensePlateNo,
        goods: [],
        extraAmount: 0,
        reduceAmount: 0,
        payedAmount: 0,
        createTime: timeAgo(),
        createUserName: user.name,
        services: orderItems.map(({ pid, name }: { pid: string; name: string }) => ({
          id: newId(),
          goodsId: pid,
          name,
          price: 0,
          quantity: 100,
          discountAmount: 0,
          assignees: [],
        })),
      })
    }
    return { serviceOrderId: id, serviceWorkNo: constructionNo(id) }
  },
  'POST /api/store-saas-order/order/service/work/delete': () => null,
}
