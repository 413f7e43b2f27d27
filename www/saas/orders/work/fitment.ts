import { eventName } from '@saas/frame/eventNames'
import type { GoodsRecord } from '@saas/goods/catalogue/api'
import type { ServiceItem } from '@saas/goods/offer'
import type { OrderGoodsLine, OrderServiceLine } from '../lines/line'
import { serviceLineOf } from '../lines/newLine'

/** What was found to fit a car. It waits for the next form of a work order that is entered. */
interface Fitment {
  services: ServiceItem[]
  goods: (GoodsRecord & {
    count: number
    /** The shop's stock. */
    usedNum: number
  })[]
}

export const FITMENT_CHOSEN = eventName<Fitment>('maintenanceFitment')

/** It as lines of an order. */
export const fittingLines = ({ services, goods }: Fitment) => ({
  services: services.map((item): OrderServiceLine => ({
    ...serviceLineOf(item),
    inputSource: 'ADAPT',
  })),
  goods: goods.map(({ id, ...item }): OrderGoodsLine & { pid?: string } => ({
    ...item,
    goodsId: id,
    goodsCode: item.code,
    goodsBrand: item.brand,
    goodsSpecification: item.specification,
    pid: item.spuCode,
    price: item.sellPrice,
    quantity: item.count,
    discountAmount: 0,
    inputSource: 'ADAPT',
  })),
})
