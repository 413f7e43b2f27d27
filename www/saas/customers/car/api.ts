import { pathTo } from '@shared/transport'
import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { Customer } from '../customer/api'

/** A customer's car. Forms edit it in the very shape in which it is saved. */
export interface Vehicle {
  /** A new one has none yet. */
  id?: Id
  customerId?: Id
  /** The plate's first character, which names the province. */
  licensePlateFlag?: string
  /** The rest of the plate. */
  licensePlateNumber?: string
  /** The whole plate, as lists have it. */
  licensePlateNumberFlag?: string
  vin?: string
  /** Its class: a `VehicleClass` by its code. */
  vehicleType?: string
  /** The model in words. */
  vehicleModel?: string
  /** The catalogue's entry of the brand. */
  brand?: string
  /** The make. */
  brandType?: string
  /** The series. */
  carName?: string
  /** The sales version. */
  saleName?: string
  /** The catalogue's id of the exact model. */
  tid?: string
  /** The catalogue's id of the series. */
  productId?: string
  /** Displacement. */
  paiLiang?: string
  /** Model year. */
  nian?: string
  avgPrice?: number | string
  tireSize?: string
  carPhoto?: string
  /** One of `colorList`. */
  color?: string
  engine?: string
  /** In km. */
  drivenDistance?: number | string
  nextMaintenanceDate?: Time
  /** Until when the vehicle licence is valid. */
  drivingValidityDate?: Time
  /** Its month counts. */
  annualInspectionDate?: Time
  insuranceCompany?: string
  commercialInsuranceNo?: string
  /** Of the insurance: a text such as "2027-05-01 00:00:00". */
  expiryDate?: string
  lastMaintenanceDate?: Time
  tires?: string
  remark?: string
}

/** A car to be filled in. */
export const newCar = (): Vehicle => ({
  licensePlateFlag: '',
  licensePlateNumber: '',
  vin: '',
  vehicleType: 'A',
  vehicleModel: '',
  brandType: '',
  carName: '',
  saleName: '',
  tid: '',
  productId: '',
  paiLiang: '',
  nian: '',
  avgPrice: 0,
  tires: '',
  carPhoto: '',
  color: '',
  engine: '',
  drivenDistance: '',
  lastMaintenanceDate: '',
  nextMaintenanceDate: '',
  drivingValidityDate: '',
  insuranceCompany: '',
  commercialInsuranceNo: '',
  expiryDate: '',
  remark: '',
})

/** Somebody corrected the car of an order that is being written; it brings the model's `tid`. */
export const CAR_CHANGED = eventName<string | undefined>('carInfoChange')

/** Who owns a car, as the search by plate tells it. */
export interface CarOwner {
  customerId: Id
  customName?: string
  phoneNumber?: string
}

/** A car that was found by its plate. */
export interface PlateSearchHit extends Vehicle {
  id: Id
  customList?: CarOwner[] | null
}

/** A model that a VIN stands for; its fields are named as in the car picker's choice. */
export interface CarModel {
  BrandType?: string
  CarName?: string
  SalesName?: string
  Tid?: string
  ProductID?: string
  PaiLiang?: string
  Nian?: string
  AvgPrice?: number | string
  Tires?: string
  LogoUrl?: string
  /** The backend's own words for the model. */
  vehicleModel?: string
  vin?: string
  /** Its vehicle class. */
  code?: string
}

/** A class of cars by their price, in units of 10,000 yuan. */
export interface VehicleClass {
  /** "A" to "F". */
  code: string
  name: string
  inclusiveRangePrice: number
  exclusiveRangePrice: number
}

const VEHICLE = `${BIZ.STORE_CRM}/crm/mini/vehicle`

export const classificationList = () =>
  request<VehicleClass[] | null>(`${BIZ.STORE_CRM}/crm/mini/local/classification/list`)

export const getCarInfo = (id: Id) => request<Vehicle>(pathTo(`${VEHICLE}/detailInfo`, id))

/** Gives the customer's new car its id. */
export async function addCar(customerId: Id, vehicleReq: Vehicle): Promise<Id> {
  const data = { vehicleReq, customerId }
  const answer = await post<{ vehicleReq: { id: Id } }>(`${VEHICLE}/add`, data)
  return answer.vehicleReq.id
}

/** Takes the whole record. */
export const editCar = (data: Vehicle) => post(`${VEHICLE}/edit`, data)

export const deleteCarById = (id: Id) => post(`${BIZ.STORE_CRM}/crm/mini/deleteVehicle`, { id })

export type PlateQuery = PageQuery & {
  /** A plate, or a part of one. */
  search: string
}

/** The shop's cars with such a plate. The best hit comes with its model and plate in words. */
export async function getByPlateNumber(data: PlateQuery): Promise<PageData<PlateSearchHit>> {
  const answer = await post<PageData<PlateSearchHit> | null>(`${VEHICLE}/searchByNumber`, data)
  const [first] = answer?.list ?? []
  if (first) {
    const model = [first.brandType, first.carName, first.saleName].join('')
    first.vehicleModel = model || first.vehicleModel
    first.licensePlateNumberFlag = plateOf(first)
  }
  return answer ?? {}
}

/** The customers who own the car with this whole plate, each with their cars. */
export const getCustomerByPlateNumber = (plateNumber: string) =>
  request<Customer[] | null>(`${BIZ.STORE_CRM}/crm/vehicle/getCustomerByPlateNumber`, {
    params: { plateNumber },
  })

/** The models that a VIN may stand for. */
export async function queryCarTypeByVin(vin: string): Promise<CarModel[]> {
  const answer = await request<{
    recognitionVinItem?: (Vehicle & { code?: string })[] | null
  } | null>(`${BIZ.STORE_CRM}/crm/mini/scan/getVehicle`, { params: { vin } })
  return (answer?.recognitionVinItem ?? []).map((model) => ({
    BrandType: model.brandType,
    CarName: model.carName,
    SalesName: model.saleName,
    Tid: model.tid,
    ProductID: model.productId,
    PaiLiang: model.paiLiang,
    Nian: model.nian,
    AvgPrice: model.avgPrice,
    Tires: model.tireSize,
    LogoUrl: model.carPhoto,
    vehicleModel: model.vehicleModel,
    vin: model.vin,
    code: model.code,
  }))
}

/** The whole plate. */
export const plateOf = ({ licensePlateFlag, licensePlateNumber }: Vehicle) =>
  `${licensePlateFlag ?? ''}${licensePlateNumber ?? ''}`
