/*
 * Flattens each picked card item, with its service or goods, into one record for the write-off. A
 * service sends its hours as quantity and 1 as usedNum; goods send the picked count and null.
 */
import type { WrittenOffItem } from '../api'
import type { PickedItem } from './useItemsOfCard'

/** What was picked, as the order of the write-off gets it. */
export const writtenOffItems = (picked: readonly PickedItem[]) =>
  picked.map(({ item: { service, goods, ...item }, name, price, count }): WrittenOffItem => {
    // Later spreads win, so fields of the service or goods replace the item's own. goodsId and
    // cardPrice are therefore read from the item itself.
    const record = { ...item, ...service, ...goods }
    return {
      goodsId: item.goodsId,
      goodsCode: service?.serviceCode ?? record.goodsCode,
      goodsName: name,
      goodsBrand: record.brandName,
      goodsSpecification: record.specification,
      unit: record.unit,
      businessCategoryCode: record.businessCategoryCode,
      businessCategoryName: record.businessCategoryName,
      productId: record.productId,
      warehouseId: record.warehouseId,
      warehouseName: record.warehouseName,
      locationId: record.locationId,
      locationCode: record.locationCode,
      price,
      sellPrice: record.sellPrice ?? null,
      originalPrice: record.originalPrice,
      cardPrice: item.cardPrice,
      ...(service
        ? { productTypeCode: 'SERVICE', quantity: service.costHour ?? 0, usedNum: 1 }
        : { productTypeCode: 'GOODS', quantity: count, usedNum: null }),
    }
  })
