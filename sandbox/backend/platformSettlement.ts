/*
 * Answers the platform's settlement requests from accounts, payoff bills and withdrawals held in
 * memory. Handlers change these in place, so a later request sees what an earlier one did. Newly
 * installed orders join the accounts whenever a handler goes through accountsNow(), and confirming
 * an account also reports it to checkOrder. Paying a bill has an order: fetching the token resets
 * a counter, and asking for the result then counts up to success. Some amounts are numbers and
 * some are strings, so they pass through Number before any arithmetic.
 */
import dayjs from 'dayjs'
import { type Handlers, insist, pageOf, refuse } from './http'
import { checkOrder, installedOrders } from './platformOrders'
import { ofShop } from './platformShop'

/**
 * The day is padded so that these strings sort by date, which the install date filter relies on.
 * The hour isn't padded, so it needs two digits.
 */
const time = (day: number, hour = 10) =>
  `2026-12-${String(day).padStart(2, '0')}T${hour}:20:30.000+0800`

/** An order between its installation and the money for it; positive when the shop owes it. */
const account = (id: number, settlementAmt: number | string, more: object = {}) => ({
  orderNo: `ZL202701${id}`,
  orderId: String(id),
  settlementAmt,
  checkStatus: 0,
  checkDateTime: null as string | null,
  checkComment: '',
  installDatetime: time(28 - (id % 27)) as string | null,
  ...more,
})

const checked = { checkStatus: 2, checkDateTime: time(29) }

/**
 * The mix covers the cases a list must cope with: both signs, an amount as a string, a missing
 * install time and the three check states. The 43 generated ones fill further pages.
 */
const accounts = [
  account(88009, -136.5),
  account(88020, '-88.00'),
  account(88021, 45),
  account(88022, -1280.4, { installDatetime: null }),
  account(88010, -260, checked),
  account(88023, 32.5, { ...checked, checkStatus: 1, checkComment: '施工照片与车型不符' }),
  ...Array.from({ length: 43 }, (_, index) => account(88024 + index, -60 - index, checked)),
]

type Account = (typeof accounts)[number]

/** What has been installed today joins them. */
function accountsNow() {
  // Gives the same shape as time(), offset without a colon included, so both kinds compare as
  // strings.
  const installDatetime = dayjs().format('YYYY-MM-DDTHH:mm:ss.SSSZZ')
  for (const { orderId, orderNo, sumMoney } of installedOrders()) {
    // Keeps repeated calls from adding an order twice. account() builds the number as ZL202701
    // plus the id, so an installed order's own number has to follow that form to be recognised
    // here.
    if (accounts.some((one) => one.orderNo === orderNo)) continue
    accounts.unshift(account(Number(orderId), -sumMoney, { installDatetime }))
  }
  return accounts
}

/**
 * The request names states by word while accounts hold numbers: an account with checkStatus 1
 * passes only if the list has 'Abnormal'.
 */
const inStatus = ({ checkStatus }: Account, statuses: string[]) =>
  statuses.includes({ 0: 'UnCheck', 1: 'Abnormal', 2: 'CheckRight' }[checkStatus] ?? '')

/**
 * A higher number means an older bill: 11 gives the id 2026120011 and a date eleven days before 20
 * December, the 9th. Of its orders it keeps just the count; they are generated on request.
 */
const bill = (number: number, backMoney: number | string, payOffStatus: string, lines = 3) => ({
  shopPayoffId: `20261200${number}`,
  shopPayoffType: '1',
  shopPayoffDate: Date.parse('2026-12-20T09:30:00+08:00') - number * 86_400_000,
  backMoney,
  payOffStatus,
  accValue: null as string | null,
  lines,
})

const bills = [
  bill(11, 320.5, '未付款'),
  bill(12, 75, '未付款'),
  bill(13, -5436.2, '未付款', 2400),
  bill(14, '0.00', '未付款'),
  { ...bill(15, 210, '未付款'), accValue: '已上传凭证' },
  bill(16, 99, '付款失败'),
  bill(17, 180, '已付款'),
]

/** How often somebody asked about the payment that runs. */
let queries = 0

/**
 * Everything follows from the id, so an order looks the same in whichever list it turns up: 88300
 * costs 60 + 20 = 80 and is dated the 17th.
 */
