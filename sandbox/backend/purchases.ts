/*
 * Holds the shop's purchase orders and takes them through ordering, receiving into a warehouse
 * place and paying. Records store just lines, charges and the amount paid; totals and the received
 * and paid states are worked out by purchaseView() each time. Receiving and payment changes end in
 * finish(), which compares those states and sets the order's status. Orders bought for a work
 * order are linked to it both ways, and their goods cover what that order lacks before any reach
 * the stock. Amounts are whole hundredths of the price unit that the form sends.
 */
import { user } from '../hosts/shop'
import { journalOf, note, type Payment } from './billJournal'
import { goodsRecords } from './goods'
import { type Call, type Handlers, insist } from './http'
import { orderRecords } from './orders/records'
import { records } from './records'
import { noteInbound } from './stock'

/**
 * quantityExpect is what was ordered and quantityRelease what has come so far, over all
 * deliveries.
 */
interface Line {
  cgdGoodsId: string
  goodsId: string
  goodsName: string
  goodsPrice: number
  quantityExpect: number
  quantityRelease: number
  /** By the returns that aren't void. */
  quantityReturned?: number
  goodsUnit?: string
  goodsSpecification?: string
  warehouseLocationId: string | null
  locationCode?: string
}

/** Where received goods can go. */
const warehouses = [
  {
    warehouseId: '8001',
    warehouseName: '门店前仓',
    storeLocationRespList: [
      { id: '8101', code: 'A-01', type: 0 },
      { id: '8102', code: 'A-02', type: 0 },
      { id: '8103', code: '待检区', type: 1 },
    ],
  },
  {
    warehouseId: '8002',
    warehouseName: '轮胎仓',
    storeLocationRespList: [{ id: '8201', code: 'L-01', type: 0 }],
  },
  { warehouseId: '8003', warehouseName: '外租仓', storeLocationRespList: [] },
]

/**
 * Ids are compared as text. A line without a place finds none and gets no code.
 */
const codeOf = (id: unknown) =>
  warehouses.flatMap((one) => one.storeLocationRespList).find((place) => place.id === String(id))
    ?.code

/**
 * Shared by the orders below and by new lines from the form, so that line ids don't repeat.
 */
let lines = 100

function line(goodsId: string, goodsPrice: number, quantityExpect: number, quantityRelease = 0) {
  // The goods must be on record already, as name, unit and specification are copied from there.
  const { goodsName, unit, specification } = goodsRecords.find(goodsId)!
  const place = goodsId === '4105' ? '8201' : '8101'
  return {
    cgdGoodsId: `CGX${lines++}`,
    goodsId,
    goodsName,
    goodsPrice,
    quantityExpect,
    quantityRelease,
    goodsUnit: unit,
    goodsSpecification: specification,
    warehouseLocationId: place,
    locationCode: codeOf(place),
  }
}

const suppliers = [
  ['8301', '华东汽配', '陈经理', '13900008301'],
  ['8302', '恒达轮胎', '刘女士', '13900008302'],
  ['8310', '润通机油', '店长', '13900008310'],
] as const

function purchase(number: number, goodsList: Line[], more: object = {}) {
  // The number picks the supplier by its remainder: 1 gives 8302, 3 gives 8301. An order's own
  // fields, spread last, can override this and any other default.
  const [supplierId, supplierName, supplierContactName, supplierContactPhone] =
    suppliers[number % 3]!
  return {
    id: `7${String(number).padStart(3, '0')}`,
    orderCode: `CG20270101${String(number).padStart(3, '0')}`,
    type: 0,
    orderStatus: 'EDITING',
    supplierId,
    supplierName,
    supplierContactName,
    supplierContactPhone,
    orderDate: `2026-12-${String(31 - (number % 30)).padStart(2, '0')} 00:00:00`,
    operatorId: user.techId,
    operatorName: user.name,
    description: '',
    freginhtAmount: 0,
    discountAmount: 0,
    couponAmount: 0,
    /** Paid so far. */
    amountRelease: 0,
    serviceOrderId: null as string | null,
    returnFlag: true,
    goodsList,
    ...more,
  }
}

