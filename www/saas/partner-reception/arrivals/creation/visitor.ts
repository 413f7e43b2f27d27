import type { ArrivalCar } from '@saas/customers/car-choice/ChooseArrivalCarList.vue'
import { newCar } from '@saas/customers/car/api'
import type { Id } from '@saas/frame/types'
import { given } from '@saas/frame/utils/given'
import { onlyGetZelvoOrderDetail } from '@saas/partner-settlement/orders/api'
import { getReservationDetail, type Reservation } from '../../reservations/api'
import { type BayNumberType, bayNumberConfigList, createArriveRecord } from '../api'
import { type ArriveAssociate, associateByOrderId } from '../bindingApi'
import {
  type ChosenCar,
  getCustomerForReceive,
  type OrderedCar,
  updateCarAssociation,
} from '../receptionApi'
import { getOrderOfVisit } from './orderOfVisit'

/** What a visit begins with, as the page's address names it: an order, or else a reservation. */
export interface Occasion {
  orderId?: string
  type?: ArriveAssociate['type']
  reserveId?: string
  source?: string
}

/** Who has come. */
export interface Visitor {
  name?: string
  mobile?: string
  /** Those known to be the customer's, or that of the order alone. */
  cars: ArrivalCar[]
  /** They may have come with another one. */
  canAddCar: boolean
  /** Of the customer on the platform. */
  customerBizId?: Id
  /** The order's car, where that has decided it. */
  orderedCar?: OrderedCar
  reservation?: Reservation
  /** In which a reservation's car can wait. */
  queueTypes: BayNumberType[]
}

/** Somebody unknown has no cars yet. */
async function withCars({ name, mobile }: { name?: string; mobile?: string }) {
  const found = mobile ? await getCustomerForReceive({ name, mobile }) : undefined
  const customerBizId = found?.customer?.bizId
  return { name, mobile, customerBizId, cars: found?.vehicleList ?? [], canAddCar: true }
}

/** The car that was reserved for, before the customer's others. The platform may not know it as theirs. */
function expectedFirst(
  { carPlate, carType, carBrand, iconUrl }: Reservation,
  cars: ArrivalCar[],
): ChosenCar[] {
  if (!given(carPlate)) return cars
  const isExpected = (car: ArrivalCar) => car.licensePlateNumberFlag === carPlate
  const reserved: ChosenCar = {
    ...newCar(),
    licensePlateFlag: carPlate.slice(0, 1),
    licensePlateNumber: carPlate.slice(1),
    licensePlateNumberFlag: carPlate,
    brand: carBrand ?? '',
    // Make, series and version in one.
    carName: carType ?? '',
    vehicleModel: carType ?? '',
    carPhoto: iconUrl ?? '',
    isAdd: true,
  }
  return [cars.find(isExpected) ?? reserved, ...cars.filter((car) => !isExpected(car))]
}

export async function findVisitor(occasion: Occasion): Promise<Visitor | undefined> {
  const { orderId, type, reserveId, source = '' } = occasion
  if (orderId) {
    const order = await getOrderOfVisit(orderId, type)
    if (!order) return undefined
    const { car, ...customer } = order
    return car
      ? { ...customer, cars: [car], canAddCar: false, queueTypes: [] }
      : { ...(await withCars(customer)), queueTypes: [] }
  }
  if (!reserveId) return { cars: [], canAddCar: false, queueTypes: [] }
  const [reservation, queueTypes] = await Promise.all([
    getReservationDetail({ bizId: reserveId, source }),
    bayNumberConfigList(),
  ])
  if (!reservation) return undefined
  const { userName: name, mobile } = reservation
  const customer = await withCars({ name, mobile })
  return { ...customer, cars: expectedFirst(reservation, customer.cars), reservation, queueTypes }
}

/** The record that the order or the reservation has by now. */
export async function findArrival({ orderId, type, reserveId, source = '' }: Occasion) {
  if (!orderId) return (await getReservationDetail({ bizId: reserveId!, source }))?.receiveId
  if (type === 'plate') return (await onlyGetZelvoOrderDetail(orderId))?.orderBindReceive.recId
  return (await associateByOrderId({ orderId }))?.recId
}

/** Gives the new record's id; nothing, when the platform hasn't made the car the visitor's. */
export async function beginVisit(
  { orderId, type, reserveId, source }: Occasion,
  { name, mobile, customerBizId, orderedCar, reservation }: Visitor,
  car: ChosenCar,
  queueType?: string,
) {
  const chosen = { ...car, customerBizId, vehicleBizId: car.bizId }
  const owner = { plateNoFlag: car.licensePlateNumberFlag, name, mobile }
  const ids = await updateCarAssociation({ ...(orderedCar ?? chosen), ...owner })
  if (!ids?.vehicleBizId || !ids.customerBizId) return undefined
  return createArriveRecord({
    createWay: orderId ? 1 : 2,
    orderPlatformType: type === 'plate' ? 1 : 2,
    orderId,
    orderIdList: reservation?.orderIdList,
    bayNumberTypeList: queueType ? [queueType] : [],
    carId: ids.vehicleBizId,
    customerId: ids.customerBizId,
    reserveId,
    reserveSource: source,
  })
}
