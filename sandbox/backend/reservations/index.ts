/*
 * Serves the shop's bookings: their lists and details, creating, changing and cancelling them, the
 * calls that invite customers, and the settings. How full a slot is gets counted from the open
 * reservations at each request, so a new or cancelled booking changes it at once. A cancelled
 * reservation stays on record with a status of 90 and is left out of the counts. Each change also
 * adds a step to the history that the detail shows.
 */
import dayjs from 'dayjs'
import { customerRecords } from '../customers'
import { type Call, type Handlers, pageOf, refuse } from '../http'
import { customerBy, invitations, ordersOf, reservations, services, step } from './records'
import { configOf, configure, dayAhead, reservationTypes, slotsOf } from './slots'

type Reservation = (typeof reservations.all)[number]

const BASE = '/md-saas-customer-api/brand-shop/reserve'

/**
 * Returns the live entry, which is how saving a type's status takes effect.
 */
const typeOf = (type: string) => reservationTypes.find(({ code }) => code === type)
const isOpen = ({ status }: Reservation) => status !== 90
/**
 * Brings any time that dayjs can read into one form down to the minute, which the prefix test in
 * isOn needs.
 */
const startOf = ({ reserveTime }: Reservation) => dayjs(reserveTime).format('YYYY-MM-DD HH:mm')
/**
 * The prefix serves two purposes: '2027-01-05' matches the whole day, '2027-01-05 09:30' only what
 * starts at that minute. A missing or empty type matches all types.
 */
const isOn = (day: string, type?: string) => (one: Reservation) =>
  startOf(one).startsWith(day) && (!type || one.reserveType === type)

/**
 * The callback counts the open reservations of this type that start exactly with the slot. One at
 * 09:40 does not fill a slot that starts at 09:30.
 */
const slots = (type: string, day: string) =>
  slotsOf(
    type,
    day,
    (start) =>
      reservations.all.filter((one) => isOpen(one) && isOn(`${day} ${start}`, type)(one)).length,
  )

/**
 * The service names come in the order of the services, not in that of the reservation's codes, and
 * a code without a service is dropped.
 */
const row = (one: Reservation) => ({
  ...one,
  bizId: one.id,
  reserveTypeDesc: typeOf(one.reserveType)?.name,
  serviceType: services
    .filter(({ code }) => one.serviceTypeList.includes(code))
    .map(({ name }) => name),
})

/**
 * The orders are asked for twice: once by the phone number alone, and once with the ids tied to
 * this reservation. The userId is undefined if no customer has the number.
 */
const detail = (one: Reservation) => ({
  ...row(one),
  userId: customerBy(one.mobile)?.id,
  userChannel: 'zelvo',
  orderIdList: one.orderIdList,
  waitReserveOrder: ordersOf(one.mobile),
  reserveOrder: ordersOf(one.mobile, one.orderIdList),
  processViewList: one.steps,
})

function reserve({ body }: Call) {
  // The invitation's id is taken out, so that it is not stored with the reservation.
  const { waitReserveId, ...form } = body
  const start = dayjs(form.reserveTime)
  const slot = slots(form.reserveType, start.format('YYYY-MM-DD')).find(
    ({ startTime }) => startTime === start.format('HH:mm'),
  )
  // A time that is not exactly the start of a slot finds none and is refused like a full one.
  if (!slot || slot.reservedCount >= slot.totalCount) return refuse(4101, '该时段已约满')
  // Comes after the refusal, so that an invitation survives a booking that failed.
  invitations.remove(waitReserveId)
  // Bookings with orders attached count as the platform's, the others as the shop's own; the lists
  // are separated by this source. The orderIdList must be an array, even if empty.
  const source = form.orderIdList.length ? 'zelvo' : 'saas'
  const steps = [step('创建预约', waitReserveId ? '邀约成功' : '门店创建')]
  return reservations.add({ ...form, source, status: 10, steps }).id
}

/**
 * Modifying and cancelling both end here. The steps are merged last, so the newest one goes in
 * front of the old ones, and steps among the given fields cannot replace the history. The id must
 * exist.
 */
function change(id: unknown, fields: Partial<Reservation>, title: string) {
  const known = reservations.find(id)!
  Object.assign(known, fields, { steps: [step(title, '门店操作'), ...known.steps] })
}

