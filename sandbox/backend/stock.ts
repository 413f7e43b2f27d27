import { user } from '../hosts/shop'
import { goodsRecords } from './goods'
import type { Call, Handlers } from './http'

/** One page of rows, as the warehouse service gives it. */
export function recordsOf<Row>(rows: Row[], { body: { pagination } }: Call) {
  const { current, size = pagination.pageSize } = pagination
  return { records: rows.slice((current - 1) * size, current * size), total: rows.length }
}

const hour = 3_600_000
const ago = (hours: number) => Date.now() - hours * hour
const yuan = (fen: number) => fen / 100
/** What the shop has paid for so many pieces. */
const costOf = ({ sellPrice }: { sellPrice: number }, pieces = 1) =>
  yuan(Math.round(sellPrice * 0.7) * pieces)
const some = <Row>(length: number, rowOf: (index: number) => Row) =>
  Array.from({ length }, (_, index) => rowOf(index))
const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length]!

/** Oil and tyres have a price for each batch. */
const isPricedByBatch = (id: string) => ['4101', '4105'].includes(id)

const held = 2

const stockLine = (goods: (typeof goodsRecords.all)[number]) => ({
  sku: {
    skuCode: goods.goodsCode,
    skuName: goods.goodsName,
    unit: goods.unit,
    sourceId: goods.goodsId,
  },
  qty: { qtyAvailable: Math.max(0, goods.usedNum - held) },
  warehouse: { costStrategy: isPricedByBatch(goods.goodsId) ? 1 : 0 },
  specification: goods.specification,
  retailPrice: yuan(goods.sellPrice),
  wholesalePrice: yuan(goods.wholesalePrice),
})

function productOf(id: string) {
  const goods = goodsRecords.find(id)
  if (!goods) return null
  const { sku, qty, warehouse, ...prices } = stockLine(goods)
  return {
    ...prices,
    skuCode: sku.skuCode,
    skuName: sku.skuName,
    unit: sku.unit,
    sourceSkuId: id,
    preBusinessCategoryName: '保养',
    businessCategoryName: '常用件',
    brandName: goods.brandName,
    model: null,
    producingArea: '上海',
    partsType: '品牌件',
    oeCode: '',
    qtyTotal: goods.usedNum,
    qtySoHold: goods.usedNum - qty.qtyAvailable,
    qtyAvailable: qty.qtyAvailable,
    costStrategy: warehouse.costStrategy,
  }
}

const batches = (id: string) =>
  some(25, (index) => {
    const goods = goodsRecords.find(id)!
    return {
      inDate: ago(200 * index),
      qtyTotal: 12 + index,
      qtySoHold: index % 3,
      qtyAvailable: 12 + index - (index % 3),
      costPrice: costOf(goods),
      retailPrice: index % 4 === 3 ? null : yuan(goods.sellPrice) - index,
    }
  })

const stock: Handlers = {
  'POST /api/store-saas-product/product/mini/stock/list': (call) => {
    const { skuName } = call.body.sku
    const found = goodsRecords.all.filter(({ goodsName, brandName, goodsCode }) =>
      [goodsName, brandName, goodsCode].join().includes(skuName),
    )
    return recordsOf(found.map(stockLine), call)
  },
  'POST /api/store-saas-product/product/mini/stock/productDetail': ({ body }) =>
    productOf(body.sourceSkuId),
  'POST /api/store-saas-product/product/mini/stock/batchDetail': (call) =>
    recordsOf(batches(call.body.sourceSkuId), call),
}

const inTypes = [
  ['1', '采购入库'],
  ['2', '退货入库'],
  ['5', '期初入库'],
  ['6', '盘盈入库'],
] as const
const inStates = [
  ['40', '收货完成'],
  ['10', '部分收货'],
  ['00', '初始化'],
] as const
const outTypes = [
  ['1', '工单出库'],
  ['2', '销售出库'],
  ['3', '采购退货'],
  ['8', '盘亏出库'],
] as const
const outStates = [
  ['80', '已出库'],
  ['10', '初始化'],
] as const

