/*
 * Keeps customers' prepaid value as a list of signed changes, newest first, and derives each
 * balance by adding the changes up. Spending, settlements and the initial rows all go through one
 * booking function, which checks the balance before it adds a row. The account list, account
 * details and change list are read from the same rows. Since rows are put at the front, a
 * customer's bookings have to be made from oldest to newest, also for the initial data at load.
 */
import { user } from '../hosts/shop'
import { billCustomer, isPaid } from './customerBills'
import { customerRecords } from './customers'
import { type Handlers, insist, pageOf } from './http'
import { newId, type Order, timeAgo } from './orders/order'

/** What changes a customer's stored value: yuan, negative when it is spent or paid back. */
interface Change {
  /**
   * Amounts are split into principal, which the customer paid in, and present, which was given on
   * top. The two are summed and checked separately.
   */
  id: string
  customerId: string
  changeType: 0 | 1 | 2 | 6
  changeNo: string
  orderId?: string
  orderNo?: string
  updateTime: string
  changePrincipal: number
  changePresent: number
  /** What the customer has after it. */
  amount: number
  salesmanName?: string
  createUserName?: string
  remark?: string
}

/** The newest first. */
const changes: Change[] = []

/**
 * Rounds yuan to two decimals, which removes floating point residue: 0.1 + 0.2 becomes 0.3 again.
 */
const cents = (yuan: number) => Math.round(yuan * 100) / 100
const sum = (rows: Change[], field: 'changePrincipal' | 'changePresent') =>
  cents(rows.reduce((total, row) => total + row[field], 0))

/**
 * Ids are compared as text, so a numeric id from a request finds its rows too. The newest-first
 * order is kept, which account() relies on.
 */
const changesOf = (customerId: unknown) =>
  changes.filter((change) => change.customerId === String(customerId))

/**
 * Also takes a selection of rows, so the same sums serve one customer, one type of change or all
 * customers together.
 */
function balanceIn(rows: Change[]) {
  const principal = sum(rows, 'changePrincipal')
  const present = sum(rows, 'changePresent')
  return { amount: cents(principal + present), principal, present }
}

export const balanceOf = (customerId: unknown) => balanceIn(changesOf(customerId))

/**
 * The amounts are signed, so spending comes in negative. Neither part may fall below zero, even if
 * the other could cover it. Rounding first keeps a residue such as -0.0000001 from failing the
 * check.
 */
const insistOnBalance = (customerId: unknown, principal: number, present: number) => {
  const balance = balanceOf(customerId)
  const left = [balance.principal + principal, balance.present + present].map(cents)
  insist(
    left.every((yuan) => yuan >= 0),
    '储值余额不足',
  )
}

function book(
  customerId: string,
  changeType: Change['changeType'],
  [changePrincipal, changePresent]: readonly [number, number],
  more: Partial<Change> = {},
) {
  insistOnBalance(customerId, changePrincipal, changePresent)
  const id = newId()
  // Has to be read before the row is added, or the change would be counted twice in the row's
  // amount. more is spread last, which lets the initial rows set their own updateTime.
  const before = balanceOf(customerId).amount
  changes.unshift({
    id,
    customerId,
    changeType,
    changeNo: `CZ20270101${id}`,
    updateTime: timeAgo(),
    changePrincipal,
    changePresent,
    createUserName: user.name,
    amount: cents(before + changePrincipal + changePresent),
    ...more,
  })
}

/** Pays an order; what the customer paid in goes first. Gives its parts. */
export function spend(
  { customerId = '', id: orderId, serviceOrderNo: orderNo }: Order,
  fen: number,
) {
  // The price comes in fen and is booked in yuan. With 30 principal and 5000 fen to pay, 30 comes
  // from principal and 20 from present. If present cannot cover the rest, book refuses the change.
  // The returned parts are positive, the booked ones negative.
  const { principal } = balanceOf(customerId)
  const fromPrincipal = Math.min(principal, fen / 100)
  const fromPresent = cents(fen / 100 - fromPrincipal)
  book(customerId, 1, [-fromPrincipal, -fromPresent], { orderId, orderNo })
  return { fromPrincipal, fromPresent }
}

const daysAgo = (days: number) => ({ updateTime: timeAgo(days * 24) })
const sold = { salesmanName: '陈小姐' }

