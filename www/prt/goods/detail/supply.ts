import type { WarehouseOffer } from '@mall/goods/goods'
import type { AddingToCartResult, GoodsDetail } from './api'

/** From where the goods come, and how many of them are wanted. */
export interface Supply extends WarehouseOffer {
  inventory: number
  count: number
  /** The host's number for the kind of warehouse. */
  sendType?: number
}

const sendTypes: Record<string, number | undefined> = {
  preWareHouse: 1,
  bigWareHouse: 2,
  virtualWareHouse: 3,
  virtualBigWareHouse: 4,
}

/** From the warehouse that the backend puts first. More than it has can't stay wanted. */
export function firstSupply({ warehousePerformances }: GoodsDetail, wanted: number): Supply {
  const { sourceType = '', ...offer } = warehousePerformances?.[0] ?? {}
  const inventory = offer.inventory ?? 0
  return {
    ...offer,
    inventory,
    count: wanted > inventory ? 1 : wanted,
    sendType: sendTypes[sourceType],
  }
}

/** As the user has chosen it in the host's dialog. */
export function supplyIn(chosen: AddingToCartResult): Supply {
  const { productInfo, inventory, deliveryType, deliveryInfo } = chosen
  const sendType = deliveryType?.fulfillmentSendType
  return {
    type: Number(sendType) === sendTypes['preWareHouse'] ? 'preWareHouse' : 'bigWareHouse',
    inventory: Number(inventory) || 0,
    arrivedTime: deliveryInfo?.expectedArrivedTime,
    ridingDistance: deliveryInfo?.ridingDistance,
    count: Number(productInfo?.count) || 1,
    sendType: sendType === undefined ? undefined : Number(sendType),
  }
}
