import dayjs from 'dayjs'
import { user } from '../hosts/shop'
import { templates } from './cardTemplates'
import { billCustomer, customerBills, isPaid } from './customerBills'
import { customerRecords } from './customers'
import { goodsRecords, serviceRecords } from './goods'
import { type Call, type Handlers, insist, pageOf, refuse } from './http'
import { type Line, newId, type Order, orderNo, timeAgo } from './orders/order'
import { orderRecords } from './orders/records'
import { handOut } from './orders/stock'
import { records } from './records'

interface Item {
  goodsId: string
  /** How many were bought, and how many had been used before the orders that the sandbox knows. */
  bought: number
  usedBefore: number
  /** In yuan. */
  cardPrice: number
  /** As customers read it. */
  showName?: string
}

const item = (goodsId: string, cardPrice: number, bought: number, usedBefore = 0): Item => ({
  goodsId,
  cardPrice,
  bought,
  usedBefore,
})

const card = (
  id: string,
  cardName: string,
  customerId: string,
  daysLeft: number | undefined,
  items: Item[],
  more: { rechargeAmount?: number; presentAmount?: number; createTime?: string } = {},
) => ({
  id: `8${id}`,
  cardId: id,
  cardName,
  cardNo: `CK000${id}`,
  customerId,
  items,
  forever: daysLeft === undefined,
  date: daysLeft ? dayjs().add(daysLeft, 'day').format('YYYY-MM-DD 23:59:59') : undefined,
  salesmanName: '陈小姐',
  createTime: timeAgo(95 * 24),
  rechargeAmount: 0,
  presentAmount: 0,
  ...more,
})

/** Sold count cards by the ids of their orders. */
const cardRecords = records([
  card('9001', '洗车十次卡', '502', 210, [item('3101', 28, 10, 2)]),
  card(
    '9002',
    '安心养护年卡',
    '501',
    undefined,
    [
      item('3105', 60, 4, 1),
      item('3101', 30, 2),
      item('3110', 80, 1, 1),
      item('4101', 260, 4, 1),
      item('4108', 70, 2),
      item('4107', 99, 1),
    ],
    { rechargeAmount: 500, presentAmount: 50 },
  ),
  card('9003', '洗车美容卡', '501', 12, [
    item('3101', 25, 10, 7),
    item('3104', 150, 2),
    item('4106', 10, 6, 2),
  ]),
  card('9004', '洗车十次卡', '503', 365, [item('3101', 28, 10)], { createTime: timeAgo(20) }),
  card('9005', '夏季空调卡', '502', -40, [item('3110', 60, 2, 1)]),
])
billCustomer('CARD_ORDER', '503', 280, { id: '89004', createTime: timeAgo(20) })

type Card = (typeof cardRecords.all)[number]

const cardOf = (line: Line) =>
  (line['cardConsumptionReq'] as { cardId?: unknown } | undefined)?.cardId

/** What orders, unless they are void, have taken from a card. */
const usesOf = (cardId: string, goodsId: string, orders = orderRecords.all) =>
  orders
    .filter(({ status }) => status !== 'OBSOLETE')
    .flatMap(({ services, goods }) => [...services, ...goods])
    .filter((line) => String(cardOf(line)) === cardId)
    .filter(
      (line) => String((line['isReplaced'] && line['replaceGoodsId']) || line.goodsId) === goodsId,
    ).length

const remainOf = ({ cardId }: Card, { goodsId, bought, usedBefore }: Item, orders?: Order[]) =>
  bought - usedBefore - usesOf(cardId, goodsId, orders)

/** An order, new or changed, takes no more from cards than is left on them. */
export function insistOnUses(order: Order) {
  const orders = [order, ...orderRecords.all.filter(({ id }) => id !== order.id)]
  const used = new Set([...order.services, ...order.goods].map((line) => String(cardOf(line))))
  for (const one of cardRecords.all.filter(({ cardId }) => used.has(cardId))) {
    const isEnough = one.items.every((entry) => remainOf(one, entry, orders) >= 0)
    insist(isEnough, '次卡剩余次数不足')
  }
}

/** An item as the pickers get it: with its service, or with its goods. */
function recordOf({ goodsId, cardPrice }: Item, vehicleType = 'A') {
  const service = serviceRecords.find(goodsId)
  const goods = goodsRecords.find(goodsId)
  const hour = `${vehicleType.toLowerCase()}hour` as 'ahour'
  return {
    id: `1${goodsId}`,
    goodsId,
    cardPrice,
    service: service && { ...service, costHour: service[hour] },
    goods: goods && { ...goods, warehouseId: '8001', warehouseName: '门店前仓' },
  }
}

/** What is left on these cards, an item of several cards once. */
function itemsOf(cards: Card[], { body }: Call) {
  const left = new Map<string, ReturnType<typeof recordOf> & { remainQuantity: number }>()
  for (const one of cards) {
    for (const entry of one.items) {
      const known = left.get(entry.goodsId)
      const remainQuantity = (known?.remainQuantity ?? 0) + remainOf(one, entry)
      left.set(entry.goodsId, { ...recordOf(entry, body.vehicleType), remainQuantity })
    }
  }
  return [...left.values()].filter(({ service, goods }) =>
    (body.type === 1 ? service?.serviceName : goods?.goodsName)?.includes(body.search ?? ''),
  )
}

