import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { Id } from '@saas/frame/types'

/** A car as the car forms keep it, as far as a reception reads it. */
export interface ReceptionCar {
  /** Its id on the platform. */
  bizId?: Id | null
  /** Added during this reception. */
  isAdd?: boolean
  licensePlateNumberFlag?: string
  vin?: string | null
  carName?: string | null
  brandType?: string | null
  saleName?: string | null
  brand?: string | null
  tid?: Id | null
  productId?: Id | null
  paiLiang?: string | null
  nian?: string | null
  carPhoto?: string | null
}

/** The car to receive, and whose it becomes. */
export interface CarAssociation extends ReceptionCar {
  /** The chosen plate. */
  plateNoFlag?: string
  name?: string
  mobile?: string
  customerBizId?: Id
  vehicleBizId?: Id
  /** Of an order's car. */
  orderPlateNoFlag?: string
  orderUserId?: Id
}

/** The customer who is being received, with their cars. */
export interface ReceiveCustomer {
  customer?: { name?: string; mobile?: string; bizId: Id } | null
  vehicleList?: ReceptionCar[] | null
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

const platformFields = (car: ReceptionCar) => ({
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

/**
 * Makes the car the customer's, and tells the platform's ids of both. The car of an order already
 * has the platform's field names.
 */
export const updateCarAssociation = (car: CarAssociation) =>
  gatewayRequest<{ customerBizId: Id; vehicleBizId: Id }>(
    `${SHOP}/customer/update-customer-vehicle-cl-association-for-receive`,
    {
      method: 'post',
      data: car.bizId || car.isAdd ? { ...car, ...platformFields(car) } : car,
    },
  )

export const updateVehicleForReceive = (data: ReceptionCar & { recId: Id }) =>
  gatewayRequest(`${SHOP}/vehicle/update-vehicle-for-receive`, {
    method: 'post',
    data,
  })

export const recCheckList = (params: { recId: Id }) =>
  gatewayRequest<{ checkItems?: RecCheckItem[] | null }>(`${SHOP}/car-check/rec-check-list`, {
    params,
  })
