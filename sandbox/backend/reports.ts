/*
 * Computes the shop's figures for takings, profit, debts and stock. Takings of past days follow
 * from the date by formula, while today's are the settled orders, so an order settled now changes
 * the totals and trends. A share decides which part of a day's takings a report sees. Receivables
 * and payables are two views of one generated set of bills, and stock figures come from the goods
 * records.
 */
import { goodsRecords } from './goods'
import { type Call, type Handlers, pageOf } from './http'
import { orderRecords } from './orders/records'
import { recordsOf } from './stock'

/**
 * In milliseconds. The weekly summaries step back by it, from seven days ago up to yesterday.
 */
const day = 86_400_000
/**
 * Rounding removes the floating-point remainder: 1.15 * 100 is slightly under 115 and would
 * otherwise not be a whole number.
 */
const fen = (yuan: number) => Math.round(yuan * 100)
const some = <Row>(length: number, rowOf: (index: number) => Row) =>
  Array.from({ length }, (_, index) => rowOf(index))
/**
 * Wraps round at the end of the list, which must not be empty.
 */
const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length]!
const pad = (number: number) => String(number).padStart(2, '0')
/**
 * Uses local time, and pads with zeros so that comparing texts compares days. A text that goes on
 * with a time, as in '2027-01-05 09:30', sorts after the bare '2027-01-05', which is how today's
 * orders are recognised.
 */
const dayText = (time: Date) =>
  `${time.getFullYear()}-${pad(time.getMonth() + 1)}-${pad(time.getDate())}`

const kinds: Record<string, string> = { GD: '维保工单', XMD: '洗车工单', XSD: '销售单' }

/** What the shop has settled since the morning. */
const ordersToday = () =>
  orderRecords.all
    .filter(({ status, settleTime }) => status === 'RECEIPT' && settleTime! >= dayText(new Date()))
    .map(({ serviceOrderNo: orderCode, serviceOrderTypeCode, payedAmount }) => ({
      orderCode,
      orderType: kinds[serviceOrderTypeCode],
      amount: payedAmount / 100,
    }))

/** The shop's part in takings: on the days before, and today, when the platform has paid nothing yet. */
const SHOP = { before: 0.8, today: 1 }
/**
 * The shop's and the platform's shares must add up to BOTH, 0.8 + 0.2 before and 1 + 0 today, or
 * the two incomes no longer make up the takings that profit is based on.
 */
const PLATFORM = { before: 0.2, today: 0 }
const BOTH = { before: 1, today: 1 }

/** The takings on a day: more at the weekend, none before it has come. */
function takingsOn(time: Date, share: typeof BOTH) {
  if (dayText(time) > dayText(new Date())) return 0
  if (dayText(time) === dayText(new Date())) {
    return ordersToday().reduce((sum, { amount }) => sum + amount, 0) * share.today
  }
  // The remainder by 6 is zero for Sunday (0) and Saturday (6) alone. Saturday the 10th gives
  // 3200.5 + 830 + 2400 = 6430.5, of which the shop's share is 5144.4.
  return (3200.5 + time.getDate() * 83 + (time.getDay() % 6 ? 0 : 2400)) * share.before
}

/** The days from one to another, or the months, each with what was taken in. */
function takings({ startTime, endTime, dateType }: Call['body'], share = BOTH) {
  // For these long ranges the key is cut to seven characters, such as '2027-01', so that a month's
  // days add up under one key.
  const isByMonth = ['thisQuarter', 'semiannual', 'annual'].includes(dateType)
  const sums: Record<string, number> = {}
  // With the T, '2027-01-01 00:00:00' is in ISO form and is read as local time, matching dayText.
  const time = new Date(startTime.replace(' ', 'T'))
  // The date is moved on in place, rolling over at month ends, and the end itself is included.
  for (; time <= new Date(endTime.replace(' ', 'T')); time.setDate(time.getDate() + 1)) {
    const date = dayText(time).slice(0, isByMonth ? 7 : 10)
    sums[date] = (sums[date] ?? 0) + takingsOn(time, share)
  }
  // The keys contain hyphens, so entries come in the order of insertion, which is by date. Days
  // still to come stay in the result with an amount of 0.
  return Object.entries(sums).map(([date, amount]) => ({ date, amount }))
}

const totalOf = ({ body }: Call, share = BOTH) =>
  takings(body, share).reduce((sum, { amount }) => sum + amount, 0)

