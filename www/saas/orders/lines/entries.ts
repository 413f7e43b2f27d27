import type { Id } from '@saas/frame/types'
import { goodsSums, type LineSums, serviceSums } from '../amounts/prices'
import type { Order } from '../order'
import {
  type CardUse,
  inChargeFirst,
  isCardLine,
  type OrderGoodsLine,
  type OrderServiceLine,
} from './line'

// The lines of work and wash orders as the backend saves them.

const ofStore = { orderSource: 'STORE', productSource: 'distributor', sorting: 1 }
const ofService = { ...ofStore, productTypeCode: 'SERVICE' }
const ofGoods = { ...ofStore, productTypeCode: 'GOODS', isAdditional: 'NO' }

type Customer = Pick<Order, 'customerId' | 'customerName'>

const paidByCard = (line: OrderServiceLine | OrderGoodsLine) =>
  line.inputSource === 'CARD' || isCardLine(line)

function cardUse(
  { cardConsumptionReq, ...line }: OrderServiceLine | OrderGoodsLine,
  { customerId, customerName }: Customer,
): CardUse {
  const { cardId, cardName, cardNo } = cardConsumptionReq ?? line
  return { cardId, cardName, cardNo, customerId, customerName, usedQuantity: 1 }
}

const common = (
  line: OrderServiceLine | OrderGoodsLine,
  { amount, discount, subtotal }: LineSums,
  customer: Customer,
) => ({
  inputSource: line.inputSource || 'MANUAL',
  amount: String(amount),
  discountAmount: discount,
  actualAmount: String(subtotal),
  ...(paidByCard(line) && { cardConsumptionReq: cardUse(line, customer) }),
})

/** A line that takes the place of another keeps that one's technicians. */
function inCharge({ assignees }: OrderServiceLine) {
  const { assigneeId, assigneeName } = inChargeFirst(assignees)[0] ?? {}
  return assigneeId && { assigneeId, assigneeName }
}

export const serviceEntry = (line: OrderServiceLine, customer: Customer) => ({
  ...line,
  ...inCharge(line),
  ...ofService,
  ...common(line, serviceSums(line), customer),
  goodsCode: line.goodsCode || line.serviceCode,
  // What was picked brings its usual hours, and the picker's count, under these names.
  costHour: line.quantity,
})

export const goodsEntry = (line: OrderGoodsLine, customer: Customer) => ({
  ...line,
  ...ofGoods,
  ...common(line, goodsSums(line), customer),
  // A card counts uses, not pieces.
  quantity: paidByCard(line) ? 1 : line.quantity,
  count: line.quantity,
})

/** Lines that a work order no longer has. */
export const removedService = ({ id }: { id?: Id }) => ({
  ...ofService,
  id,
  inputSource: 'MANUAL',
  amount: '0',
})
export const removedGoods = ({ id }: { id?: Id }) => ({ ...ofGoods, id, inputSource: 'MANUAL' })
