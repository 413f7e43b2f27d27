/*
 * Answers the platform's requests about cars in the shop: the dashboard, the details, each change
 * of state, the queue settings and the bindings of orders. Arrivals store only the ids of customer
 * and car, so replies are joined with the customer records each time. Handlers change the shared
 * records in place, which is how a dispatch or a departure shows up on the next dashboard.
 * Requests with a recId go through findArrival, which creates an arrival for an id it doesn't
 * know.
 */
import dayjs from 'dayjs'
import { user } from '../../hosts/shop'
import { customerRecords } from '../customers'
import { type Call, envelope, type Handlers } from '../http'
import { orderRecords } from '../orders/records'
import { ofShop } from '../platformShop'
import {
  type Arrival,
  arrivalRecords,
  bind,
  bindingOf,
  findArrival,
  queueTypes,
  unbind,
} from './records'

export { bindingOf } from './records'

const BASE = '/md-saas-customer-api'
/**
 * The dashboard reports its counts in this order.
 */
const states = ['InTheLine', 'Working', 'Finished', 'ClosedLeave']

/**
 * The owner must exist, but the car can be missing: when a plate is registered to another
 * customer, it leaves the former owner's list while older arrivals still point there. Callers
 * therefore have to cope with an undefined car.
 */
function carOf({ customerId, carId }: Arrival) {
  const owner = customerRecords.find(customerId)!
  const car = owner.vehicleVos.find(({ id }) => id === carId)
  return { owner, car }
}

/**
 * Also names queues that are closed, since lines of such a type may still exist. An unknown type
 * would throw.
 */
const nameOf = (type: string) =>
  queueTypes.find(({ bayNumberType }) => bayNumberType === type)!.bayNumberName
/**
 * Splits the minutes, so 125 becomes 2 hours and 5 minutes. The stored number doesn't grow by
 * itself.
 */
const stay = ({ since }: Arrival) => ({
  durationOfHour: Math.floor(since / 60),
  durationOfMinute: since % 60,
})