const revenue = '/api/store-saas-report/report/revenue'

/**
 * Makes the total, trend and list requests for one source of income; orderOf supplies what its
 * rows have besides the amount.
 */
const income = (by: string, share: typeof BOTH, orderOf: (index: number) => object): Handlers => ({
  [`POST ${revenue}/getRevenue${by}Total`]: (call: Call) => {
    const amount = totalOf(call, share)
    return { orderCount: Math.round(amount / 100), amount }
  },
  [`POST ${revenue}/getRevenue${by}Trend`]: ({ body }: Call) => ({
    amountProcess: takings(body, share),
  }),
  [`POST ${revenue}/getRevenue${by}List`]: (call: Call) => {
    // With a share of 0 for today this is falsy, so the platform's list shows none of today's
    // orders.
    const hasToday = share.today && call.body.endTime >= dayText(new Date())
    // Today is taken out because its real orders are put in front of the generated rows and would
    // otherwise count twice.
    const takenBefore = totalOf(call, { ...share, today: 0 })
    // One row per 100 taken, at most 45: takings of 5144.4 would give 51 and are capped.
    const before = some(Math.min(45, Math.round(takenBefore / 100)), (index) => ({
      ...orderOf(index),
      amount: pick([268, 35, 1280.5, 68, 499.9], index),
    }))
    return pageOf([...(hasToday ? ordersToday() : []), ...before], call, { firstPage: 1 })
  },
})

/**
 * Sales of 1000 cost 620 and leave 380. The rate '38.00%' is written out as a text in the answers,
 * so it has to change along with the 0.62.
 */
const margins = (salesAmount: number) => {
  const expense = salesAmount * 0.62
  return { salesAmount, expense, grossMargin: salesAmount - expense }
}

const profit: Handlers = {
  [`POST ${revenue}/getRevenueSaasGrossMarginTotal`]: (call: Call) => {
    const { expense, ...main } = margins(totalOf(call))
    return {
      ...main,
      salesCostAmount: expense,
      grossMarginRate: '38.00%',
      otherBizIncome: 1200,
      otherIncome: 0,
      otherBizExpense: 260.5,
      otherCost: 88,
    }
  },
  [`POST ${revenue}/getSaasGrossMarginTrend`]: ({ body }: Call) => ({
    amountProcess: takings(body).map(({ date, amount }) => ({ date, ...margins(amount) })),
  }),
  // Shares of the total: a half, a third, a quarter and, for the last, a sixth. The fourth item
  // has no sales and therefore a null rate, not a percentage.
  [`POST ${revenue}/getSaasGrossMarginItem`]: (call: Call) =>
    ['维保', '洗车', '销售', '会员卡', '平台服务（含上门救援与事故车推荐）'].map(
      (serverOrderName, index) => ({
        serverOrderCode: String(index),
        serverOrderName,
        ...(index === 3
          ? { salesAmount: 0, expense: 0, grossMargin: 0, grossMarginRate: null }
          : { ...margins(totalOf(call) / (index + 2)), grossMarginRate: '38.00%' }),
      }),
    ),
}

/** What was open on each of the last seven days. */
const week = (open: number) =>
  some(7, (index) => ({
    summaryDay: dayText(new Date(Date.now() - (7 - index) * day)),
    hisUnpayedAmount: open + index * 1210,
    unpayedAmount: pick([1210, 0, 860.5], index),
  }))

const byAmount =
  <Row>(amounts: ((row: Row) => number)[], { body }: Call) =>
  (a: Row, b: Row) => {
    // Codes count from one and follow the order of sorts: 1 is the open amount, 2 the amount due,
    // 3 the part already paid. Another code finds no function, and sorting throws.
    const amountOf = amounts[body.orderByCode - 1]!
    return amountOf(b) - amountOf(a)
  }

/**
 * Amounts due fall by 173 a bill, from 12,680.5 to 5068.5, and are in turn fully, half and a
 * quarter open. The second bill has 12,507.5 due and 6253.75 open.
 */
const bills = some(45, (index) => {
  const due = 12_680.5 - index * 173
  return { id: String(9100 + index), due, open: pick([due, due * 0.5, due * 0.25], index) }
})
const sorts = [
  ({ open }: (typeof bills)[number]) => open,
  ({ due }: (typeof bills)[number]) => due,
  ({ due, open }: (typeof bills)[number]) => due - open,
]

