import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import { formatTime } from '@saas/frame/utils/timeUtils'
import { boundsOf, outBoundStatus, outBoundTypes } from '../values'
import { wmsPagedList } from '../wmsPagedList'
import {
  getOutBoundDetail,
  getOutBoundList,
  type OutboundGoodsLine,
  type OutboundRecord,
} from './api'
import {
  type GoodsFacts,
  type OrderFilters,
  type OrderSummary,
  type Side,
  orderState,
} from './side'

const summaryOf = (order: OutboundRecord): OrderSummary => ({
  id: order.id,
  no: order.doNo,
  state: orderState(order.ext.statusLabel),
  sourceNo: order.refNo,
  type: order.ext.doTypeLabel,
  time: order.createTime,
  page: {
    name: 'outBoundDetail',
    params: { id: order.id },
    query: {
      doNo: order.doNo,
      refNo: order.refNo,
      sourceId: order.sourceId,
      doType: order.doType,
      doTypeLabel: order.ext.doTypeLabel,
      statusLabel: order.ext.statusLabel,
      createTime: order.createTime,
      createBy: order.createBy,
      reasonDescr: order.reasonDescr,
      expectedQty: order.expectedQty,
      shippedQty: order.shippedQty,
    },
  },
})

const useOrders = defineStore('inventory/outBound', () =>
  wmsPagedList({
    request: getOutBoundList,
    show: summaryOf,
    body({ searchKey, type, status, days }: OrderFilters) {
      const [createTimeBegin, createTimeEnd] = boundsOf(days)
      return { doHeaderDto: { searchKey, doType: type, status, createTimeBegin, createTimeEnd } }
    },
  }),
)

const factsOf = ({ skuName, unit, expectedQty, shippedQty }: OutboundGoodsLine): GoodsFacts => ({
  title: skuName,
  facts: [
    { label: '计划出库', value: expectedQty },
    { label: '单位', value: unit },
    { label: '已出库', value: shippedQty },
  ],
})

const useGoods = defineStore('inventory/outBound/goods', () =>
  wmsPagedList({
    request: getOutBoundDetail,
    show: factsOf,
    body: ({ id }: { id: Id }) => ({ doDetailDto: { doHeaderId: id } }),
    size: 10,
  }),
)

/** By the order's type, the page of what caused it. */
const sourcePages: Record<number, 'orderWorkDetail' | 'purchaseReturnOrder_detail'> = {
  1: 'orderWorkDetail',
  3: 'purchaseReturnOrder_detail',
}

/** Goods that went out. */
export const outBound: Side = {
  searchHint: '出库单号/来源单号',
  types: outBoundTypes,
  states: outBoundStatus,
  useOrders,

  infoTitle: '出库信息',
  infoOf(order) {
    const name = sourcePages[Number(order.doType)]
    return [
      { label: '出库单号', value: order.doNo },
      {
        label: '来源单号',
        value: order.refNo,
        to: name && { name, params: { id: order.sourceId } },
      },
      { label: '出库类型', value: order.doTypeLabel },
      { label: '出库日期', value: formatTime(order.createTime) },
      { label: '出库人', value: order.createBy },
    ]
  },
  totalsOf: (order) => [
    { label: '计划出库', value: order.expectedQty },
    { label: '已出库', value: order.shippedQty },
  ],
  useGoods,
}
