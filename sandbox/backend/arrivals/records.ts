/*
 * Holds the arrivals and the map that tells which one an order belongs to. The listed arrivals are
 * built while the module loads, from the customers' cars, and the map is then filled from them.
 * Afterwards bind and unbind keep the map and the order lists of the arrivals in step, so changes
 * should go through them. An arrival that nobody listed is made on first lookup and kept apart,
 * which leaves it findable but off the dashboard.
 */
import { customerRecords } from '../customers'
import { orderRecords } from '../orders/records'
import { records } from '../records'

/** The queues that the shop may offer; the platform's own stays open. */
export const queueTypes = [
  { id: 1, bayNumberType: 'Maintain', bayNumberName: '保养', status: 1, canClose: true },
  { id: 2, bayNumberType: 'CarWash', bayNumberName: '洗车', status: 1, canClose: true },
  { id: 3, bayNumberType: 'InTheLine', bayNumberName: '轮胎', status: 1, canClose: false },
  { id: 4, bayNumberType: 'Painting', bayNumberName: '钣喷', status: 0, canClose: true },
]

interface Line {
  id: string
  type: string
  number: string
  isReceived: boolean
  isKept?: boolean
}

export interface Arrival {
  id: string
  state: 'InTheLine' | 'Working' | 'Finished' | 'ClosedLeave'
  customerId: string
  carId: string
  /** So many minutes ago. */
  since: number
  lines: Line[]
  /** The shop's own. */
  orders: string[]
  platformOrders: { orderId: string; orderNo: string; status: string }[]
  reason?: string
}

/**
 * Taken once at load, so arrival can be used only with plates that customers had by then.
 */
const cars = customerRecords.all.flatMap(({ id: customerId, vehicleVos }) =>
  vehicleVos.map(({ id: carId, licensePlateNumberFlag: plate }) => ({ customerId, carId, plate })),
)

let lastNumber = 10

/**
 * One counter serves all queues, and the letter comes from the type: the first line is M011 with
 * the id L11, and a car wash after it would be C012.
 */
export function lineIn(type: string, isReceived = false): Line {
  const number = `${type[0]}0${++lastNumber}`
  return { id: `L${lastNumber}`, type, number, isReceived }
}

/**
 * Lower ids came earlier: 717 arrived (720 - 717) × 12 = 36 minutes ago, 711 came 108 minutes ago.
 * The default line is created even when more replaces it, so it uses up a number.
 */
function arrival(id: number, state: Arrival['state'], plate: string, more?: Partial<Arrival>) {
  const { customerId, carId } = cars.find((car) => car.plate === plate)!
  return {
    id: `DD${id}`,
    state,
    customerId,
    carId,
    since: (720 - id) * 12,
    lines: [lineIn('Maintain', state !== 'InTheLine')],
    orders: [],
    platformOrders: [],
    ...more,
  }
}

export const platformOrder = (orderId: string, status = '待安装') => ({
  orderId,
  orderNo: `ZL202701${orderId}`,
  status,
})

/**
 * Listed from the newest to the oldest, as new arrivals are put in front. Cars of customers from
 * 510 on get two finished visits each: 700 and 699 for the first, 698 and 697 for the second.
 */
export const arrivalRecords = records<Arrival>([
  arrival(717, 'InTheLine', '沪B5T901'),
  arrival(716, 'InTheLine', '苏E90P17', {
    lines: [{ ...lineIn('Maintain'), isKept: true }, lineIn('CarWash'), lineIn('InTheLine')],
  }),
  arrival(715, 'InTheLine', '沪C3M688', { lines: [lineIn('CarWash')] }),
  // It stays for a repair.
  arrival(714, 'Working', '沪AD12345', {
    since: 2 * 24 * 60,
    lines: [lineIn('Maintain', true), lineIn('CarWash')],
    orders: ['721', '722'],
    platformOrders: [platformOrder('88008'), platformOrder('88009', '已安装')],
  }),
  arrival(713, 'Working', '沪A8K326', { orders: ['711', '719'] }),
  arrival(712, 'Working', '浙F77K20'),
  arrival(711, 'ClosedLeave', '沪A8K326', { reason: '客户咨询' }),
  ...cars
    .filter(({ customerId }) => Number(customerId) >= 510)
    .flatMap(({ plate }, index) =>
      [0, 1].map((visit) => arrival(700 - index * 2 - visit, 'Finished', plate)),
    ),
])

/** The arrivals that orders belong to, where it isn't one that only they have; null: to none yet. */
const bindings = new Map<string, string | null>([
  ['715', null],
  ['88003', null],
])
// Has to run after the arrivals are built. Orders that end up in neither the map's seeds nor a
// list fall back to an arrival under their own number.
for (const { id, orders, platformOrders } of arrivalRecords.all) {
  for (const orderId of [...orders, ...platformOrders.map((order) => order.orderId)]) {
    bindings.set(orderId, id)
  }
}

/** Those that stand on no list: each is there as soon as somebody looks at it. */
const others = records<Arrival>([])

export function findArrival(recId: unknown): Arrival {
  const known = arrivalRecords.find(recId) ?? others.find(recId)
  if (known) return known
  // Without its two-letter prefix the id is read as an order's number, whose plate is used if that
  // order exists. The order is attached only while the map says nothing about it, so one that was
  // unbound doesn't come back.
  const id = String(recId).slice(2)
  const { licensePlateNo } = orderRecords.find(id) ?? {}
  const made = arrival(Number(id), 'Working', String(licensePlateNo ?? '沪A8K326'), {
    since: 30,
    orders: orderRecords.find(id) && bindings.get(id) === undefined ? [id] : [],
  })
  // Keeping the new arrival means that the next lookup returns the same object, with any changes
  // made to it.
  others.all.push(made)
  return made
}

/**
 * A snapshot of the orders present at load, which lets isUnbound tell them from orders opened
 * later.
 */
const begunBefore = new Set(orderRecords.all.map(({ id }) => id))

/** An order that is opened now belongs to no visit, until somebody binds it. */
const isUnbound = (orderId: string) =>
  bindings.get(orderId) === null ||
  (!bindings.has(orderId) && orderRecords.find(orderId) && !begunBefore.has(orderId))

const words = { InTheLine: '排队中', Working: '已在店', Finished: '已离店', ClosedLeave: '已离店' }

export function bindingOf(orderId: string) {
  if (isUnbound(orderId)) return null
  // An order without an entry gets the arrival under its own number: 730 leads to DD730, which
  // findArrival makes if needed.
  const recId = bindings.get(orderId) ?? `DD${orderId}`
  const { state } = findArrival(recId)
  return { recId, recStatus: state, recStatusDesc: words[state] }
}

/**
 * Adds the order to the new arrival without removing it from an earlier one, so unbind it first
 * when it moves.
 */
export function bind(orderId: string, recId: string, isPlatform: boolean) {
  const found = findArrival(recId)
  bindings.set(orderId, recId)
  if (isPlatform) found.platformOrders.push(platformOrder(orderId))
  else found.orders.push(orderId)
}

export function unbind(orderId: string, recId: string) {
  const found = findArrival(recId)
  // Null has to be stored rather than the entry deleted: with no entry, an order from before the
  // start would lead to an arrival of its own again.
  bindings.set(orderId, null)
  // The caller doesn't say which kind of order it is, so both lists are filtered.
  found.orders = found.orders.filter((id) => id !== orderId)
  found.platformOrders = found.platformOrders.filter((order) => order.orderId !== orderId)
}
