import { arrivedTime, distance } from '../filters'
import { shortCount, type WarehouseOffer } from './goods'

/** A warehouse near the shop, from where goods arrive within hours. */
export const isFront = ({ type }: WarehouseOffer) => type === 'preWareHouse'

const stockOf = (offer: WarehouseOffer) => {
  if (isFront(offer)) return `前置仓${shortCount(offer.inventory)}件`
  return offer.inventory ? '大仓有货' : '大仓无货'
}

/** What a warehouse has, and how soon it is there: "前置仓12件 · 2小时达 · 3.46km". */
export const warehouseText = (offer: WarehouseOffer) =>
  [
    stockOf(offer),
    offer.arrivedTime && arrivedTime(offer.arrivedTime, offer.type),
    isFront(offer) && distance(offer.ridingDistance),
  ]
    .filter(Boolean)
    .join(' · ')