/** The newest came in three hours ago. */
const inbound = some(45, (index) => {
  const [asnType, asnTypeLabel] = pick(inTypes, index)
  const [status, statusLabel] = pick(inStates, index)
  const createTime = ago(3 + index * 7)
  return {
    asnHeaderDto: {
      id: String(6100 + index),
      asnNo: `RK2027010100${10 + index}`,
      asnType,
      status,
      refNo1: `CG202701010${10 + index}`,
      sourceId: '7001',
      createTime,
      ext: { statusLabel, asnTypeLabel },
      exptQty: 42,
      receivedQty: status === '40' ? 42 : 0,
      startTime: createTime,
      exptAmount: 12_680.5,
      receivedAmount: status === '40' ? 12_680.5 : 0,
      createBy: user.name,
      reasonDescr: index % 2 ? null : '周五前送到，放前仓货架',
    },
    warehouseDto: { id: '8001' },
  }
})

const outbound = some(30, (index) => {
  const [doType, doTypeLabel] = pick(outTypes, index)
  const [status, statusLabel] = pick(outStates, index)
  return {
    id: String(6300 + index),
    doNo: `CK2027010100${10 + index}`,
    doType,
    status,
    refNo: `WB202701010${10 + index}`,
    sourceId: '716',
    createTime: ago(2 + index * 9),
    ext: { statusLabel, doTypeLabel },
    expectedQty: 5,
    shippedQty: status === '80' ? 5 : 0,
    createBy: user.name,
    reasonDescr: null,
  }
})

/** What came in or went out today, by its record. */
const movedGoods: Record<string, { goodsId: string; quantity: number; goodsPrice?: number }[]> = {}
type Moved = (typeof movedGoods)[string]

let lastRecord = 6500
const piecesOf = (goods: Moved) => goods.reduce((sum, { quantity }) => sum + quantity, 0)

/** Notes goods that came with a purchase. */
export function noteInbound(refNo1: string, sourceId: string, goods: Moved) {
  const id = String(++lastRecord)
  movedGoods[id] = goods
  const pieces = piecesOf(goods)
  const amount = yuan(goods.reduce((sum, one) => sum + one.quantity * (one.goodsPrice ?? 0), 0))
  const createTime = Date.now()
  inbound.unshift({
    asnHeaderDto: {
      id,
      asnNo: `RK20270101${id}`,
      asnType: '1',
      status: '40',
      refNo1,
      sourceId,
      createTime,
      ext: { statusLabel: '收货完成', asnTypeLabel: '采购入库' },
      exptQty: pieces,
      receivedQty: pieces,
      exptAmount: amount,
      receivedAmount: amount,
      startTime: createTime,
      createBy: user.name,
      reasonDescr: null,
    },
    warehouseDto: { id: '8001' },
  })
}

/** Notes goods that went out, by one of the `outTypes`. */
export function noteOutbound(doType: string, refNo: string, sourceId: string, goods: Moved) {
  const id = String(++lastRecord)
  movedGoods[id] = goods
  const pieces = piecesOf(goods)
  const [, doTypeLabel] = outTypes.find(([type]) => type === doType)!
  outbound.unshift({
    id,
    doNo: `CK20270101${id}`,
    doType: doType as '1',
    status: '80',
    refNo,
    sourceId,
    ext: { statusLabel: '已出库', doTypeLabel },
    createTime: Date.now(),
    expectedQty: pieces,
    shippedQty: pieces,
    createBy: user.name,
    reasonDescr: null,
  })
}

/** Whether an order is among those that the page looks for. */
const isSought = (
  order: { status: string; createTime: number },
  type: string,
  numbers: string[],
  wanted: { searchKey: string; status: string; type: string; from?: number; to?: number },
) =>
  (!wanted.type || wanted.type === type) &&
  (!wanted.status || wanted.status === order.status) &&
  numbers.join().includes(wanted.searchKey) &&
  order.createTime >= (wanted.from ?? 0) &&
  order.createTime <= (wanted.to ?? Infinity)

