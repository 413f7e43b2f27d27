import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import { formatMoney, toMoney } from '@saas/frame/utils/money'
import { formatTime } from '@saas/frame/utils/timeUtils'
import { boundsOf, inBoundStatus, inBoundTypes } from '../values'
import { useWarehouseStore } from '../warehouses/store'
import { wmsPagedList } from '../wmsPagedList'
import { getAsnDetailPage, getInBoundList, type InboundGoodsLine, type InboundRecord } from './api'
import {
  type GoodsFacts,
  type OrderFilters,
  type OrderSummary,
  type Side,
  orderState,
} from './side'

const summaryOf = ({ asnHeaderDto: order, warehouseDto }: InboundRecord): OrderSummary => ({
  id: order.id,
  no: order.asnNo,
  state: orderState(order.ext.statusLabel),
  sourceNo: order.refNo1,
  type: order.ext.asnTypeLabel,
  amount: formatMoney(order.exptAmount),
  time: order.createTime,
  page: {
    name: 'inBoundDetail',
    params: { id: order.id },
    query: {
      asnNo: order.asnNo,
      refNo1: order.refNo1,
      sourceId: order.sourceId,
      asnType: order.asnType,
      asnTypeLabel: order.ext.asnTypeLabel,
      statusLabel: order.ext.statusLabel,
      startTime: order.startTime,
      createBy: order.createBy,
      reasonDescr: order.reasonDescr,
      exptQty: order.exptQty,
      receivedQty: order.receivedQty,
      exptAmount: toMoney(order.exptAmount),
      receivedAmount: toMoney(order.receivedAmount),
      wareHouseId: warehouseDto.id,
    },
  },
})

const useOrders = defineStore('inventory/inBound', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: getInBoundList,
    show: summaryOf,
    ready: shop.awaitWareHouseId,
    body({ searchKey, type, status, days }: OrderFilters) {
      const [startCreateTime, endCreateTime] = boundsOf(days)
      return {
        asnHeaderDto: { searchKey, asnType: type, status, startCreateTime, endCreateTime },
        warehouseIds: shop.warehouseIds,
      }
    },
  })
})

const factsOf = ({ skuDto, asnDetailDto: line }: InboundGoodsLine): GoodsFacts => ({
  title: skuDto.skuName,
  facts: [
    { label: '计划入库', value: line.exptQty },
    { label: '单价(元)', value: formatMoney(line.inPrice) },
    { label: '已入库', value: line.receivedQty },
    { label: '单位', value: skuDto.unit },
    { label: '总金额(元)', value: formatMoney(line.exptAmount) },
    { label: '已入库金额(元)', value: formatMoney(line.receivedAmount) },
  ],
})

const useGoods = defineStore('inventory/inBound/goods', () =>
  wmsPagedList({
    request: getAsnDetailPage,
    show: factsOf,
    body: ({ id, wareHouseId }: { id: Id; wareHouseId: Id }) => ({
      asnHeaderDto: { id },
      warehouseIds: [wareHouseId],
    }),
    size: 10,
  }),
)

/** By the order's type, the page of what caused it. */
const sourcePages: Record<number, 'purchaseDetail_detail' | 'purchaseReturnOrder_detail'> = {
  1: 'purchaseDetail_detail',
  2: 'purchaseReturnOrder_detail',
}

/** Goods that came in. */
export const inBound: Side = {
  searchHint: '入库单号/来源单号',
  types: inBoundTypes,
  states: inBoundStatus,
  useOrders,

  infoTitle: '入库信息',
  infoOf(order) {
    const name = sourcePages[Number(order.asnType)]
    return [
      { label: '入库单号', value: order.asnNo },
      {
        label: '来源单号',
        value: order.refNo1,
        to: name && { name, params: { id: order.sourceId } },
      },
      { label: '入库类型', value: order.asnTypeLabel },
      { label: '创建时间', value: formatTime(order.startTime) },
      { label: '入库人', value: order.createBy },
    ]
  },
  totalsOf: (order) => [
    { label: '总数量', value: order.exptQty },
    { label: '总金额', value: order.exptAmount },
    { label: '已经入库数量', value: order.receivedQty },
    { label: '已经入库金额', value: order.receivedAmount },
  ],
  useGoods,
}
