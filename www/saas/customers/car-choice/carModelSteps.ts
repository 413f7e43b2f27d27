import { BIZ } from '@saas/frame/apiPrefixes'
import type { CarModelChoice, CarSelectStep } from '@saas/frame/host/carPicker'
import { type Query, request } from '@saas/frame/request/requestFactory'

/** A catalogue record as the picker shows it; its other fields travel with the choice. */
export interface CatalogueRow extends Record<string, unknown> {
  name: string
}

export interface BrandRow extends CatalogueRow {
  logoUrl?: string
  /** The initial under which the brand is listed. */
  index: string
}

interface Brand {
  /** Initial, dash and name, such as "B - 北辰". */
  Brand: string
  LogoUrl?: string
}

const catalogue = <Data>(path: string, params?: Query) =>
  request<Data>(`${BIZ.STORE_CRM}/crm/vehicleAdaptation/${path}/authenticated`, { params })

const brandRow = (brand: Brand): BrandRow => {
  const [index = '', , name = brand.Brand] = brand.Brand.split(' ')
  return { ...brand, name, index, logoUrl: brand.LogoUrl }
}

async function loadBrands() {
  const brands = await catalogue<{ allBrandList?: Brand[]; hotBrandList?: Brand[] } | null>(
    'brandList',
  )
  return [brands?.allBrandList, brands?.hotBrandList].map((list) => (list ?? []).map(brandRow))
}

/** The levels after the brand: where their records come from, and which field names them. */
const levels = {
  1: ['search/barndname', 'CarName'],
  2: ['outputVolume/list', 'PaiLiang'],
  3: ['year/list', 'Nian'],
  4: ['tid/list', 'SalesName'],
} as const

async function loadLevel(level: keyof typeof levels, picks: CarSelectStep['value']) {
  const [path, nameField] = levels[level]
  const [brand, series, displacement, year] = picks as CarModelChoice[]
  const params =
    level === 1
      ? { brandName: brand?.Brand }
      : {
          vehicleId: series?.ProductID,
          outputVolume: displacement?.PaiLiang,
          year: year?.Nian,
        }
  const records = await catalogue<Record<string, unknown>[] | null>(path, params)
  return (records ?? []).map((record) => ({ ...record, name: String(record[nameField]) }))
}

/** Loads what the car picker offers next, and gives the step that the user's choice leads to. */
export async function onSelect({ level, value, next }: CarSelectStep) {
  if (!next || level === 'end') return undefined
  if (level === 0) return next(await loadBrands())
  const rows = await loadLevel(level, value)
  // Not every car is known down to its sales version.
  if (!rows.length) return { level: 'end', value, isSelectEnd: true } satisfies CarSelectStep
  return next([rows])
}
