import { type Handlers, pageOf } from './http'
import { payPurchase, purchaseRecords, purchaseView } from './purchases'
import { records } from './records'

/** What the shop owes a supplier for some of its purchase orders. */
const statement = (number: number, orderIds: string[], more: object = {}) => ({
  id: `77${number}`,
  statementCode: `JZ202701${number}`,
  orderIds,
  status: 0,
  statementDate: `2026-${number}-01 00:00:00` as string | null,
  payTime: null as string | null,
  ...more,
})

type Statement = ReturnType<typeof statement>

const statementRecords = records([
  statement(12, ['7003', '7006', '7020']),
  statement(11, ['7002', '7005'], { statementDate: null }),
  // Everything in it has gone back.
  statement(10, ['7022']),
  statement(9, ['7023', '7026'], { status: 1, payTime: '2026-10-04 16:20:31' }),
  ...Array.from({ length: 24 }, (_, index) =>
    statement(100 + index, [`70${String(30 + index)}`], {
      status: 1,
      statementDate: '2026-08-01 00:00:00',
      payTime: '2026-09-03 09:12:00',
    }),
  ),
])

const ordersOf = ({ orderIds }: Statement) =>
  orderIds.map((id) => purchaseView(purchaseRecords.find(id)!))

function statementView(one: Statement) {
  const orders = ordersOf(one)
  const totalAmount = orders.reduce((sum, { amountExpect }) => sum + amountExpect, 0)
  const { supplierId, supplierName, supplierContactPhone } = orders[0]!
  return {
    ...one,
    supplierId,
    supplierName,
    supplierContactPhone,
    totalAmount,
    statusName: one.status ? '已支付' : '待支付',
    totalNum: orders.length,
    toBePaidAmount: one.status ? 0 : totalAmount,
  }
}

const suppliers = [
  { supplierId: '8301', supplierName: '华东汽配' },
  { supplierId: '8302', supplierName: '恒达轮胎' },
  { supplierId: '8310', supplierName: '润通机油' },
]

/** The one whose orders the cashier has been given, and how often somebody asked about it. */
let paying: Statement | undefined
let queries = 0

const openedAt = Date.now()

const api = '/api/store-saas-product/purchase'

export const statements: Handlers = {
  // Not in the shop's first minute: whoever tries something else would have it in the way.
  [`POST ${api}/statement/fullScreen`]: () => {
    const open = statementRecords.all.filter(({ status }) => !status)
    const isTold = open.length && Date.now() - openedAt > 60_000
    return isTold ? { remark: `您有 ${open.length} 张采购对账单待付款` } : null
  },
  [`GET ${api}/supplier/defSupplier`]: () => suppliers,
  [`POST ${api}/statement/pageList`]: (call) => {
    const { status, statementDateStart: first, statementDateEnd: last, supplierIds } = call.body
    const found = statementRecords.all
      .map(statementView)
      .filter(
        (one) =>
          one.status === status &&
          (!supplierIds.length || supplierIds.includes(one.supplierId)) &&
          (!first || (one.statementDate ?? '') >= first) &&
          (!last || (one.statementDate ?? '~') <= last),
      )
    return pageOf(found, call, { firstPage: 1 })
  },
  [`POST ${api}/statement/detail`]: ({ body }) => {
    const one = statementRecords.find(body.statementId)
    return (
      one && {
        ...statementView(one),
        company: '上海华东汽车配件有限公司',
        statementDate: '2026-12-01 至 2026-12-31',
        statementDetailRespList: ordersOf(one).map((order) => ({
          cgdOrderId: order.id,
          orderCode: order.orderCode,
          status: one.status,
          cgdTime: order.orderDate.slice(0, 10),
          num: order.goodsList.reduce((sum, line) => sum + line.quantityExpect, 0),
          amount: order.amountExpect,
          deliverPrice: order.freginhtAmount,
          discountAmount: order.discountAmount,
          cgdGoodcsResps: order.goodsList,
        })),
      }
    )
  },
  [`POST ${api}/statement/toPayOrder`]: ({ body }) => {
    paying = statementRecords.find(body.statementId)!
    queries = 0
    return ordersOf(paying)
      .filter((order) => order.goodsList.some((line) => line.quantityLimit))
      .map(({ orderCode }) => orderCode)
  },
  // The bank takes a moment.
  'GET /api/store-saas-order/finance/trade/order/getPayStatus': () => {
    if (++queries < 2) return { paymentStatus: 'PROCESSING' }
    for (const { orderCode, amountUnpaid: amount } of ordersOf(paying!)) {
      if (amount) payPurchase(orderCode, { amount, paymentModeCode: 'UNIONPAY' })
    }
    Object.assign(paying!, { status: 1, payTime: '2027-01-01 10:30:00' })
    return { paymentStatus: 'SUCCESS' }
  },
}
