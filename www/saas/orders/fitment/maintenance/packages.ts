import type { MaintenanceCategory, MaintenancePackage } from './api'

/** A car gets the small regular maintenance or the big one. */
const regular = ['xby', 'dby']
const bigFrom = 10_000

export const hasItems = ({ products, services }: MaintenancePackage) =>
  products.length + services.length > 0

/** The regular maintenance that a mileage in km calls for is open from the start. */
export function firstOpened(categories: MaintenanceCategory[], distance: number) {
  const category = categories.find(({ items }) =>
    items.some(({ packageType }) => regular.includes(packageType)),
  )
  const due = distance < bigFrom ? 'xby' : 'dby'
  return category?.items.filter(({ packageType }) => packageType === due).slice(0, 1) ?? []
}

/** Opens a package, or closes it. */
export function toggled(opened: MaintenancePackage[], tapped: MaintenancePackage) {
  if (opened.includes(tapped)) return opened.filter((one) => one !== tapped)
  const isRegular = ({ packageType }: MaintenancePackage) => regular.includes(packageType)
  return [...opened.filter((one) => !isRegular(tapped) || !isRegular(one)), tapped]
}
