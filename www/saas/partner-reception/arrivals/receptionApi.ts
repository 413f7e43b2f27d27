import type { ArrivalCar } from '@saas/customers/car-choice/ChooseArrivalCarList.vue'
import type { Vehicle } from '@saas/customers/car/api'
import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

/** The car of an order, by the platform's names, with who has ordered. */
export interface OrderedCar {
  orderId: Id
  plateNumber: string
  licensePlateNumberFlag?: string
  /** The shop's ids of the car and of its owner. */
  vehicleBizId?: Id
  customerBizId?: Id
  buyerName?: string
  buyerTel?: string
  /** Of an order of the platform: its customer there. */
  buyerId?: Id
  /** The same order's plate and customer, as they were ordered for. */
  orderPlateNoFlag?: string
  orderUserId?: Id

  /** Make and series. */
  vehicle?: string | null
  brand?: string
  /** The catalogue's id of the series. */
  vehicleId?: Id
  displacement?: string
  productYear?: string
  salesName?: string
  tid?: Id
  /** Its class. */
  vehicleType?: string
  vinCode?: string
  carIcon?: string
  drivenDistance?: number
  nextMaintenanceDate?: Time
  insuranceCompany?: string
}

/** One of the customer's cars, or one that is new to the platform. */
export interface ChosenCar extends ArrivalCar {
  isAdd?: boolean
  customerBizId?: Id
  vehicleBizId?: Id
}

/** A car, and whose it becomes. */
export type CarAssociation = (ChosenCar | OrderedCar) & {
  /** The car's plate. */
  plateNoFlag: string
  name?: string
  mobile?: string
}

/** The customer who is being received, with their cars. */
export interface ReceiveCustomer {
  customer?: { name?: string; mobile?: string; bizId: Id } | null
  vehicleList?: ArrivalCar[] | null
}

/** One check of the car. */
export interface RecCheckItem {
  categoryName: string
  /** "CommonStyle" is a coloured text, anything else counts. */
  showStyle: string
  commonStyleData?: { textColor: string; showText: string } | null
  reportStyleData?: { normal: number; abnormal: number; noNeed: number } | null
  operate: 'TOAST' | 'DIALOG' | 'ROUTE'
  dialogAndToastInfo?: { msg: string; title: string; buttonText: string } | null
  /** For the host's own page. */
  routeToUrl?: string
}

const SHOP = `${BIZ.ZELVO_CUSTOMER}/saas-shop-mobile`

export const getCustomerForReceive = (params: { name?: string; mobile: string }) =>
  gatewayRequest<ReceiveCustomer>(`${SHOP}/customer/get-customer-for-receive`, { params })

const platformFields = (car: ArrivalCar) => ({
  vinCode: car.vin,
  salesName: car.saleName,
  tid: car.tid,
  productYear: car.nian,
  displacement: car.paiLiang,
  vehicle: car.carName && car.brandType ? `${car.carName}-${car.brandType}` : null,
  vehicleId: car.productId,
  brand: car.brand,
  carIcon: car.carPhoto,
})

/** Makes the car the customer's, and tells the platform's ids of both. */
export const updateCarAssociation = (car: CarAssociation) =>
  gatewayRequest<{ customerBizId?: Id; vehicleBizId?: Id }>(
    `${SHOP}/customer/update-customer-vehicle-cl-association-for-receive`,
    {
      method: 'post',
      data: 'plateNumber' in car ? car : { ...car, ...platformFields(car) },
    },
  )

export const updateVehicleForReceive = (data: Vehicle & { recId: Id }) =>
  gatewayRequest(`${SHOP}/vehicle/update-vehicle-for-receive`, {
    method: 'post',
    data,
  })

export const recCheckList = (params: { recId: Id }) =>
  gatewayRequest<{ checkItems?: RecCheckItem[] | null }>(`${SHOP}/car-check/rec-check-list`, {
    params,
  })