const order = (id: number) => ({
  orderId: String(id),
  orderNo: `ZL${id}`,
  cost: 60 + (id % 40),
  checkDateTime: time(1 + (id % 28)),
  installDatetime: time(1 + (id % 28), 15),
})
const orders = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => order(first + index))

/**
 * Newest first, as new withdrawals are put in front. The batch ids merely count down from 20261228
 * and aren't dates; the first batch is the big one, with 2400 orders.
 */
const withdrawals = Array.from({ length: 45 }, (_, index) => ({
  batchId: 20261228 - index,
  applyMoney: index ? 1200 + index * 10 : '186400.50',
  createTime: time(28 - (index % 28)),
  payStatus: index < 2 ? '处理中' : '已支付',
  count: index ? 3 : 2400,
}))

const money = { normalWithdrawalTotalMoney: 3680.5, vipWithdrawalMoney: 912 }
/** What a kind of withdrawal takes. */
const kinds = { 0: 'normalWithdrawalTotalMoney', 1: 'vipWithdrawalMoney' } as const

const settlement = '/md-finance-reconciliation-service'
const query = '/md-shop-finance-withdraw-api/shop-withdraw/query'
const withdrawing = '/shop-finance/finance-shop-with-drawal-bills-excute'

/** The platform's accounts with the shop. */
export const platformSettlement: Handlers = {
  [`POST ${settlement}/web/account/order-account-list-page`]: ({ body }) => {
    // Dates compare as text. A start of 2026-12-05 includes that morning, since the longer string
    // sorts after its own prefix, and cutting to ten characters includes the whole end day.
    // Without an install time an account drops out under either bound; '~' sorts after any digit.
    const found = accountsNow().filter(
      (one) =>
        inStatus(one, body.orderCheckStatus) &&
        one.orderNo.includes(body.orderNo) &&
        (!body.startInstallDate || (one.installDatetime ?? '') >= body.startInstallDate) &&
        (!body.endInstallDate || (one.installDatetime ?? '~').slice(0, 10) <= body.endInstallDate),
    )
    // This request calls its page pageIndex, so the call is rebuilt with the pageNum that pageOf
    // is given elsewhere.
    const { list: results, total } = pageOf(
      found,
      { query: {}, headers: {}, body: { ...body, pageNum: body.pageIndex } },
      { firstPage: 1 },
    )
    // Sums all matches, not just the page shown. Without Number, '-88.00' would be joined on as
    // text.
    const sumSettlementAmt = found.reduce((sum, one) => sum + Number(one.settlementAmt), 0)
    return { orderList: { results, total }, sumSettlementAmt }
  },
  [`GET ${settlement}/clearing/query/getOrderCheckInfo`]: ({ query: { orderNo } }) => {
    // An unknown number still gets an answer, from a checked account made up for this reply and
    // not stored.
    const one =
      accountsNow().find((known) => known.orderNo === orderNo) ?? account(88099, -80, checked)
    // The two fees add up to the settlement sum: for -136.5 the sum is 136.5, made of 80 for
    // installation and 56.5 for service.
    return {
      ...one,
      orderNo,
      orderType: '到店安装',
      payMethod: '在线支付',
      sumMoney: 468,
      cashAmtForOnLineOrder: 0,
      installFeeAmtOnLineOrder: '80.00',
      serviceFeeAmtOnLineOrder: -Number(one.settlementAmt) - 80,
      settlementSumMoney: -Number(one.settlementAmt),
    }
  },
  [`POST ${settlement}/dra-vik/withdraw/confirm-account-check`]: ({ body }) => {
    const one = accountsNow().find(({ orderNo }) => orderNo === body.orderNo)
    // Refuses an unknown order as well as one confirmed before, because confirming sets the status
    // to 2.
    insist(one?.checkStatus === 0, '该订单无需对账')
    Object.assign(one, checked)
    checkOrder(body.orderNo)
  },
  [`GET ${settlement}/dra-vik/account/setting/settlement-date`]: () => ({
    displayMsg: '下次结算日为1月5日，届时已核对的订单将一并结算',
  }),
  [`POST ${settlement}/web/account/shop-payoff-list`]: (call) => {
    const { payStatus } = call.body
    const found = bills.filter((one) => payStatus === '全部' || one.payOffStatus === payStatus)
    const { list: results, total } = pageOf(found, call, { firstPage: 1 })
    return { results, total }
  },
  [`GET ${settlement}/web/account/shop-payoff-item-list`]: ({ query: { id } }) => {
    // An unknown bill has no lines and so gives an empty list.
    const { lines = 0 } = bills.find(({ shopPayoffId }) => shopPayoffId === id) ?? {}
    return {
      orderList: orders(88300, lines).map((one) => ({ ...one, settlementAmt: -one.cost })),
    }
  },
  [`POST ${settlement}/shop-payoff/pay/get-pay-token`]: () => {
    // Starts the count afresh for the next payment, whose first query will again say false.
    queries = 0
    return { cashierUrl: '/cashier' }
  },
  // The bank takes a moment; with the second bill it never makes up its mind.
  [`GET ${settlement}/shop-payoff/pay/get-pay-result`]: ({ query: { shopPayoffId } }) => {
    // The first query after a token gives false, the second settles the bill.
    if (++queries < 2 || shopPayoffId === '2026120012') return false
    bills.find((one) => one.shopPayoffId === shopPayoffId)!.payOffStatus = '已付款'
    return true
  },

  'GET /shop-finance-report/draVik/report/draVik/withdrawal': () => money,
  'GET /shop-finance-report/draVik/report/draVik/accounting': () => ({
    uncheckMoney: 1459.9,
    unSettlementMoney: '3743.50',
    unPaidMoney: 5436.2,
    paidMoneyThisMonth: -20,
  }),
  'GET /shop-extendinfo/dra-vik-app/shop/get-shops-bank': () => ({
    data: {
      openingName: '上海城东汽车服务有限公司',
      openingBank: '招商银行上海川沙支行',
      bankCardNumber: '6214830212345678',
    },
  }),
  ...ofShop({
    [`POST ${withdrawing}/judgeWithdrawalV1`]: ({ body }) =>
      money[kinds[body.postData.type as 0 | 1]]
        ? { codeEnum: 'SUCCESS' }
        : { codeEnum: 'NO_MONEY', message: '当前没有可提现金额' },
    [`POST ${withdrawing}/insert-withdrawal-bills-batch`]: ({ body }) => {
      // The same kinds lead to the same balance as in the check above, so both handlers agree on
      // whether there is money.
      const kind = kinds[body.postData.batchType as 0 | 1]
      if (!money[kind]) return refuse(20001, '当前没有可提现金额')
      withdrawals.unshift({
        batchId: 20270101,
        applyMoney: money[kind],
        createTime: '2027-01-01T10:30:00.000+0800',
        payStatus: '处理中',
        count: 30,
      })
      // Has to follow the new entry, which takes its amount from here. Asking again for this kind
      // is then refused.
      money[kind] = 0
      return { success: true }
    },
    [`POST ${query}/query-with-drawal-bills-order-list`]: ({ body }) => {
      // Apart from '0', the kind of business doubles as the number of orders: '5' lists five, and
      // is also the case without a reservoir list.
      const [business] = body.postData.withDrawalType
      return {
        canWithDrawalOrderList:
          business === '0' ? orders(91000, 1800) : orders(88400, Number(business)),
        reservoirOrderList: business === '5' ? null : orders(88500, 4),
      }
    },
  }),
  [`POST ${query}/query-bills-history-list`]: ({ body }) => {
    const { pageNum, pageSize } = body.postData
    // Pages count from 1. With 45 entries and 20 a page, page 2 ends at 40 and has a next one;
    // page 3 holds the last five.
    const end = pageNum * pageSize
    return { list: withdrawals.slice(end - pageSize, end), hasNextPage: end < withdrawals.length }
  },
  [`POST ${query}/query-shop-with-drawal-order-list`]: ({ body }) => {
    // Batch ids are numbers here but text in the request. An unknown batch gives no orders, and
    // the orderId sent may be just a part of an order number.
    const { count = 0 } = withdrawals.find(({ batchId }) => String(batchId) === body.batchId) ?? {}
    return orders(91000, count).filter(({ orderNo }) => orderNo.includes(body.orderId))
  },
  'GET /shop-finance/finance-shop-with-drawal-bills-qeuery/order-details': ({
    query: { orderId },
  }) => ({
    ...order(Number(orderId)),
    status: '已安装',
    mobile: '13912341234',
    productName: '精洗',
    num: 1,
  }),
}
