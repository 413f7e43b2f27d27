import type { DemandDetailQuery, QuoteFilterGroup } from './api'

/** The keys of chosen options, by the keys of their groups. */
export type ChosenOptions = Record<string, string[] | undefined>

const stock: QuoteFilterGroup = {
  key: 'Stock',
  value: '库存',
  rela: 'and',
  itemList: [{ key: '1', value: '只看有货' }],
}

/** The filters as the user sees them: suppliers are known by their own names alone. */
export const groupsToShow = (groups: QuoteFilterGroup[] = []): QuoteFilterGroup[] => [
  ...groups.map((group) => ({
    ...group,
    itemList: group.itemList.map(({ key, value }) => ({
      key,
      value: group.key === 'SupplierInfo' ? value.replace(/Partora|[-—~]/g, '') : value,
    })),
  })),
  stock,
]

export const chosenIn = ({ queryDetaiParas, supplierIds }: DemandDetailQuery): ChosenOptions => ({
  ...Object.fromEntries(queryDetaiParas.map(({ key, itemList }) => [key, itemList])),
  SupplierInfo: supplierIds,
})

export const agingFor = (isSpot: boolean): DemandDetailQuery['itemArrivalAging'] =>
  isSpot ? 'spot' : 'placeAnOrder'

/** The query for quotes with the chosen options, in the groups' order. */
export function withOptions(
  query: DemandDetailQuery,
  groups: QuoteFilterGroup[],
  chosen: ChosenOptions,
): DemandDetailQuery {
  const conditions = groups
    .map(({ key, rela, itemList }) => ({
      key,
      rela,
      itemList: itemList.map((option) => option.key).filter((one) => chosen[key]?.includes(one)),
    }))
    .filter(({ itemList }) => itemList.length)
  const offersSpot = groups.some(
    ({ key, itemList }) => key === 'Sevice' && itemList.some((option) => option.key === 'Spot'),
  )
  return {
    ...query,
    queryDetaiParas: conditions.filter(({ key }) => key !== 'SupplierInfo'),
    supplierIds: conditions.find(({ key }) => key === 'SupplierInfo')?.itemList ?? [],
    // Without this option the switch above the panel decides alone.
    itemArrivalAging: offersSpot
      ? agingFor(!!chosen['Sevice']?.includes('Spot'))
      : query.itemArrivalAging,
  }
}