const accounts: Handlers = {
  'POST /api/store-saas-report/report/finReceiving/weekFinReceivingReport': () => ({
    summaryFinReceivingDailyRespList: week(96_420),
    allUnpayedAmount: 104_540.5,
    badDebtAmount: 1280,
    badDebtRate: '1.22%',
  }),
  'POST /api/store-saas-report/report/finReceiving/getFinReceivingList': (call) => {
    const payers = ['张先生', '城东物流有限公司莫力达瓦达斡尔族自治旗分公司', '李女士']
    // Sorting works in place and the bills are shared with the payables, hence the copy. Ranks are
    // given before the filter by number, so a bill that is searched for keeps its place in the
    // whole list.
    const rows = [...bills].sort(byAmount(sorts, call)).map(({ id, due, open }, index) => ({
      id,
      rank: index + 1,
      code: `DS20270101${id}`,
      payerName: pick(payers, index),
      actualAmount: fen(due),
      unpaidAmount: fen(open),
    }))
    return pageOf(
      rows.filter(({ code }) => code.includes(call.body.orderNo)),
      call,
    )
  },
  'POST /api/store-saas-report/report/finNonpay/weekNonpayReport': () => ({
    summaryFinNonPayDailyRespList: week(42_300),
    allUnpayedAmount: 50_420.5,
    allPayedAmount: 286_300,
  }),
  'POST /api/store-saas-order/finance/mini/nonpayment/unpayPageForReport': (call) => {
    const sellers = ['华东汽配旗舰仓', '润驰润滑油（上海）有限公司浦东经营部', '王师傅']
    // Amounts stay decimal here, while the receivables list turns them into whole hundredths.
    const rows = [...bills].sort(byAmount(sorts, call)).map(({ id, due, open }, index) => ({
      id,
      orderNo: `DF20270101${id}`,
      sellerName: pick(sellers, index),
      actualAmountDecimal: due,
      unPayedAmountDecimal: open,
    }))
    const found = rows.filter(({ orderNo }) => orderNo.includes(call.body.wholeOrderNo))
    return { ...pageOf(found, call), pageNum: call.body.pageNum + 1 }
  },
}

/**
 * The purchase price is in hundredths: 4 pieces at 2500 are worth 100.
 */
const stockOf = ({ goodsId, goodsCode, goodsName, usedNum, purchasePrice }: Goods) => ({
  skuId: `9${goodsId}`,
  skuCode: goodsCode,
  skuName: goodsName,
  qtyTotal: usedNum,
  qtyTotalPrice: (usedNum * purchasePrice) / 100,
})
type Goods = (typeof goodsRecords.all)[number]

/** What lies in these warehouses: the shop has one. */
const stockIn = ({ body }: Call) => (body.warehouseIds.length ? goodsRecords.all.map(stockOf) : [])

const stockCosts: Handlers = {
  'POST /api/saas-store-wms-api/web/qty/skuPricePage': (call) => {
    const { skuName, sortType } = call.body
    const field = sortType === 1 ? 'qtyTotal' : 'qtyTotalPrice'
    // The rows are made anew by stockIn, so sorting them leaves the goods records in their order.
    // Without a chosen warehouse there are none.
    const rows = stockIn(call).filter((row) => row.skuName.includes(skuName))
    return recordsOf(
      rows.sort((a, b) => b[field] - a[field]),
      call,
    )
  },
  'POST /api/saas-store-wms-api/web/qty/totalSkuQtyAndPrice': (call) => {
    const rows = stockIn(call)
    return {
      skuNum: rows.length,
      skuQtyTotal: rows.reduce((sum, { qtyTotal }) => sum + qtyTotal, 0),
      skuQtyTotalPrice: rows.reduce((sum, { qtyTotalPrice }) => sum + qtyTotalPrice, 0),
    }
  },
}

/** The shop's figures: what it takes in, is owed, owes and has in stock. */
export const reports: Handlers = {
  ...income('Saas', SHOP, (index) => ({
    orderCode: `WB20270101${1000 + index}`,
    orderType: pick(Object.values(kinds), index),
  })),
  ...income('Zelvo', PLATFORM, (index) => ({
    orderCode: `ZF20270101${1000 + index}`,
    businessType: pick(['轮胎安装', '小保养'], index),
  })),
  ...profit,
  ...accounts,
  ...stockCosts,
}
