import { user } from '../../hosts/shop'
import { note, type Payment } from '../billJournal'
import { insistOnUses } from '../cards'
import { type Call, type Handlers, insist, refuse } from '../http'
import { spend } from '../storedValue'
import { lists } from './lists'
import {
  type Assignee,
  type Line,
  newId,
  type Order,
  type OrderKind,
  orderNo,
  timeAgo,
} from './order'
import { findOpen, findOrder, moveTo, orderRecords } from './records'
import { handOut, stock } from './stock'
import { orderDetail, orderView } from './views'
import { workshop } from './workshop'

const detail = ({ body }: Call) => {
  const order = orderRecords.find(body.id)
  return order ? orderDetail(order) : refuse(20404, '订单不存在')
}

/**
 * New lines get an id. Of saved ones the stock knows what has been taken out, and forms can't undo it:
 * neither by fewer pieces nor by leaving the line out, which then comes with its id alone.
 */
const savedLines = (before: Line[], sent: Partial<Line>[] = []) =>
  sent.flatMap((line): Line[] => {
    const known = before.find(({ id }) => id === String(line.id))
    insist(known || !line.id, '订单明细不存在')
    const { requisitionedQuantity = 0, lacking } = known ?? {}
    insist((line.name ? line.quantity! : 0) >= requisitionedQuantity, '商品已领料，不能减少或删除')
    if (!line.name) return []
    const { id = newId() } = known ?? {}
    const discountAmount = Number(line.discountAmount ?? 0)
    return [{ ...(line as Line), id, discountAmount, requisitionedQuantity, lacking }]
  })

/** Wash orders name only the one in charge of a new service. */
function withTechnician(line: Line): Line {
  const { assignees, assigneeId, assigneeName } = line
  const inCharge = { assigneeId, assigneeName, orderNumber: 1 } as Assignee
  return assigneeId && !assignees ? { ...line, assignees: [inCharge] } : line
}

/** Lines that a form doesn't name stay: one goes only when it comes with its id alone. */
const untouched = (before: Line[], sent: Partial<Line>[] = []) =>
  before.filter((line) => !sent.some(({ id }) => String(id) === line.id))

const begun = (kind: OrderKind, id = newId()) => ({
  id,
  serviceOrderNo: orderNo(kind, id),
  serviceOrderTypeCode: kind,
  status: 'INIT',
  payedAmount: 0,
  createUserName: user.name,
  createTime: timeAgo(),
  arrivalTime: timeAgo(),
  services: [],
  goods: [],
})

/** What forms send, by the kind of order. */
const sent = {
  GD: ({ body }: Call) => [body.serviceOrderReq, body.serviceOrderItemResps, body.goodsItemResps],
  XMD: ({ body }: Call) => [body.carWashServiceOrderReq, body.carWashOrderItemReqs],
  XSD: ({ body: { addSellOrderItemReqs, modifySellOrderItemReqs, ...header } }: Call) => [
    header,
    [],
    addSellOrderItemReqs ?? modifySellOrderItemReqs,
  ],
}

/** An order as its form sends it; its sums follow from its lines. */
function write(
  order: Partial<Order> & Pick<Order, 'services' | 'goods'>,
  [header, services, goods]: ReturnType<typeof sent.GD>,
) {
  const written: Order = {
    ...header,
    ...order,
    extraAmount: Number(header.extraAmount || 0),
    reduceAmount: Number(header.reduceAmount || 0),
    services: savedLines(order.services, services).map(withTechnician),
    goods: savedLines(order.goods, goods),
  }
  const { actualAmount, cardDeductedAmount } = orderView(written)
  // Forms tell it before cards have paid their part.
  const due = actualAmount + cardDeductedAmount
  insist(Number(header.actualAmount) === due, '订单金额与明细不符')
  written.services.unshift(...untouched(order.services, services))
  written.goods.unshift(...untouched(order.goods, goods))
  insistOnUses(written)
  return written
}

const add = (kind: OrderKind) => (call: Call) => {
  const order = write(begun(kind), sent[kind](call))
  orderRecords.all.unshift(order)
  return order.id
}

const change = (kind: OrderKind) => (call: Call) => {
  const [header, ...lines] = sent[kind](call)
  const { id, payedAmount, status, services, goods } = orderRecords.get(header.id)
  orderRecords.change(write({ id, payedAmount, status, services, goods }, [header, ...lines]))
}

/** Books payments on an order that is settled with them. */
function settle(id: string, payments: Payment[] = []) {
  const order = findOpen(id)
  for (const payment of payments) {
    const { actualAmount: total, payedAmount: paid, createTime } = orderView(order)
    order.payedAmount += note({ id, total, paid, createTime }, payment)
    if (payment.paymentModeCode === 'VALUE_CARD') payByValue(order, Number(payment.amount))
  }
  handOut(order)
  Object.assign(order, { status: 'RECEIPT', settleTime: timeAgo() })
}

function payByValue(order: Order, fen: number) {
  const { fromPrincipal, fromPresent } = spend(order, fen)
  const add = (field: string, yuan: number) => {
    order[field] = Number(order[field] ?? 0) + yuan
  }
  add('cardPaymentAmount', fromPrincipal + fromPresent)
  add('cardPaymentCostAmount', fromPrincipal)
  add('cardPaymentPresentAmount', fromPresent)
}

export const orders: Handlers = {
  ...lists,
  ...stock,
  ...workshop,
  'POST /api/store-saas-order/order/mini/workOrder/detail': detail,
  'POST /api/store-saas-order/order/mini/workOrder/add': add('GD'),
  'POST /api/store-saas-order/order/mini/workOrder/update': change('GD'),
  'POST /api/store-saas-order/order/mini/workOrder/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/carWash/queryDetail': detail,
  'POST /api/store-saas-order/order/mini/carWash/addNew': add('XMD'),
  'POST /api/store-saas-order/order/mini/carWash/update': change('XMD'),
  'POST /api/store-saas-order/order/mini/carWash/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/sellOrder/queryDetail': detail,
  'POST /api/store-saas-order/order/mini/sellOrder/add': add('XSD'),
  'POST /api/store-saas-order/order/mini/sellOrder/update': change('XSD'),
  'POST /api/store-saas-order/order/mini/sellOrder/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/workOrder/settlementForServiceOrder': ({ body }) =>
    settle(body.id, body.receiveVoList),
  'POST /api/store-saas-order/finance/mini/receiving/detail': ({ body }) => {
    const order = orderView(findOrder(body.orderId))
    return { ...order, payerName: order.customerName, licensePlateNum: order.licensePlateNo }
  },
  'POST /api/store-saas-order/order/mini/workOrder/receive': ({ body }) => settle(body.id, [body]),
}