/** As lists have it: with an offset. */
const offsetTime = (minutes: number) =>
  dayjs().subtract(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss.SSSZZ')

function row(one: Arrival, shownType?: string) {
  const { owner, car } = carOf(one)
  const isQueuing = one.state === 'InTheLine'
  // A waiting car shows only the lines it hasn't been called from; afterwards all of them are
  // shown.
  const lines = one.lines.filter(({ isReceived }) => !isQueuing || !isReceived)
  // The queue being looked at is preselected if the car stands in it, otherwise the first line
  // left.
  const shown = lines.find(({ type }) => type === shownType) ?? lines[0]
  return {
    recId: one.id,
    carPlate: car?.licensePlateNumberFlag,
    carType: car?.vehicleModel,
    brandIconUrl: car?.carPhoto,
    customerName: owner.name,
    customerTel: owner.phoneNumber,
    createdTime: offsetTime(one.since),
    ...stay(one),
    leaveTime: isQueuing || one.state === 'Working' ? null : offsetTime(5),
    bayNumberInfo: lines.map((line) => ({
      bayNumberId: line.id,
      bayNumberType: line.type,
      bayNumber: line.number,
      ...stay(one),
      bayNumberTypeName: nameOf(line.type),
      keepBayNumber: line.isKept,
      defaultChoose: line === shown,
    })),
  }
}

const isIn = (type: string) => (one: Arrival) => one.lines.some((line) => line.type === type)

/**
 * Narrows by day and search word first and derives both the counts and the list from that result.
 * The status and queue chosen affect the list alone, so the other counts stay put while somebody
 * switches between them. Days are compared as YYYY-MM-DD text, which sorts by date.
 */
function dashboard({ body }: Call) {
  const { queryKeyWord: word = '', statusKey, bayNumberType, startDate } = body
  const found = arrivalRecords.all.filter((one) => {
    const { owner, car } = carOf(one)
    const day = dayjs().subtract(one.since, 'minute').format('YYYY-MM-DD')
    const texts = [owner.phoneNumber, car?.licensePlateNumberFlag, ...one.orders]
    return day >= startDate && texts.some((text) => text?.includes(word))
  })
  const inState = (state: string) => found.filter((one) => one.state === state)
  // Closed queues get no tag. A car counts once for every queue it stands in, so the tags can add
  // up to more than the cars waiting: the three samples in line give 2, 2 and 1.
  const tagList = queueTypes
    .filter(({ status }) => status)
    .map(({ bayNumberType: key, bayNumberName: name }) => ({
      key,
      bayNumberType: key,
      name,
      count: inState('InTheLine').filter(isIn(key)).length,
    }))
  return {
    statusInfo: states.map((key) => ({
      key,
      count: String(inState(key).length),
      tagList: key === 'InTheLine' ? tagList : null,
    })),
    receiveList: inState(statusKey)
      .filter((one) => !bayNumberType || isIn(bayNumberType)(one))
      .map((one) => row(one, bayNumberType)),
  }
}

function detail(one: Arrival) {
  const { owner, car } = carOf(one)
  // Serves as both creation and acceptance time. Dispatching sets since to 0, which moves both to
  // the present.
  const time = dayjs().subtract(one.since, 'minute').format('YYYY-MM-DD HH:mm:ss')
  const isReceived = one.state !== 'InTheLine'
  return {
    recId: one.id,
    status: one.state,
    createTime: time,
    ...stay(one),
    acceptTime: isReceived ? time : null,
    dispatch: isReceived ? { employeeList: [{ employeeName: user.name, employeeId: '1' }] } : null,
    recCar: car && { ...car, bizId: car.id, carType: car.vehicleModel, carIcon: car.carPhoto },
    recUser: { userId: owner.id, userName: owner.name, userTel: owner.phoneNumber },
    bayNumbers: one.lines.map(({ id, type, number, isReceived: isOver }) => ({
      id,
      bayNumberTypeName: nameOf(type),
      bayNumber: number,
      status: isOver ? '1' : '0',
    })),
    orderList: one.platformOrders,
    bindSaaSOrder: one.orders.join(),
    cancelReason: one.reason,
  }
}

const checks = [
  {
    categoryName: '快速车检',
    showStyle: 'ReportStyle',
    reportStyleData: { normal: 12, abnormal: 2, noNeed: 3 },
    operate: 'ROUTE',
    routeToUrl: '/car-check',
  },
]

/**
 * Picks the arrival's own lines among the ids sent; ids of other arrivals have no effect.
 */
const linesOf = ({ body }: Call) =>
  findArrival(body.recId).lines.filter(({ id }) => body.bayNumberIds.includes(id))

/** The platform's records of the cars that have come to the shop. */
export const arrivals: Handlers = {
  [`POST ${BASE}/receive/record/dashboard`]: dashboard,
  ...ofShop({
    'POST /cl-bff-shop-sale/saas/record/detail': ({ body }) => detail(findArrival(body.recId)),
  }),
  [`GET ${BASE}/saas-shop-mobile/car-check/rec-check-list`]: () => ({ checkItems: checks }),
  [`POST ${BASE}/receive/record/dispatch-to-receive`]: (call) => {
    const one = findArrival(call.body.recId)
    // The stay is counted anew from the dispatch. Lines that weren't named remain unreceived.
    Object.assign(one, { state: 'Working', since: 0 })
    for (const line of linesOf(call)) line.isReceived = true
    return true
  },
  [`POST ${BASE}/receive/record/retain-bay-numbers`]: (call) => {
    for (const line of linesOf(call)) line.isKept = true
    return true
  },
  // Any operation other than COMPLETE_WITH_DELIVERY closes the visit as ClosedLeave. The reply is
  // an envelope because it needs a message of its own instead of the standard one.
  [`POST ${BASE}/receive/record/operation`]: ({ body }) => {
    const isDone = body.operation === 'COMPLETE_WITH_DELIVERY'
    const state = isDone ? 'Finished' : 'ClosedLeave'
    Object.assign(findArrival(body.recId), { state, reason: body.extParams?.[0].value })
    return envelope({ code: 10000, message: isDone ? '取车成功' : '离店成功', data: true })
  },
  // Writes into the customer's own car record, so the change shows wherever that car appears. The
  // car must still be with this customer.
  [`POST ${BASE}/saas-shop-mobile/vehicle/update-vehicle-for-receive`]: ({ body }) =>
    void Object.assign(carOf(findArrival(body.recId)).car!, body),

  [`POST ${BASE}/receive/order/has-bind`]: ({ body }) => bindingOf(String(body.orderId)),
  // Offers cars that wait or are being worked on and match by plate or by phone. The sort is
  // stable, so apart from the exact plate coming first, the order of the records is kept.
  [`GET ${BASE}/receive/order/receive-by-order`]: ({ query: { carPlate, userTel } }) =>
    arrivalRecords.all
      .filter(({ state }) => ['InTheLine', 'Working'].includes(state))
      .map((one) => ({ one, ...row(one) }))
      .filter((found) => found.carPlate === carPlate || found.customerTel === userTel)
      // The car itself comes before the customer's others.
      .sort((a, b) => Number(b.carPlate === carPlate) - Number(a.carPlate === carPlate))
      .map(({ one, recId, carPlate: plate, customerName, customerTel, createdTime }) => ({
        recId,
        carPlate: plate,
        customerName,
        customerTel,
        status: one.state === 'InTheLine' ? '0New' : '1Working',
        createdTime,
        employeeName: one.state === 'InTheLine' ? [] : [user.name],
        today: dayjs().isSame(createdTime, 'day'),
      })),
  // An orderType of 1 puts the order among the platform's; any other value makes it one of the
  // shop's own.
  [`POST ${BASE}/receive/order/bind`]: ({ body }) =>
    bind(String(body.orderId), body.recId, body.orderType === 1),
  [`POST ${BASE}/receive/order/unbind`]: ({ body }) => {
    unbind(String(body.orderId), body.recId)
    return true
  },

  [`GET ${BASE}/saas-shop-mobile/welcome/get-bay-number-type`]: () => queueSettings,
  // Changes the shared queue types themselves, so a queue closed here loses its dashboard tag at
  // once. Each type sent must be a known one.
  [`POST ${BASE}/saas-shop-mobile/welcome/save-bay-number-type`]: ({ body }) => {
    for (const { bayNumberType, status } of body.bayNumberTypeList) {
      const known = queueTypes.find((type) => type.bayNumberType === bayNumberType)!
      known.status = status
    }
    queueSettings.customerLineUp = body.customerLineUp
  },
}

/**
 * Holds the same array as queueTypes, not a copy. Handlers above may refer to it because they run
 * after the module has loaded.
 */
const queueSettings = { bayNumberTypeList: queueTypes, customerLineUp: true }

/** The store backend's part: the shop's own orders of an arrival. */
export const arrivalOrders: Handlers = {
  'POST /api/store-saas-order/order/workOrder/queryOrderByIdLists': ({ body }) => {
    // Keeps the order of the records, not that of the ids asked for, and drops unknown ids
    // silently.
    const serviceOrderList = orderRecords.all.filter(({ id }) => body.orderIds.includes(id))
    // One order in INIT or EDITING is enough to hold the car back; with no orders found the answer
    // is true.
    const isCanPickCar = serviceOrderList.every(
      ({ status }) => !['INIT', 'EDITING'].includes(status),
    )
    return { serviceOrderList, isCanPickCar }
  },
}