const orders: Handlers = {
  'POST /api/saas-store-wms-api/web/asn/asnPage': (call) => {
    const { asnType, startCreateTime: from, endCreateTime: to, ...rest } = call.body.asnHeaderDto
    const wanted = { ...rest, type: asnType, from, to }
    const found = inbound.filter(({ asnHeaderDto: order }) =>
      isSought(order, order.asnType, [order.asnNo, order.refNo1], wanted),
    )
    return recordsOf(found, call)
  },
  'POST /api/saas-store-wms-api/web/asn/asnDetailPage': (call) => {
    const samples = some(13, (index) => {
      const goods = pick(goodsRecords.all, index)
      return { goods, quantity: 3 + index, inPrice: costOf(goods) }
    })
    const moved = movedGoods[call.body.asnHeaderDto.id]?.map(
      ({ goodsId, quantity, goodsPrice }) => ({
        goods: goodsRecords.find(goodsId)!,
        quantity,
        inPrice: yuan(goodsPrice ?? 0),
      }),
    )
    const lines = (moved ?? samples).map(({ goods, quantity, inPrice }) => {
      const exptAmount = yuan(Math.round(inPrice * 100) * quantity)
      return {
        skuDto: { skuName: goods.goodsName, unit: goods.unit },
        asnDetailDto: {
          exptQty: quantity,
          receivedQty: quantity,
          inPrice,
          exptAmount,
          receivedAmount: exptAmount,
        },
      }
    })
    return recordsOf(lines, call)
  },
  'POST /api/saas-store-wms-api/web/deliverOrder/pageHeader': (call) => {
    const { doType, createTimeBegin: from, createTimeEnd: to, ...rest } = call.body.doHeaderDto
    const wanted = { ...rest, type: doType, from, to }
    const found = outbound.filter((order) =>
      isSought(order, order.doType, [order.doNo, order.refNo], wanted),
    )
    return recordsOf(found, call)
  },
  'POST /api/saas-store-wms-api/web/deliverOrder/pageDetail': (call) => {
    const samples = some(2, (index) => ({
      goodsId: pick(goodsRecords.all, index).goodsId,
      quantity: 1 + index,
    }))
    const moved = movedGoods[call.body.doDetailDto.doHeaderId] ?? samples
    const lines = moved.map(({ goodsId, quantity }) => {
      const { goodsName: skuName, unit } = goodsRecords.find(goodsId)!
      return { skuName, unit, expectedQty: quantity, shippedQty: quantity }
    })
    return recordsOf(lines, call)
  },
}

const flowOf = (goods: GoodsRecord) => {
  const { goodsId, goodsName, brandName, unit, usedNum } = goods
  return {
    skuDto: { id: `9${goodsId}`, skuName: goodsName, brandName, unit },
    qtyInOutLog: {
      inQty: usedNum + 30,
      inTotalPrice: costOf(goods, usedNum + 30),
      outQty: 30,
      outTotalPrice: costOf(goods, 30),
      remainQty: usedNum,
      remainPrice: costOf(goods, usedNum),
    },
  }
}

type GoodsRecord = (typeof goodsRecords.all)[number]

const flows: Handlers = {
  'POST /api/saas-store-wms-api/web/trsInOut/pageTrsInOut': (call) => {
    const found = goodsRecords.all.filter(({ goodsName }) =>
      goodsName.includes(call.body.skuDto.skuName),
    )
    return recordsOf(found.map(flowOf), call)
  },
  'POST /api/saas-store-wms-api/web/trsInOut/pageTrsInAndOut': (call) => {
    const entries = some(24, (index) => {
      const isIn = index % 3 === 2
      return {
        qtyInOutLog: {
          type: isIn ? '1' : '2',
          operateTime: ago(5 + index * 11),
          doc: `${isIn ? 'RK' : 'CK'}2027010100${10 + index}`,
          docTypeName: isIn ? '采购订单' : '维保单',
          refNo: `${isIn ? 'CG' : 'WB'}202701010${10 + index}`,
          qty: isIn ? 24 : 1,
          totalPrice: isIn ? 4800 : 200.5,
        },
      }
    })
    return recordsOf(entries, call)
  },
}

/** What lies in the shop's warehouses, and how it came in and went out. */
export const stockRecords: Handlers = { ...stock, ...orders, ...flows }