/**
 * Taken from what purchase() returns, so a field added there is part of the type at once, while
 * one passed only through its last argument isn't.
 */
export type Purchase = ReturnType<typeof purchase>

/**
 * These cover the states of an order. 7005 has paid exactly for the 4 pieces that came, 4 × 6900 =
 * 27,600, and so is still partly paid; 7010 is settled after its discount, 64,800 - 2000 = 62,800.
 */
export const purchaseRecords = records([
  purchase(1, [line('4101', 21_000, 12), line('4102', 1900, 30)], {
    freginhtAmount: 1500,
    description: '周五前送到',
  }),
  purchase(2, [line('4103', 2600, 20, 8), line('4106', 700, 48, 48)], { amountRelease: 30_000 }),
  purchase(3, [line('4105', 39_800, 8, 8)]),
  purchase(4, [line('4104', 21_500, 6), line('4107', 6900, 10)], {
    type: 1,
    amountRelease: 186_000,
    freginhtAmount: 800,
    discountAmount: 9000,
    couponAmount: 3000,
  }),
  purchase(5, [line('4107', 6900, 10, 4)], { amountRelease: 27_600 }),
  purchase(6, [line('4101', 21_000, 4, 4)], {
    orderStatus: 'FINISH',
    amountRelease: 84_000,
    returnFlag: false,
  }),
  purchase(7, [line('4102', 1900, 10)], { orderStatus: 'OBSOLETE' }),
  purchase(8, [line('4105', 39_800, 4)], { type: 3 }),
  purchase(10, [line('4106', 700, 48, 48), line('4108', 5200, 6, 6)], {
    type: 1,
    orderStatus: 'FINISH',
    amountRelease: 62_800,
    discountAmount: 2000,
  }),
  // The goods that a settled work order still waits for.
  purchase(9, [line('4107', 6900, 2)], { id: '8801', type: 2, serviceOrderId: '716' }),
  ...Array.from({ length: 45 }, (_, index) =>
    purchase(20 + index, [line('4106', 700, 24, 24)], {
      orderStatus: 'FINISH',
      amountRelease: 16_800,
    }),
  ),
])

const sum = (goods: Line[], amountOf: (line: Line) => number) =>
  goods.reduce((total, one) => total + amountOf(one), 0)

/** "未", "部分" or "已", by how much of the whole there is. */
const extent = (part: number, whole: number) => (!part ? '未' : part < whole ? '部分' : '已')

/** An order with all that follows from its lines. */
export function purchaseView(order: Purchase) {
  const { goodsList, freginhtAmount, discountAmount, couponAmount, amountRelease } = order
  const allGoodsAmount = sum(goodsList, (one) => one.goodsPrice * one.quantityExpect)
  // For order 7001 this is 252,000 + 57,000 for goods plus 1500 freight, so 310,500.
  const amountExpect = allGoodsAmount + freginhtAmount - discountAmount - couponAmount
  const expected = sum(goodsList, (one) => one.quantityExpect)
  // Adds up pieces across the lines: order 7002 has 8 + 48 = 56 of 68 and so reads as partly
  // received.
  const received = sum(goodsList, (one) => one.quantityRelease)
  // A copy, so the derived fields don't get into the record. For a line, quantityLimit is what can
  // still go back: 4 received less 2 returned leaves 2. An overpaid order shows nothing unpaid
  // instead of a negative amount.
  return {
    ...order,
    goodsList: goodsList.map((one) => ({
      ...one,
      quantityLimit: one.quantityRelease - (one.quantityReturned ?? 0),
    })),
    allGoodsAmount,
    amountExpect,
    orderAmount: amountExpect,
    amountUnpaid: Math.max(0, amountExpect - amountRelease),
    refundableAmount: amountRelease,
    inventoryStatus: `${extent(received, expected)}入库`,
    amountStatus: `${extent(amountRelease, amountExpect)}付款`,
    relatedNum: goodsList.length,
  }
}