// Each customer's row is one day newer than the one before: index 2 gets 200 principal and 10
// present, 198 days ago.
for (const [index, { id }] of customerRecords.all.slice(4).entries()) {
  book(id, 2, [100 + index * 50, index * 5], { ...daysAgo(200 - index), ...sold })
}
// Recharges must stand before the spending they cover, since book checks the balance here as well.
// These three rows bring principal from 2000 to 1320 to 1130.5, and present from 200 to 150.
book('501', 2, [2000, 200], { ...daysAgo(96), ...sold, remark: '老客户，首充多送 50 元' })
book('501', 6, [-680, 0], { ...daysAgo(95), orderId: '89002', orderNo: 'KX2027010189002' })
book('501', 1, [-189.5, -50], { ...daysAgo(30), orderId: '620', orderNo: 'WB20270101620' })
book('502', 2, [100, 20], { ...daysAgo(20), ...sold })
book('502', 1, [-100, -20], { ...daysAgo(1), orderId: '721', orderNo: 'WB20270101721' })

let rules = {
  conditionLimit: 100,
  ruleList: [
    { amount: 500, presentAmount: 50 },
    { amount: 1000, presentAmount: 150 },
    { amount: 2000, presentAmount: 400 },
  ],
}

/**
 * The Set keeps the order of first appearance, so the customer with the newest change comes first.
 */
const accounts = () =>
  [...new Set(changes.map(({ customerId }) => customerId))].map((customerId) => {
    const { name, phoneNumber } = customerRecords.find(customerId)!
    const { amount } = balanceOf(customerId)
    return {
      customerId,
      cardId: `7${customerId}`,
      customerName: name,
      customerPhone: phoneNumber,
      amount,
    }
  })

type Account = ReturnType<typeof accounts>[number]
/**
 * Sort 0 treats all accounts as equal; as sorting is stable, they stay in order of their latest
 * change. Sort 1 puts the largest amount first, sort 2 the smallest.
 */
const sorts: Record<number, (a: Account, b: Account) => number> = {
  0: () => 0,
  1: (a, b) => b.amount - a.amount,
  2: (a, b) => a.amount - b.amount,
}

function account(customerId: string) {
  const own = changesOf(customerId)
  const customer = customerRecords.find(customerId)
  // The first and last rows are read below, so a customer without changes has to leave here.
  if (!own.length || !customer) return undefined
  const { amount, principal: principalAmount, present: presentAmount } = balanceIn(own)
  // Other types count in the balance but in neither total. For the three rows of 501 above,
  // recharges come to 2200 and consumption to -239.5, while the -680 of type 6 shows only in the
  // balance.
  const [recharges, uses] = [2, 1].map((type) =>
    own.filter(({ changeType }) => changeType === type),
  )
  return {
    customerId,
    customerName: customer.name,
    customerPhone: customer.phoneNumber,
    amount,
    principalAmount,
    presentAmount,
    createTime: own.at(-1)!.updateTime,
    updateTime: own[0]!.updateTime,
    rechargeAmount: balanceIn(recharges!).amount,
    rechargeCount: recharges!.length,
    consumptionAmount: balanceIn(uses!).amount,
    consumptionCount: uses!.length,
  }
}

const api = '/api/store-saas-marketing/mini/valueCard'

/** What customers have paid in advance. */
export const storedValue: Handlers = {
  [`GET ${api}/queryTotalValue`]: () => balanceIn(changes),
  [`GET ${api}/rule/query`]: () => rules,
  [`POST ${api}/rule/add`]: ({ body }) => {
    rules = body
  },
  [`POST ${api}/queryDetailList`]: (call) => {
    const { search, sortType } = call.body
    const found = accounts().filter(({ customerName, customerPhone }) =>
      `${customerName} ${customerPhone}`.includes(search),
    )
    return pageOf(found.sort(sorts[sortType]), call, { firstPage: 1 })
  },
  // Without an account there is nothing to tell.
  [`POST ${api}/customer/queryAmount`]: ({ body: { customerId } }) =>
    changesOf(customerId).length ? balanceOf(customerId) : undefined,
  [`POST ${api}/customer/detail`]: ({ body }) => account(String(body.customerId)),
  [`POST ${api}/customer/changeList`]: (call) => ({
    ...pageOf(changesOf(call.body.customerId), call, { firstPage: 1 }),
    pageNum: call.body.pageNum,
  }),
  [`POST ${api}/settlement`]: ({ body }) => {
    const { type, changePrincipal, changePresent, salesmanName, remark } = body
    const customerId = String(body.customerId)
    // Checked before a bill is made; book checks once more, because the balance may have changed
    // by the time the bill is paid.
    insistOnBalance(customerId, changePrincipal, changePresent)
    const bill = billCustomer('VALUE_CARD_CHANGE', customerId, changePrincipal)
    const more = { orderId: bill.id, orderNo: bill.orderNo, salesmanName, remark }
    // The change is booked on payment, not on request, so an unpaid bill leaves the balance alone.
    bill.whenPaid = () => book(customerId, type, [changePrincipal, changePresent], more)
    // A bonus costs the customer nothing.
    if (isPaid(bill)) bill.whenPaid()
    return bill.id
  },
}