const isPaidFor = ({ id }: Card) => {
  const bill = customerBills.find(id)
  return !bill || isPaid(bill)
}

const states = { ACTIVATED: '已激活', EXPIRED: '已过期', FINISHED: '已用完' }

function stateOf(one: Card): keyof typeof states {
  if (!one.forever && one.date! < timeAgo()) return 'EXPIRED'
  return one.items.some((entry) => remainOf(one, entry)) ? 'ACTIVATED' : 'FINISHED'
}

/** Those that the customer can use. */
const ofCustomer = (customerId: unknown) =>
  cardRecords.all.filter(
    (one) =>
      one.customerId === String(customerId) && isPaidFor(one) && stateOf(one) === 'ACTIVATED',
  )

function withHolder({ items, date, ...one }: Card) {
  const { name, phoneNumber } = customerRecords.find(one.customerId)!
  const cardStatusCode = stateOf({ items, date, ...one })
  return {
    ...one,
    expiryDate: date,
    customerName: name,
    customerPhoneNumber: phoneNumber,
    cardStatusCode,
    cardStatus: states[cardStatusCode],
    paymentStatus: isPaidFor({ items, date, ...one }) ? 'PAYMENT_OK' : 'PAYMENT_NOT',
  }
}

const linesOf = (one: Card, isWanted: (goodsId: string) => boolean) =>
  one.items
    .filter(({ goodsId }) => isWanted(goodsId))
    .map((entry) => {
      const { service, goods, ...rest } = recordOf(entry)
      const remainQuantity = remainOf(one, entry)
      const serviceItemName = service?.serviceName ?? goods?.goodsName
      return {
        ...rest,
        type: service ? 1 : 2,
        serviceItemName,
        remainQuantity,
        serviceShowName: entry.showName ?? serviceItemName,
        measuredQuantity: entry.bought,
        usedQuantity: entry.bought - remainQuantity,
      }
    })

function detail({ body }: Call) {
  const one = cardRecords.find(body.cardOrderId)
  if (!one) return refuse(20404, '次卡不存在')
  return {
    ...withHolder(one),
    cardServiceItem: linesOf(one, (id) => !!serviceRecords.find(id)),
    cardGoodsItem: linesOf(one, (id) => !!goodsRecords.find(id)),
  }
}

function soldCards(call: Call) {
  const { paymentStatus, condition, customerId } = call.body
  const found = cardRecords.all
    .map(withHolder)
    .filter(
      (one) =>
        one.paymentStatus === paymentStatus &&
        `${one.customerName} ${one.customerPhoneNumber}`.includes(condition) &&
        (!customerId || one.customerId === String(customerId)),
    )
  return pageOf(found, call, { firstPage: 1 })
}

/** What the pages send for a service or goods on a card. */
const itemOf = (line: Record<string, never>, usedBefore = 0) => ({
  ...item(
    String(line['goodsId']),
    Number(line['cardPrice'] ?? 0),
    Number(line['measuredQuantity']),
  ),
  showName: line['serviceShowName'],
  usedBefore,
})

function sell({ body }: Call) {
  const cardId = newId()
  const { customerId, cardName, salesmanName, forever, expiryDate, actualAmount } = body
  const { rechargeAmount, presentAmount, faceAmount } = body
  // Only the bonus is the seller's to choose.
  const template = templates.get(body.cardTemplateId)
  const listPrice = template.faceAmount - template.presentAmount + Number(presentAmount)
  insist(Math.abs(faceAmount - listPrice) < 0.01, '次卡面值有误')
  const sold = {
    ...card(cardId, cardName, String(customerId), undefined, []),
    items: body.cardTemplateItemModelList.map((line: never) => itemOf(line)),
    salesmanName,
    rechargeAmount,
    presentAmount,
    createTime: timeAgo(),
    forever,
    date: forever ? undefined : dayjs(expiryDate).format('YYYY-MM-DD HH:mm:ss'),
  }
  cardRecords.all.unshift(sold)
  billCustomer('CARD_ORDER', String(customerId), actualAmount, { id: sold.id })
  return sold.id
}

function change({ body }: Call) {
  const one = cardRecords.find(body.id)!
  one.items = [...body.cardServiceItem, ...body.cardGoodsItem].map((line) =>
    itemOf(line, one.items.find(({ goodsId }) => goodsId === String(line.goodsId))?.usedBefore),
  )
  one.forever = !!body.forever
  one.date = body.expiryDate ?? undefined
}

/** A card that was never used has no history. */
function uses({ query: { cardId } }: Call) {
  const found = orderRecords.all.flatMap(
    ({ id, serviceOrderTypeCode, services, goods, ...order }) => {
      const names = [...services, ...goods]
        .filter((line) => order.status !== 'OBSOLETE' && String(cardOf(line)) === cardId)
        .map(({ name }) => name)
      const taken = [...new Set(names)].map((serviceItemName) => ({
        serviceItemName,
        usedQuantity: names.filter((name) => name === serviceItemName).length,
      }))
      const use = { serviceOrderId: id, serviceOrderTypeCode, time: order.createTime, item: taken }
      return names.length ? [use] : []
    },
  )
  return found.length ? found : undefined
}