/** An order as its form sends it. */
function sent({ body: { cgdOrderId: id, totalPrice, ...order } }: Call): Purchase {
  // Lines new to the order get an id and start with nothing received, while known ones keep
  // theirs. The location code is looked up again, so it always fits the place sent.
  const goodsList: Line[] = order.goodsList.map((one: Line) => ({
    ...one,
    cgdGoodsId: one.cgdGoodsId ?? `CGX${lines++}`,
    quantityRelease: one.quantityRelease ?? 0,
    locationCode: codeOf(one.warehouseLocationId),
  }))
  const goods = sum(goodsList, (one) => one.goodsPrice * one.quantityExpect)
  // Freight belongs to the price the form sends; discount and coupon don't.
  const total = goods + (order.freginhtAmount ?? 0)
  // The form's price is in the larger unit. Rounding is needed because 19.99 * 100 comes out
  // slightly below 1999 and would fail the exact comparison.
  insist(Math.round(totalPrice * 100) === total, '采购金额与商品明细不符')
  return { ...order, id, goodsList }
}

function add(call: Call) {
  const order = sent(call)
  const boughtFor = orderRecords.find(order.serviceOrderId)
  // A work order's goods are bought once; the link set below blocks a second purchase. An order
  // without a work order passes.
  insist(!boughtFor?.cgdOrderId, '该订单的商品已采购')
  // Starting at 100 keeps new order codes clear of the ones above, whose numbers end at 64.
  const number = 100 + purchaseRecords.all.length
  const type = boughtFor ? 2 : 0
  // The form's fields go over the defaults, and the type over both, so the form can't choose it.
  const added = purchaseRecords.add({ ...purchase(number, []), ...order, type })
  // The id is read from the stored order, since the form's id has just been spread over the one
  // from purchase().
  if (boughtFor) boughtFor.cgdOrderId = added.id
  return purchaseView(added)
}

/** How many of these an order has waited for, which was settled without them. */
function forOrder({ serviceOrderId }: Purchase, goodsId: string, quantity: number) {
  const line = orderRecords.find(serviceOrderId)?.goods.find((one) => one.goodsId === goodsId)
  // If the work order lacks 2 and 5 arrive, 2 are taken and nothing is lacking any more; the
  // caller puts the other 3 into stock. Without a work order 0 is taken.
  const taken = Math.min(line?.lacking ?? 0, quantity)
  if (line) line.lacking = (line.lacking ?? 0) - taken
  return taken
}

function receive(id: string, received: (Line & { warehouseId: string })[]) {
  const order = purchaseRecords.find(id)!
  // Checked before any line is touched, so a void order takes in nothing.
  insist(order.orderStatus !== 'OBSOLETE', '采购单已作废')
  for (const { cgdGoodsId, quantityRelease, warehouseId, warehouseLocationId } of received) {
    // The place has to be in the chosen warehouse. 8003 has no places, so nothing can be received
    // there.
    const places = warehouses.find((one) => one.warehouseId === warehouseId)?.storeLocationRespList
    insist(
      places?.some((place) => place.id === warehouseLocationId),
      '库位不在所选仓库',
    )
    const known = order.goodsList.find((one) => one.cgdGoodsId === cgdGoodsId)!
    // The quantity in the request is this delivery's, the one on the line the running total. With
    // 8 of 20 there, at most 12 more may come.
    const awaited = known.quantityExpect - known.quantityRelease
    insist(quantityRelease <= awaited, '入库数量超过采购数量')
    known.quantityRelease += quantityRelease
    known.warehouseLocationId = warehouseLocationId
    known.locationCode = codeOf(warehouseLocationId)
    const goods = goodsRecords.find(known.goodsId)
    // The stock grows by what the work order leaves over, and forOrder() lowers what that order
    // lacks in the same step.
    if (goods) goods.usedNum += quantityRelease - forOrder(order, known.goodsId, quantityRelease)
  }
  // Built after the loop, so the lines carry their new places. The quantity is what came now, not
  // the total received.
  const came = received.map(({ cgdGoodsId, quantityRelease: quantity }) => ({
    ...order.goodsList.find((one) => one.cgdGoodsId === cgdGoodsId)!,
    quantity,
  }))
  noteInbound(order.orderCode, order.id, came)
  // Needs the new quantities, as this delivery may be the last thing the order waited for.
  finish(order)
}

