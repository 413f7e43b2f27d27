/*
 * Brings an order of the shop or of the platform into one common shape for its customer's visit.
 * `getOrderOfVisit` loads the order from the source that its type calls for and hands it to
 * `ofShopOrder` or `ofPlatformOrder`; an order that isn't found passes through as null. Both give
 * the customer's name and phone, and add the car in its two forms only when a plate is known.
 */
import type { ArrivalCar } from '@saas/customers/car-choice/ChooseArrivalCarList.vue'
import type { Vehicle } from '@saas/customers/car/api'
import type { Id } from '@saas/frame/types'
import { given } from '@saas/frame/utils/given'
import { getWashOrder } from '@saas/orders/wash/api'
import { getWorkOrder, type WorkOrder } from '@saas/orders/work/api'
import { onlyGetZelvoOrderDetail } from '@saas/partner-settlement/orders/api'
import type { PlatformOrder } from '@saas/partner-settlement/orders/order'
import type { ArriveAssociate } from '../bindingApi'
import type { OrderedCar } from '../receptionApi'

/** An order as far as its customer's visit is concerned. */
export interface OrderOfVisit {
  name?: string
  mobile?: string
  /** Where the order names a plate: the car as pages show it, and as the platform takes it. */
  car?: ArrivalCar
  orderedCar?: OrderedCar
}

/** Some orders tell more of their car than others. */
type ShopOrder = Pick<WorkOrder, 'id'> &
  Partial<WorkOrder> &
  Pick<Vehicle, 'carName' | 'productId' | 'saleName' | 'vin'>

/**
 * Turns text that `given` doesn't accept into undefined, so that the code below has a single kind
 * of absence to deal with.
 */
const known = (text?: string | null) => (given(text) ? text : undefined)

/**
 * An order with neither brand nor name has its `vehicleModel` shown in place of the name, without
 * further details.
 */
const modelOf = ({ brandType, carName, vehicleModel, paiLiang, nian }: ShopOrder) =>
  brandType || carName ? { brandType, carName, paiLiang, nian } : { carName: vehicleModel }

/**
 * `vehicle` joins name and brand without a separator, "S5" and "北辰" giving "S5北辰", and is null
 * when both are missing. `salesName` steps in only where `saleName` is null or undefined.
 */
export function ofShopOrder(order: ShopOrder): OrderOfVisit {
  const { brandType, carName, vin, carPhoto } = order
  const name = known(order.customerName)
  const mobile = known(order.customerPhoneNumber)
  const plate = known(order.licensePlateNo)
  if (!plate) return { name, mobile }
  return {
    name,
    mobile,
    car: { ...modelOf(order), licensePlateNumberFlag: plate, vin, carPhoto },
    orderedCar: {
      orderId: order.id,
      plateNumber: plate,
      licensePlateNumberFlag: plate,
      vehicleBizId: order.vehicleId,
      vehicle: `${carName ?? ''}${brandType ?? ''}`.trim() || null,
      brand: order.brand,
      vehicleId: order.productId,
      displacement: order.paiLiang,
      productYear: order.nian,
      salesName: order.saleName ?? order.salesName,
      tid: order.tid,
      vehicleType: order.vehicleType,
      vinCode: vin,
      carIcon: carPhoto,
      drivenDistance: order.mileage,
      nextMaintenanceDate: order.nextMaintainDate,
      insuranceCompany: order.insuranceCompanyName,
      customerBizId: order.customerId,
      buyerName: name,
      buyerTel: mobile,
    },
  }
}

type PlatformCar = PlatformOrder['orderCar'] & Partial<OrderedCar>

export function ofPlatformOrder({ orderId, orderCar }: PlatformOrder): OrderOfVisit {
  // The wider type only lets the optional fields of `OrderedCar` be read; nothing is converted.
  const ordered: PlatformCar = orderCar
  const name = known(ordered.buyerName)
  const mobile = known(ordered.buyerTel)
  const plate = known(ordered.plateNumber)
  if (!plate) return { name, mobile }
  // White space goes first, so "北辰 - S5" gives the brand "北辰" and the name "S5". Without a
  // `vehicle`, `carInfo` takes the place of the brand and the name stays undefined.
  const [brandType, carName] = ordered.vehicle?.replace(/\s/g, '').split('-') ?? [ordered.carInfo]
  // In `orderedCar` the order's own fields are spread first, so that the values set after them
  // win.
  return {
    name,
    mobile,
    car: {
      licensePlateNumberFlag: plate,
      brandType,
      carName,
      paiLiang: ordered.displacement,
      nian: ordered.productYear,
      vin: ordered.vinCode,
      carPhoto: ordered.carIcon,
    },
    orderedCar: {
      ...ordered,
      orderId,
      plateNumber: plate,
      orderPlateNoFlag: plate,
      orderUserId: ordered.buyerId,
    },
  }
}

/** A construction is known by the platform's order that it was made for. */
export async function getOrderOfVisit(
  orderId: Id,
  type?: ArriveAssociate['type'],
): Promise<OrderOfVisit | null> {
  // Without a type, too, the id is taken as that of a platform order.
  if (type === 'work' || type === 'wash') {
    const order = await (type === 'work' ? getWorkOrder(orderId) : getWashOrder(orderId))
    return order && ofShopOrder(order)
  }
  const order = await onlyGetZelvoOrderDetail(orderId)
  return order && ofPlatformOrder(order)
}
