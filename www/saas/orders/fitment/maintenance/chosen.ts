import { eventName } from '@saas/frame/eventNames'
import type { GoodsRecord } from '@saas/goods/catalogue/api'
import type { ServiceItem } from '@saas/goods/offer'
import {
  type FittedCar,
  type FittingGoods,
  type FittingService,
  getMaintenance,
  type MaintenancePackage,
  type ReplacementGoods,
} from './api'

/** What was found to fit a car. It is left for the form of a work order that is about to open. */
export interface Fitment {
  services: ServiceItem[]
  goods: (GoodsRecord & {
    count: number
    /** The shop's stock. */
    usedNum: number
  })[]
}

export const FITMENT_CHOSEN = eventName<Fitment>('maintenanceFitment')

export interface ChosenGoods extends FittingGoods {
  /** How many go into the order. */
  quantity: number
}

export interface ChosenPackage extends MaintenancePackage {
  products: ChosenGoods[]
}

/** As many as wanted of what the shop has. */
const available = ({ isDownload, inventory }: FittingGoods, wanted?: number | null) =>
  isDownload ? Math.max(0, Math.min(wanted ?? 0, inventory ?? 0)) : 0

/** The packages to be edited, with lines of their own. */
export const chosenOf = (packages: MaintenancePackage[]): ChosenPackage[] =>
  packages.map((one) => ({
    ...one,
    products: one.products.map((goods) => ({ ...goods, quantity: available(goods, goods.count) })),
    services: one.services.map((service) => ({ ...service })),
  }))

/** Puts other goods in the place of a line's. */
export function replaceGoods(line: ChosenGoods, { download, ...goods }: ReplacementGoods) {
  const { displayName, goodsId, image, inventory, pid, goodsInfo } = goods
  const taken = { displayName, goodsId, image, inventory, pid, goodsInfo, isDownload: download }
  Object.assign(line, taken, { quantity: available(taken, 1) })
}

/** A service can be ordered once the shop has it among its own. */
export const isOwn = ({ download, serviceInfo }: FittingService) => !!download && !!serviceInfo

/** Brings in what the shop has taken over since. */
export async function refreshServices(packages: ChosenPackage[], car: FittedCar) {
  const found = (await getMaintenance(car)).flatMap(({ items }) => items)
  for (const { packageType, services } of packages) {
    const now = found.find((one) => one.packageType === packageType)?.services ?? []
    for (const service of services) {
      const { download, serviceInfo } =
        now.find(({ serviceId }) => serviceId === service.serviceId) ?? {}
      service.download ||= download
      service.serviceInfo ??= serviceInfo
    }
  }
}

/** Tells whether the user has adjusted anything. */
export const planOf = (packages: ChosenPackage[]) =>
  JSON.stringify(packages, ['products', 'services', 'pid', 'goodsId', 'serviceId', 'quantity'])

/** What of it can go into an order. */
export const fitmentOf = (packages: ChosenPackage[]): Fitment => ({
  services: packages
    .flatMap(({ services }) => services)
    .flatMap((service) => (isOwn(service) ? service.serviceInfo! : [])),
  goods: packages
    .flatMap(({ products }) => products)
    .flatMap(({ goodsInfo, quantity, inventory }) =>
      goodsInfo && quantity > 0 ? { ...goodsInfo, count: quantity, usedNum: inventory ?? 0 } : [],
    ),
})