/** Nothing is left to do once all has come and has been paid. */
function finish(order: Purchase) {
  const { inventoryStatus, amountStatus } = purchaseView(order)
  const isDone = inventoryStatus === '已入库' && amountStatus === '已付款'
  // Void and force-finished orders keep their status. Between the other two it works in both
  // directions, so an order whose payments are cancelled goes back to EDITING.
  if (['EDITING', 'FINISH'].includes(order.orderStatus)) {
    order.orderStatus = isDone ? 'FINISH' : 'EDITING'
  }
}

/** The bill of an order by its number. */
function billOf(orderNo: unknown) {
  // Bills know an order by its code, not by the id used elsewhere here.
  const order = purchaseRecords.all.find(({ orderCode }) => orderCode === orderNo)
  insist(order, '采购单不存在')
  const { id, orderDate: createTime, amountRelease: paid } = order
  return { order, bill: { id, total: purchaseView(order).amountExpect, paid, createTime } }
}

export function payPurchase(orderNo: unknown, payment: Payment) {
  const { order, bill } = billOf(orderNo)
  insist(order.orderStatus !== 'OBSOLETE', '采购单已作废')
  // The paid amount grows by what note() gives back; finish() then has to see the new sum.
  order.amountRelease += note(bill, payment)
  finish(order)
}

export function cancelPayments(orderNo: unknown) {
  const { order, bill } = billOf(orderNo)
  // Payments stay in the journal, marked as deleted. The paid amount must go to zero along with
  // them, before finish() looks at it.
  for (const payment of journalOf(bill)) payment.delete = true
  order.amountRelease = 0
  finish(order)
}

const api = '/api/store-saas-product/purchase'

/** What the shop buys, from the order to its place on the shelf. */
export const purchases: Handlers = {
  [`GET ${api}/mini/order/detail`]: ({ query }) => {
    const order = purchaseRecords.find(query['cgdOrderId'])
    return order && purchaseView(order)
  },
  [`POST ${api}/mini/order/new`]: add,
  // sent() turns the form's cgdOrderId into the id by which change() finds the record, and checks
  // the price first.
  [`POST ${api}/mini/order/edit`]: (call) => purchaseView(purchaseRecords.change(sent(call))),
  [`POST ${api}/mini/order/inInventory`]: ({ body }) =>
    receive(body.cgdOrderId, body.inInventoryVOList),
  [`POST ${api}/order/obsolete`]: ({ body }) =>
    void purchaseRecords.change({ id: body.cgdOrderId, orderStatus: 'OBSOLETE' }),
  // Ends an order that isn't complete. finish() leaves this status alone, even if goods or money
  // still come.
  [`POST ${api}/order/manualTerminate`]: ({ body }) =>
    void purchaseRecords.change({ id: body.cgdOrderId, orderStatus: 'FORCE_FINISH' }),
  [`POST ${api}/mini/order/getCgdGoodsRetailPrice`]: ({ body }) => ({
    goodsList: purchaseRecords.find(body.cgdOrderId)!.goodsList.map((one) => ({
      goodsId: one.goodsId,
      goodsName: one.goodsName,
      purchasePrice: one.goodsPrice,
      goodsUnit: one.goodsUnit,
      goodsSpecification: one.goodsSpecification,
      sellPrice: goodsRecords.find(one.goodsId)?.sellPrice,
    })),
  }),
  [`POST ${api}/mini/order/saveCgdGoodsRetailPrice`]: ({ body }) => {
    // The selling price belongs to the goods, not to the order, so it changes wherever these goods
    // are read. An unknown goods id makes Object.assign throw.
    for (const { goodsId, sellPrice } of body.goodsHasRetailPriceList) {
      Object.assign(goodsRecords.find(goodsId)!, { sellPrice })
    }
  },
  'GET /api/store-saas-product/product/item/getWarehouseList': () => warehouses,
}