/** The cards that expire first pay first. */
function allot({ body }: Call) {
  const cards = ofCustomer(body.customerId).sort((a, b) =>
    String(a.date ?? '9').localeCompare(String(b.date ?? '9')),
  )
  return Object.entries(body.goodsNumMap as Record<string, number>).flatMap(([goodsId, count]) =>
    cards
      .flatMap((one) => {
        const entry = one.items.find((other) => other.goodsId === goodsId)
        const { cardId, cardName, cardNo } = one
        return Array.from({ length: entry ? remainOf(one, entry) : 0 }, () => ({
          ...recordOf(entry!, body.vehicleType),
          cardId,
          cardName,
          cardNo,
        }))
      })
      .slice(0, count),
  )
}

/** Each use is a line of the order that is made for it, and paid by the card. */
function writeOff({ body }: Call) {
  const { cardId, cardName, cardNo, customerId, customerName, customerPhone, items } = body
  if (!items.length) return refuse(20400, '请选择核销的项目或商品')
  const linesOf = (type: string): Line[] =>
    items
      .filter((entry: Line) => entry['productTypeCode'] === type)
      .flatMap((entry: Line) => {
        const isService = type === 'SERVICE'
        const quantity = isService ? entry.quantity : 1
        const amount = Math.round((entry.price * quantity) / (isService ? 100 : 1))
        return Array.from({ length: isService ? 1 : entry.quantity }, () => ({
          ...entry,
          id: newId(),
          name: entry['goodsName'],
          quantity,
          inputSource: 'CARD',
          discountAmount: amount - Number(entry['cardPrice']) * 100,
          cardConsumptionReq: { cardId, cardName, cardNo },
        }))
      })
  const [services, goods] = [linesOf('SERVICE'), linesOf('GOODS')]
  const id = newId()
  const order: Order = {
    id,
    serviceOrderNo: orderNo('GD', id),
    serviceOrderTypeCode: 'GD',
    status: 'RECEIPT',
    customerId,
    customerName,
    customerPhoneNumber: customerPhone,
    services,
    goods,
    extraAmount: 0,
    reduceAmount: 0,
    createUserName: user.name,
    payedAmount: [...services, ...goods].reduce(
      (sum, line) => sum + Number(line['cardPrice']) * 100,
      0,
    ),
    createTime: timeAgo(),
    arrivalTime: timeAgo(),
    settleTime: timeAgo(),
  }
  insistOnUses(order)
  orderRecords.all.unshift(order)
  handOut(order)
  return { serviceOrderId: id }
}

function writtenOff({ body }: Call) {
  const { services, goods } = orderRecords.find(body.serviceOrderId)!
  const applyResult: Record<string, number> = {}
  for (const { goodsId } of [...services, ...goods]) {
    applyResult[goodsId] = (applyResult[goodsId] ?? 0) + 1
  }
  // Sold without having been bought.
  const needPurchase = goods.some(({ lacking }) => lacking)
  return { serviceOrderId: body.serviceOrderId, applyResult, needPurchase }
}

const marketing = '/api/store-saas-marketing/mini'
const workOrder = '/api/store-saas-order/order/mini/workOrder'

export const cards: Handlers = {
  [`POST ${marketing}/cardOrder/query`]: detail,
  [`POST ${marketing}/cardOrder/list`]: soldCards,
  [`POST ${marketing}/cardOrder/add`]: sell,
  [`POST ${marketing}/card/UpdateCrdCard`]: change,
  [`GET ${marketing}/card/consumptionHistory`]: uses,
  // Here a card goes by its own id.
  [`POST ${marketing}/card/query`]: ({ body }: Call) =>
    ofCustomer(body.customerId).map((one) => ({
      ...withHolder(one),
      id: one.cardId,
      date: one.date,
    })),
  [`POST ${marketing}/card/queryCardItem`]: (call: Call) =>
    itemsOf(
      cardRecords.all.filter(({ cardId }) => cardId === String(call.body.cardId)),
      call,
    ),
  [`POST ${marketing}/card/queryCardItemByCustomer`]: (call: Call) =>
    itemsOf(ofCustomer(call.body.customerId), call),
  [`POST ${marketing}/card/allotCardItem`]: allot,
  [`POST ${workOrder}/unsettlementlist`]: ({ body }: Call) =>
    orderRecords.all.filter(
      ({ customerPhoneNumber, serviceOrderTypeCode: kind, status }) =>
        customerPhoneNumber === body.customerPhone &&
        kind !== 'XSD' &&
        !['RECEIPT', 'OBSOLETE'].includes(status),
    ),
  [`POST ${workOrder}/directappliedcard`]: writeOff,
  [`POST ${workOrder}/cardconsumption/num`]: writtenOff,
}