/**
 * An invitation must belong to a known customer, since callers read the result without a check.
 */
const customerOf = ({ customerId }: (typeof invitations.all)[number]) =>
  customerRecords.find(customerId)!

/** The customers to call, and what becomes of the call. */
const invitationHandlers: Handlers = {
  [`GET ${BASE}/wait-reserve-list`]: (call) => {
    const { waitReserveStatus: state, mobile = '' } = call.query
    const found = invitations.all.filter(
      (task) =>
        (state === 'all' || task.state === state) && customerOf(task).phoneNumber.includes(mobile),
    )
    const { list, total } = pageOf(found, call, { firstPage: 1 })
    return {
      datas: list.map((task) => {
        const { name: userName, phoneNumber: phone, vehicleVos } = customerOf(task)
        // Only the first car is shown. A customer without one has an undefined plate and type.
        const [car] = vehicleVos
        const carPlate = car?.licensePlateNumberFlag
        return { taskId: task.id, userName, phone, carPlate, carType: car?.vehicleModel }
      }),
      total,
      optionList: [
        { name: '全部', value: 'all' },
        { name: '待邀约', value: 'new' },
        { name: '再次邀约', value: 'again' },
      ],
    }
  },
  [`GET ${BASE}/wait-reserve-detail`]: ({ query }) => {
    const task = invitations.find(query['taskId'])!
    const { id: userId, name: userName, phoneNumber: phone } = customerOf(task)
    const { waitReserveOrderList, ...group } = ordersOf(phone)
    // Status and type leave the order and come back as tags, the shape in which this detail gives
    // them.
    const waitingReservedList = waitReserveOrderList.map(({ status, orderType, ...one }) => ({
      ...one,
      tags: [status, orderType].map((text) => ({ properties: { text } })),
    }))
    return {
      userId,
      userName,
      phone,
      historyProcessList: task.steps,
      waitingReservedOrder: { ...group, waitingReservedList },
    }
  },
  [`GET ${BASE}/wait-reserve-delay-option-list`]: () => [
    { text: '明天再联系', value: 1, enable: true, defaultChoosed: true },
    { text: '一周后再联系', value: 7, enable: true },
    { text: '一个月后再联系', value: 30, enable: true },
    { text: '不再联系', value: 999, enable: false },
  ],
  // The number of days is only recorded in the step's title. The task stays in the list and moves
  // to the 'again' filter at once.
  [`POST ${BASE}/wait-reserve-delay`]: ({ body }) => {
    const task = invitations.find(body.taskId)!
    task.steps.unshift(step(`${body.delayDays}天后再联系`, body.remark))
    task.state = 'again'
  },
}

/** What the shop lets itself be booked for. */
const settingHandlers: Handlers = {
  [`GET ${BASE}/reserve-type-config`]: () =>
    reservationTypes.map(({ code, name, status }) => ({ code, name, status: String(status) })),
  [`POST ${BASE}/save-reserve-type-config`]: ({ body }) => {
    // Stored as it comes. The type lists test it for truth, so switching a type off takes the
    // number 0; the text '0' would count as on.
    typeOf(body.code)!.status = body.status
    return true
  },
  [`GET ${BASE}/reserve-time-config`]: ({ query }) => configOf(query['reserveType']!),
  [`POST ${BASE}/save-reserve-time-config`]: ({ body }) => {
    configure(body.reserveType, body.timeDayConfigList, body.deleteDateList)
    return true
  },
}

