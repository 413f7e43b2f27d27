/*
 * Keeps orders of goods for the shop, the stock and its movements in module arrays, and serves
 * them in pages. Confirming an order ties the three together: the order becomes received, its
 * quantities go into the stock, and each line leaves a movement. The changes stay for later
 * requests.
 */
import { type Call, type Handlers, pageOf } from './http'
import { day } from './marketing/common'

/**
 * The `pid` links an order's line to its entry in `stock`.
 */
const oil = { pid: 'PH-4101', name: '全合成机油 5W-30 4L' }
const tyre = { pid: 'PH-4102', name: '225/55R17 静音轮胎' }
const filter = { pid: 'PH-4103', name: '机油滤清器 北辰 S5 2021款 1.5T 豪华型适用' }

type Placed = [goods: typeof oil, quantity: number]

/**
 * The number is padded to three digits, so 1 ends in 001. `lines` may be null, which readers must
 * allow for.
 */
const order = (number: number, receiptStatus: string, lines: Placed[] | null) => ({
  pkid: `PH20270101${String(number).padStart(3, '0')}`,
  receiptStatus,
  createTime: day(-number, '09:20:00'),
  createdBy: '周经理',
  lines,
})

const orders = [
  order(1, 'Sent', [
    [oil, 12],
    [filter, 20],
  ]),
  order(2, 'PartialReceipted', [[tyre, 4]]),
  { ...order(3, 'Sent', null), createdBy: null },
  ...Array.from({ length: 28 }, (_, index) => order(index + 4, 'Receipted', [[oil, 6]])),
]

/**
 * A null amount counts as 0 when goods come in, and a null name is possible too.
 */
const stock = [
  { ...oil, availableNum: 36 },
  { ...tyre, availableNum: 8 },
  { ...filter, availableNum: null as number | null },
  { pid: 'PH-4199', name: null, availableNum: 2 },
]

const move = ([{ pid, name }, transactionNum]: Placed, transType: string, transTime: string) => ({
  pid,
  name,
  transactionNum,
  transType,
  transTime,
})

const movements = [
  move([oil, 1], 'Delivery', day(0, '08:40:00')),
  move([tyre, 2], 'Delivery', day(-1, '16:05:00')),
  ...Array.from({ length: 30 }, (_, index) =>
    move([oil, 6], 'Receipt', day(-index - 4, '10:30:00')),
  ),
]

/** The distribution's services name a page `current` and its size `size`. */
const page = <Row>(rows: Row[], { query, body }: Call) =>
  pageOf(
    rows,
    { query, headers: {}, body: { pageNum: body.current, pageSize: body.size } },
    { firstPage: 1 },
  )

const path = '/api/store-saas-product/distribution'

/** Goods that the platform places in the shop. */
export const distribution: Handlers = {
  [`POST ${path}/orderList`]: (call: Call) => {
    const { receiptStatus, pkids } = call.body
    // The status must be among those asked for; an empty `pkids` means no restriction.
    const found = orders.filter(
      (one) =>
        receiptStatus.includes(one.receiptStatus) && (!pkids.length || pkids.includes(one.pkid)),
    )
    const { list, total } = page(found, call)
    // Takes `lines` out of the row and sends them under other names; an order without lines gets
    // no `distributionItems`.
    const rows = list.map(({ lines, ...one }) => ({
      ...one,
      distributionItems: lines?.map(([{ name }, transferNum]) => ({
        productName: name,
        transferNum,
      })),
    }))
    return { list: rows, total }
  },
  [`GET ${path}/confirm`]: ({ query }) => {
    const found = orders.find(({ pkid }) => pkid === query['orderId'])
    // Refusing an order already received keeps a repeated request from adding its goods twice.
    if (!found || found.receiptStatus === 'Receipted') return false
    found.receiptStatus = 'Receipted'
    for (const [goods, quantity] of found.lines ?? []) {
      // Relies on each good that can be ordered having an entry in `stock`.
      const held = stock.find(({ pid }) => pid === goods.pid)!
      // Receiving 12 of the oil turns 36 into 48; the filter goes from null to 20.
      held.availableNum = (held.availableNum ?? 0) + quantity
      // Put at the front because the list runs from the newest back.
      movements.unshift(move([goods, quantity], 'Receipt', day(0, 'HH:mm:ss')))
    }
    return true
  },
  [`POST ${path}/inventoryRecord`]: (call: Call) => {
    const { type } = call.body
    // Both sides are true for a delivery asked for with `OUT`, both false for a receipt with
    // another type.
    const found = movements.filter(
      ({ transType }) => type === 'ALL' || (transType === 'Delivery') === (type === 'OUT'),
    )
    // Passes the call on unchanged, without the renaming that `page` does for `current` and
    // `size`.
    return pageOf(found, call, { firstPage: 1 })
  },
  'POST /api/saas-mid-order/distribution/inventoryList': (call: Call) => {
    const { search } = call.body
    // The text may be in the id or the name, with case counting; an empty search finds everything.
    return page(
      stock.filter(({ pid, name }) => `${pid}${name}`.includes(search)),
      call,
    )
  },
}
