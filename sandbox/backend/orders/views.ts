import { goodsRecords } from '../goods'
import type { Line, Order } from './order'

/** Whether something holds for none, some or all of the lines. */
const extent = (name: string, lines: Line[], isDone: (line: Line) => boolean) => {
  const done = lines.filter(isDone).length
  return `${name}_${!done ? 'NOT' : done < lines.length ? 'SOME' : 'OK'}`
}

const withSums = (amount: number, line: Line) => ({
  ...line,
  amount,
  actualAmount: amount - line.discountAmount,
})

const serviceView = (line: Line) => ({
  ...withSums(Math.round((line.price * line.quantity) / 100), line),
  productTypeCode: 'SERVICE',
  assigneeNames: line.assignees?.map(({ assigneeName }) => assigneeName),
  assigneeName: line.assignees?.[0]?.assigneeName,
})

function goodsView(line: Line) {
  const { usedNum, zelvoAvailableNum } = goodsRecords.find(line.goodsId) ?? {}
  const isLacking = line.requisitionedQuantity ? line.lacking : !usedNum
  return {
    // What the shop doesn't have, the parts mall sets aside for the order.
    cargoSource: isLacking && zelvoAvailableNum ? 'prt' : 'saas',
    ...withSums(line.price * line.quantity, line),
    productTypeCode: 'GOODS',
    usedNum,
    zelvoAvailableNum,
  }
}

const sum = <Row extends object>(lines: Row[], field: keyof Row) =>
  lines.reduce((total, line) => total + Number(line[field]), 0)

const states: Record<string, string> = {
  INIT: '已开单',
  EDITING: '施工中',
  OUTBOUNDING: '待结算',
  FINISH: '已完工',
  RECEIPT: '已结算',
  OBSOLETE: '已作废',
}

/** Goods of a settled order that were sold without stock. */
const missing = ({ status, goods: lines }: Order) =>
  status === 'RECEIPT' ? lines.filter(({ lacking }) => lacking) : []

/** An order with all that follows from its lines. */
export function orderView({ services, goods: sold, ...order }: Order) {
  const serviceLines = services.map(serviceView)
  const goodsLines = sold.map(goodsView)
  const lines = [...serviceLines, ...goodsLines]
  const cardDeductedAmount = sum(
    lines.filter(({ inputSource }) => inputSource === 'CARD'),
    'actualAmount',
  )
  const actualAmount =
    sum(lines, 'actualAmount') + order.extraAmount - order.reduceAmount - cardDeductedAmount
  const toBuy = missing({ services, goods: sold, ...order })
  // What cards pay in full still has to be settled.
  const isPaid = actualAmount ? order.payedAmount >= actualAmount : order.status === 'RECEIPT'
  return {
    ...order,
    services: serviceLines,
    goods: goodsLines,
    xmdStatus: states[order.status],
    statusName: states[order.status],
    assignStatus: extent('ASSIGN', services, ({ assignees }) => Boolean(assignees?.length)),
    requisitionStatus: extent(
      'REQUISITION',
      sold,
      ({ quantity, requisitionedQuantity }) => requisitionedQuantity === quantity,
    ),
    paymentStatus: `PAYMENT_${isPaid ? 'OK' : order.payedAmount ? 'SOME' : 'NOT'}`,
    settlementStatus: order.status === 'RECEIPT' ? 'SETTLEMENT_OK' : 'SETTLEMENT_NOT',
    serviceNum: services.length,
    goodsNum: sold.length,
    productAmount: sum(goodsLines, 'amount'),
    totalAmount: sum(serviceLines, 'amount'),
    amount: sum(lines, 'amount') + order.extraAmount,
    discountAmount: sum(lines, 'discountAmount'),
    serivceTotalDiscounts: sum(serviceLines, 'discountAmount'),
    goodsTotalDiscounts: sum(goodsLines, 'discountAmount'),
    cardDeductedAmount,
    actualAmount,
    purchaseGoodsBut: toBuy.length && !order.cgdOrderId ? 1 : 0,
    receiveGoodsBut: toBuy.length && order.cgdOrderId ? 1 : 0,
    purchaseGoodsInfoResps: toBuy.map((line) => ({
      goodsId: line.goodsId,
      goodsCode: line.goodsCode,
      goodsName: line.name,
      goodsUnit: line.unit,
      goodsSpecification: line.goodsSpecification,
      quantityExpect: line.lacking,
    })),
  }
}

/** The same as its detail is asked for: each kind has names of its own for its lines. */
export function orderDetail(order: Order) {
  const { services, goods, ...view } = orderView(order)
  return order.serviceOrderTypeCode === 'XSD'
    ? { ...view, goodsInfoList: goods }
    : { ...view, serviceOrderItemResps: services, goodsItemResps: goods }
}
