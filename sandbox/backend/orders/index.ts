import { user } from '../../hosts/shop'
import { note, type Payment } from '../billJournal'
import { type Call, type Handlers, refuse } from '../http'
import { spend } from '../storedValue'
import { lists } from './lists'
import { type Line, newId, type Order, type OrderKind, orderNo, timeAgo } from './order'
import { findOrder, moveTo, orderRecords } from './records'
import { handOut, stock } from './stock'
import { orderDetail, orderView } from './views'
import { workshop } from './workshop'

const detail = ({ body }: Call) => {
  const order = orderRecords.find(body.id)
  return order ? orderDetail(order) : refuse(20404, '订单不存在')
}

/** Lines that come with their ids alone have been taken off; new ones get an id. */
const savedLines = (sent: Partial<Line>[] = []) =>
  sent
    .filter(({ name }) => name)
    .map(
      (line) =>
        ({
          ...line,
          id: line.id ?? newId(),
          discountAmount: Number(line.discountAmount ?? 0),
        }) as Line,
    )

/** Saves an order and gives its id. What follows from the lines isn't taken from the page. */
function save(
  kind: OrderKind,
  header: Partial<Order>,
  services?: Partial<Line>[],
  goods?: Partial<Line>[],
) {
  const id = header.id ?? newId()
  const isNew = !orderRecords.find(id)
  orderRecords.save({
    ...(isNew && {
      serviceOrderNo: orderNo(kind, id),
      serviceOrderTypeCode: kind,
      status: 'INIT',
      payedAmount: 0,
      createUserName: user.name,
      createTime: timeAgo(),
      arrivalTime: timeAgo(),
    }),
    ...header,
    id,
    extraAmount: Number(header.extraAmount || 0),
    reduceAmount: Number(header.reduceAmount || 0),
    services: savedLines(services),
    goods: savedLines(goods),
  })
  return id
}

const saveWork = ({ body }: Call) =>
  save('GD', body.serviceOrderReq, body.serviceOrderItemResps, body.goodsItemResps)
const saveWash = ({ body }: Call) =>
  save('XMD', body.carWashServiceOrderReq, body.carWashOrderItemReqs)
const saveSale = ({ body: { addSellOrderItemReqs, modifySellOrderItemReqs, ...header } }: Call) =>
  save('XSD', header, [], addSellOrderItemReqs ?? modifySellOrderItemReqs)

/** Books payments on an order that is settled with them. */
function settle(id: string, payments: Payment[] = []) {
  const order = findOrder(id)
  for (const payment of payments) {
    const { actualAmount: total, payedAmount: paid, createTime } = orderView(order)
    note({ id, total, paid, createTime }, payment)
    order.payedAmount += Number(payment.amount)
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
  'POST /api/store-saas-order/order/mini/workOrder/add': saveWork,
  'POST /api/store-saas-order/order/mini/workOrder/update': saveWork,
  'POST /api/store-saas-order/order/mini/workOrder/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/carWash/queryDetail': detail,
  'POST /api/store-saas-order/order/mini/carWash/addNew': saveWash,
  'POST /api/store-saas-order/order/mini/carWash/update': saveWash,
  'POST /api/store-saas-order/order/mini/carWash/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/sellOrder/queryDetail': detail,
  'POST /api/store-saas-order/order/mini/sellOrder/add': saveSale,
  'POST /api/store-saas-order/order/mini/sellOrder/update': saveSale,
  'POST /api/store-saas-order/order/mini/sellOrder/obsolete': moveTo('OBSOLETE', 'updateTime'),
  'POST /api/store-saas-order/order/mini/workOrder/settlementForServiceOrder': ({ body }) =>
    settle(body.id, body.receiveVoList),
  'POST /api/store-saas-order/finance/mini/receiving/detail': ({ body }) => {
    const order = orderView(findOrder(body.orderId))
    return { ...order, payerName: order.customerName, licensePlateNum: order.licensePlateNo }
  },
  'POST /api/store-saas-order/order/mini/workOrder/receive': ({ body }) => settle(body.id, [body]),
}
