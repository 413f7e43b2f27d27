import type { Fitment } from '../fitment/maintenance/chosen'
import type { OrderGoodsLine, OrderServiceLine } from '../lines/line'
import { serviceLineOf } from '../lines/newLine'

/** What was found to fit a car, as lines of an order. */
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
