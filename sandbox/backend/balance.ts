import dayjs from 'dayjs'
import { type Handlers, pageOf } from './http'
import { orderRecords } from './orders/records'

const card = { bankName: '东港银行', bankNo: '6621' }

const some = <Row>(length: number, rowOf: (index: number) => Row) =>
  Array.from({ length }, (_, index) => rowOf(index))

const paidOrders = orderRecords.all.filter(({ payedAmount }) => payedAmount)
const categories = { GD: ['SERVICE_ORDER', '工单'], XMD: ['WASHING_ORDER', '洗车单'] } as const

/** The online payments of a day. */
const paymentsOn = (day: dayjs.Dayjs, count: number) =>
  some(count, (index) => {
    const order = paidOrders[index % paidOrders.length]!
    const [businessCategoryCode, businessCategoryName] = categories[
      order.serviceOrderTypeCode as 'GD'
    ] ?? ['SALES_ORDER', '销售单']
    return {
      id: `${day.format('MMDD')}${index}`,
      orderId: order.id,
      orderNo: order.serviceOrderNo,
      businessCategoryCode,
      businessCategoryName,
      amount: order.payedAmount / 100,
      createTime: day.subtract(index * 9, 'minute').format('YYYY-MM-DD HH:mm:ss'),
      paymentModeName: index % 3 ? '微信' : '支付宝',
    }
  })

const sumOf = (rows: { amount: number }[]) =>
  Math.round(rows.reduce((sum, { amount }) => sum + amount, 0) * 100) / 100

/** Paid out every day at three; before, the bank looks at it. */
function withdrawal(daysAgo: number) {
  const day = dayjs().subtract(daysAgo, 'day').hour(15).minute(0)
  const details = paymentsOn(day, 40 + (daysAgo % 5) * 15)
  const amount = sumOf(details)
  const deductionAmount = Math.round(amount * 0.6) / 100
  return {
    ...card,
    withdrawalDate: day.format('YYYY-MM-DD HH:mm:ss'),
    details,
    deductionAmount,
    actualAmount: Math.round((amount - deductionAmount) * 100) / 100,
    status: daysAgo === 2 ? 9 : 1,
    message: '<p>银行退回：<b>户名不符</b></p>请在PC后台核对后重新提交',
  }
}

const open = paymentsOn(dayjs(), 45)
const withdrawals = {
  1: some(2, (index) => withdrawal(index + 1)),
  2: some(45, (index) => withdrawal(index + 3)),
}

const api = '/api/store-saas-order/order/withdrawal'

/** What customers have paid online, on its way to the shop's bank card. */
export const balance: Handlers = {
  [`GET ${api}/withdrawalInfo`]: () => ({ ...card, amount: sumOf(open) }),
  [`POST ${api}/tradeOrderPageList`]: (call) => pageOf(open, call, { firstPage: 1 }),
  [`POST ${api}/withdrawalOrderPageList`]: (call) =>
    pageOf(withdrawals[call.body.status as 1], call, { firstPage: 1 }),
}
