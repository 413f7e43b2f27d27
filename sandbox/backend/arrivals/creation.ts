/*
 * Takes a car in: recognises the customer by phone number, ties the car to that customer, then
 * opens an arrival with its queue numbers and binds orders and a reservation to it. The customer
 * step comes first, because creating an arrival takes both ids as given. All of it changes records
 * shared with the other modules.
 */
import { customerRecords } from '../customers'
import type { Handlers } from '../http'
import { customerBy, reservations } from '../reservations/records'
import { arrivalRecords, bind, lineIn, queueTypes } from './records'

const BASE = '/md-saas-customer-api'

type Car = (typeof customerRecords.all)[number]['vehicleVos'][number]

let lastVisit = 720

/** Customers and cars as they come; the platform learns of new ones. */
export const arrivalCreation: Handlers = {
  [`GET ${BASE}/receive/record/get-bay-number-type`]: () => queueTypes,
  // An unknown number yields no customer. Car ids go out as bizId.
  [`GET ${BASE}/saas-shop-mobile/customer/get-customer-for-receive`]: ({ query: { mobile } }) => {
    const known = customerBy(mobile)
    return (
      known && {
        customer: { name: known.name, mobile, bizId: known.id },
        vehicleList: known.vehicleVos.map((car) => ({ ...car, id: undefined, bizId: car.id })),
      }
    )
  },
  [`POST ${BASE}/saas-shop-mobile/customer/update-customer-vehicle-cl-association-for-receive`]: ({
    body,
  }) => {
    const { name, mobile, plateNoFlag: plate } = body
    const owner =
      customerBy(mobile) ?? customerRecords.add({ name, phoneNumber: mobile, vehicleVos: [] })
    const isIt = (car: Car) => car.licensePlateNumberFlag === plate
    const former = customerRecords.all.find(({ vehicleVos }) => vehicleVos.some(isIt))
    // A known plate keeps its stored car and id, whichever customer has it; the body's details are
    // used only for a new one.
    const car = former?.vehicleVos.find(isIt) ?? { ...body, id: `P${plate}` }
    // Taking the car away before adding it keeps it with one customer, and prevents a duplicate
    // when the owner stays the same.
    if (former) former.vehicleVos = former.vehicleVos.filter((one) => one !== car)
    owner.vehicleVos.push(car)
    return { customerBizId: owner.id, vehicleBizId: car.id }
  },
  [`POST ${BASE}/receive/record/create`]: ({ body }) => {
    const { orderId, orderIdList = [], reserveId, orderPlatformType } = body
    const { bayNumberTypeList, carId, customerId } = body
    const id = `DD${++lastVisit}`
    // Must precede the calls of bind, which look the arrival up by id and would otherwise create
    // another one under it.
    arrivalRecords.all.unshift({
      id,
      state: orderId ? 'Working' : 'InTheLine',
      since: 0,
      customerId,
      carId,
      orders: [],
      platformOrders: [],
      lines: bayNumberTypeList.map((type: string) => lineIn(type)),
    })
    if (orderId) bind(String(orderId), id, orderPlatformType === 1)
    // Reservations know orders by the digits of their whole numbers.
    for (const digits of orderIdList) bind(String(digits).replace(/^202701/, ''), id, true)
    // Without a matching reservation, the values go into a throwaway object.
    Object.assign(reservations.find(reserveId) ?? {}, { status: 100, receiveId: id })
    return id
  },
}