/** The platform's reservations of the shop, its own among them. */
export const reservationHandlers: Handlers = {
  [`GET ${BASE}/reserve-list`]: (call) => {
    const { reserveDate, reserveType, source, mobile = '', currentIndex } = call.query
    const found = reservations.all
      .filter((one) => isOpen(one) && one.source === source && one.mobile.includes(mobile))
      .filter(isOn(reserveDate!, reserveType))
    // This request calls its page currentIndex, so a copy of the call passes it on as pageNum and
    // leaves the original query alone.
    const page = { ...call, query: { ...call.query, pageNum: currentIndex! } }
    const { list, total } = pageOf(found, page, { firstPage: 1 })
    return { results: list.map(row), total }
  },
  [`GET ${BASE}/user-reserve-list`]: ({ query }) => {
    // Cancelled reservations are included here, unlike in the day's list.
    const own = reservations.all.filter(({ mobile }) => mobile === query['mobile'])
    const ofFamily = (family: string) => own.filter(({ source }) => source === family).map(row)
    return { saasReserveList: ofFamily('saas'), zelvoReserveList: ofFamily('zelvo') }
  },
  [`GET ${BASE}/reserve-detail`]: ({ query }) => {
    const known = reservations.find(query['bizId'])
    return known ? detail(known) : refuse(4104, '预约不存在')
  },
  [`POST ${BASE}/create-reserve`]: reserve,
  // The bizId only finds the record; taking it out of the form keeps it from being written into
  // it.
  [`POST ${BASE}/modify-reserve`]: ({ body: { bizId, ...form } }) =>
    change(bizId, form, '修改预约'),
  [`POST ${BASE}/cancel-reserve`]: ({ body }) => change(body.bizId, { status: 90 }, '取消预约'),

  [`GET ${BASE}/user-info`]: ({ query }) => {
    const known = customerBy(query['mobile'])
    // An unknown number is answered with null, not with a refusal.
    if (!known) return null
    const { id: userId, name: userName, phoneNumber } = known
    return {
      userId,
      userName,
      userChannel: 'zelvo',
      waitReserveOrder: ordersOf(phoneNumber),
    }
  },
  'GET /md-saas-customer-api/saas-shop-mobile/vehicle/get-user-all-car': ({ query }) =>
    customerBy(query['mobile'])?.vehicleVos.map((car, index) => ({
      carId: car.id,
      carPlate: car.licensePlateNumberFlag,
      vehicle: car.vehicleModel,
      brand: car.brandType,
      iconUrl: car.carPhoto,
      defaultCar: !index,
    })),
  [`GET ${BASE}/get-reserve-type`]: () => reservationTypes.filter(({ status }) => status),
  [`GET ${BASE}/get-service-type`]: () => services,
  // The added 1 makes both ends count: the same start and end date gives one day.
  [`GET ${BASE}/get-reserve-time`]: ({ query: { reserveType, startDate, endDate } }) =>
    Array.from({ length: dayjs(endDate).diff(startDate, 'day') + 1 }, (_, index) => ({
      yearDay: dayAhead(index),
      timeIntervalList: slots(reserveType!, dayAhead(index)),
    })),

  [`GET ${BASE}/reserve-type-count`]: ({ query }) => {
    // Called without a type it counts them all, so the total can exceed the sum of the rows when a
    // type that is switched off still has bookings.
    const count = (type?: string) =>
      reservations.all.filter((one) => isOpen(one) && isOn(query['reserveDate']!, type)(one)).length
    return [
      { reserveType: '', reserveTypeDesc: '全部', count: count() },
      ...reservationTypes
        .filter(({ status }) => status)
        .map(({ code, short }) => ({
          reserveType: code,
          reserveTypeDesc: short,
          count: count(code),
        })),
    ]
  },
  [`GET ${BASE}/reserve-dashboard`]: ({ query }) => {
    const type = query['reserveType']!
    // Car washes are shown for five days ahead, other types for ten, today being dayAhead(0) if
    // that offset means no shift.
    return Array.from({ length: type === 'CarWash' ? 5 : 10 }, (_, index) => {
      const day = dayAhead(index)
      // The maximum keeps a slot at 0 when it holds more bookings than its present capacity, so it
      // cannot lower the day's remainCount.
      const intervalList = slots(type, day).map(({ startTime, totalCount, reservedCount }) => ({
        startTime,
        totalCount,
        remainCount: Math.max(0, totalCount - reservedCount),
      }))
      // For dayjs Sunday is 0, which becomes 7 here, so weekdays run from 1 to 7. Bookings are
      // summed from the slots again because intervalList keeps only what remains.
      return {
        id: index,
        date: day,
        weekDay: dayjs(day).day() || 7,
        intervalList,
        reserveCount: slots(type, day).reduce((sum, { reservedCount }) => sum + reservedCount, 0),
        remainCount: intervalList.reduce((sum, { remainCount }) => sum + remainCount, 0),
      }
    })
  },
  ...invitationHandlers,
  ...settingHandlers,
}
