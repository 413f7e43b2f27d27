/*
 * Builds the data that is saved for goods, from either of two sources. The shop's own goods go
 * through `goodsSubmission`, which names each field it sends, so that extras of a loaded record
 * such as `sourceFlag` stay behind, and which adds the category path. Cloud goods go through
 * `goodsFromCloud`, which keeps the catalogue's fields, fills in required texts and turns yuan
 * into whole fen.
 */
import { stateOf } from '@shared/stateOf'
import { toFen } from '@saas/frame/utils/money'
import { PARAT_STANDARD } from '../values'
import type { GoodsFields, GoodsRecord, GoodsSaveRequest, SpuRecord } from './api'

const noText = {
  code: '',
  name: '',
  brand: '',
  model: '',
  unit: '',
  specification: '',
  oeCode: '',
  productOrigin: '',
  remark: '',
}

/**
 * Each call gives a new object, so one form's edits can't leak into the next.
 */
export const newGoods = (): GoodsFields => ({
  ...noText,
  status: 0,
  purchasePrice: 0,
  sellPrice: 0,
  wholesalePrice: 0,
})

/**
 * From the top down: the order decides which level counts as the last one.
 */
const levels = ['first', 'second', 'third', 'fourth', 'fifth'] as const

/** The form has no field for the path in the category tree: it goes back as it came. */
function categoryPath(goods: Partial<GoodsRecord>) {
  // Levels without an id are dropped, so the last entry is the deepest category chosen.
  const path = levels.flatMap((level) => {
    const id = goods[`${level}Category`]
    return id ? [{ id, name: goods[`${level}CategoryName`] }] : []
  })
  // All five levels are sent, with empty texts below the end of the path. With 1 and 12 as the
  // first two ids, the third to fifth are empty and `categoryId` is 12.
  return {
    ...Object.fromEntries(
      levels.flatMap((level, depth) => [
        [`${level}Category`, path[depth]?.id ?? ''],
        [`${level}CategoryName`, path[depth]?.name ?? ''],
      ]),
    ),
    categoryId: path.at(-1)?.id ?? '',
  }
}

/** What the backend saves of the shop's own goods. */
export const goodsSubmission = (goods: GoodsFields & Partial<GoodsRecord>): GoodsSaveRequest => ({
  id: goods.id,
  code: goods.code,
  name: goods.name,
  brand: goods.brand ?? '',
  model: goods.model,
  unit: goods.unit,
  specification: goods.specification,
  oeCode: goods.oeCode,
  productOrigin: goods.productOrigin,
  partsStandard: goods.partsStandard,
  partsStandardStr: stateOf(PARAT_STANDARD, goods.partsStandard).label || goods.partsStandardStr,
  preBusinessCategoryCode: goods.preBusinessCategoryCode,
  preBusinessCategoryName: goods.preBusinessCategoryName,
  businessCategoryCode: goods.businessCategoryCode,
  businessCategoryName: goods.businessCategoryName,
  status: goods.status,
  purchasePrice: goods.purchasePrice,
  sellPrice: goods.sellPrice,
  wholesalePrice: goods.wholesalePrice ?? 0,
  remark: goods.remark,
  spuCategoryCode: '',
  ...categoryPath(goods),
})

/** Goods of the cloud as the shop would take them over. */
export const goodsFromCloud = (goods: SpuRecord, code: string) => ({
  ...goods,
  code,
  unit: goods.unit?.trim() || '个',
  specification: goods.specification?.trim() || '空',
  remark: goods.remark ?? '',
  categoryId: goods.spuCategoryResp?.id,
  status: 0 as 0 | 1,
  purchasePrice: toFen(goods.price ?? 0),
  sellPrice: toFen(goods.marketingPrice ?? 0),
  spuCode: goods.pid,
  spuId: goods.id,
  spuName: goods.name,
})
