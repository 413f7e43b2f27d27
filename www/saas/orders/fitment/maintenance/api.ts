import type { CarModel, Vehicle } from '@saas/customers/car/api'
import { modelText } from '@saas/customers/car/carModel'
import { BIZ } from '@saas/frame/apiPrefixes'
import type { CarModelChoice } from '@saas/frame/host/carPicker'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { GoodsRecord } from '@saas/goods/catalogue/api'
import type { ServiceItem } from '@saas/goods/offer'

/** What the backend looks at to find what a car needs. */
interface FittedModel {
  /** The catalogue's id of the series, also for a customer's car. */
  vehicleId?: string
  tid?: string
  brand?: string
  paiLiang?: string
  nian?: string
  salesName?: string
  avgPrice?: number | string
  /** Its class. */
  vehicleType?: string
  /** In km. */
  distance: number
}

/** A car, or only a model, with its mileage, and what the pages tell of it. */
export interface FittedCar extends FittedModel {
  brandType?: string
  carName?: string
  vehicleModel?: string
  /** Of a customer's car. */
  carId?: Id
}

export const fittedCustomersCar = (car: Vehicle, distance: number): FittedCar => ({
  distance,
  vehicleId: car.productId,
  tid: car.tid,
  salesName: car.saleName,
  brand: car.brand,
  paiLiang: car.paiLiang,
  nian: car.nian,
  avgPrice: car.avgPrice,
  vehicleType: car.vehicleType,
  vehicleModel: car.vehicleModel,
  brandType: car.brandType,
  carName: car.carName,
  carId: car.id,
})

export const fittedModel = (model: CarModelChoice & CarModel): FittedCar => ({
  distance: 0,
  vehicleId: model.ProductID || model.VehicleId,
  tid: model.Tid,
  brand: model.Brand,
  paiLiang: model.PaiLiang,
  nian: model.Nian,
  avgPrice: model.AvgPrice,
  salesName: model.SalesName,
  vehicleType: model.code,
  brandType: model.BrandType,
  carName: model.CarName,
  vehicleModel: modelText(model).trim(),
})

/** Goods that a package proposes. */
export interface FittingGoods {
  displayName: string
  image?: string | null
  /** The maintenance that they are for. */
  baoYangType?: string
  pid?: string
  goodsId?: Id | null
  /** How many the car needs. */
  count?: number | null
  /** The shop's stock. */
  inventory?: number | null
  /** The shop has them among its own goods, as `goodsInfo`. */
  isDownload?: boolean
  goodsInfo?: GoodsRecord | null
}

/** A service that a package proposes. */
export interface FittingService {
  serviceId: Id
  displayName: string
  installServiceNum?: number | null
  /** The cloud catalogue's code of it. */
  productId: string
  /** The shop has it among its own services, as `serviceInfo`. */
  download?: boolean
  serviceInfo?: ServiceItem | null
}

export interface MaintenancePackage {
  /** "xby" and "dby" are the small and the big regular maintenance: a car gets one of them. */
  packageType: string
  zhName: string
  suggestTip?: string | null
  products: FittingGoods[]
  services: FittingService[]
}

export interface MaintenanceCategory {
  categoryType: string
  categoryName: string
  items: MaintenancePackage[]
}

/** One kind of work in a package, with all goods that would do and who could do it. */
interface WorkItem {
  products: FittingGoods[]
  services: FittingService[]
}

type Received<Kind, Item> = Omit<Kind, 'items' | 'products' | 'services'> & { items: Item[] }

/** The goods and services of all its work; of each work's services the first one counts, once. */
export function packageOf({
  items,
  ...rest
}: Received<MaintenancePackage, WorkItem>): MaintenancePackage {
  const parts = items.map(({ products, services, ...work }) => ({
    products: products.map((goods) => ({ ...work, ...goods })),
    services: services.slice(0, 1).map((service) => ({ ...work, ...service })),
  }))
  const services = new Map<Id, FittingService>()
  for (const service of parts.flatMap((part) => part.services)) {
    if (!services.has(service.serviceId)) services.set(service.serviceId, service)
  }
  return {
    ...rest,
    products: parts.flatMap(({ products }) => products),
    services: [...services.values()],
  }
}

const MAINTENANCE = `${BIZ.STORE_PRODUCT}/product/maintenance`

const codes = { count: Number, inventory: Number, sellPrice: Number, hourPrice: Number }

/** What the car needs at its mileage. */
export async function getMaintenance(car: FittedCar): Promise<MaintenanceCategory[]> {
  const { carId: _id, carName: _name, brandType: _brand, vehicleModel: _text, ...model } = car
  const categories = await post<
    Received<MaintenanceCategory, Received<MaintenancePackage, WorkItem>>[]
  >(
    `${MAINTENANCE}/getAdapter`,
    { ...model, onRoadTime: new Date() },
    { codes, whole: [{ items: [{ items: [{ products: [], services: [] }] }] }] },
  )
  return categories.map(({ items, ...rest }) => ({ ...rest, items: items.map(packageOf) }))
}

/** Goods that would do as well. */
export type ReplacementGoods = Omit<FittingGoods, 'isDownload'> & { download?: boolean }

export type ReplacementQuery = PageQuery & {
  vehicle: FittedCar
  vehicleType: string
  packageTypes: string
  baoYangType?: string
  /** How many are needed of those that are replaced, by their `pid`. */
  pidCount: Record<string, number>
}

export const getAdaptGoodList = (data: ReplacementQuery) =>
  post<PageData<ReplacementGoods>>(`${MAINTENANCE}/getGoods`, data, { codes })
