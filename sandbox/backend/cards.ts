import dayjs from 'dayjs'
import { user } from '../hosts/shop'
import { customerRecords } from './customers'
import { goodsRecords, serviceRecords } from './goods'
import { type Call, type Handlers, refuse } from './http'
import { type Line, newId, orderNo, timeAgo } from './orders/order'
import { orderRecords } from './orders/records'
import { records } from './records'

interface Item {
  goodsId: string
  /** How many were bought, and how many had been used before the orders that the sandbox knows. */
  bought: number
  usedBefore: number
  /** In yuan. */
  cardPrice: number
}

const item = (goodsId: string, cardPrice: number, bought: number, usedBefore = 0): Item => ({
  ...{ goodsId, cardPrice, bought, usedBefore },
})

const card = (
  id: string,
  cardName: string,
  customerId: string,
  daysLeft: number | undefined,
  items: Item[],
) => ({
  ...{ id: `8${id}`, cardId: id, cardName, cardNo: `CK000${id}`, customerId, items },
  forever: daysLeft === undefined,
  date: daysLeft && dayjs().add(daysLeft, 'day').format('YYYY-MM-DD HH:mm:ss'),
})

/** Sold count cards by the ids of their orders. */
const cardRecords = records([
  card('9001', '洗车十次卡', '502', 210, [item('3101', 28, 10, 2)]),
  card('9002', '安心养护年卡', '501', undefined, [
    item('3105', 60, 4, 1),
    item('3101', 30, 2),
    item('3110', 80, 1, 1),
    item('4101', 260, 4, 1),
    item('4108', 70, 2),
    item('4107', 99, 1),
  ]),
  card('9003', '洗车美容卡', '501', 12, [
    item('3101', 25, 10, 7),
    item('3104', 150, 2),
    item('4106', 10, 6, 2),
  ]),
])

type Card = (typeof cardRecords.all)[number]

const cardOf = (line: Line) =>
  (line['cardConsumptionReq'] as { cardId?: unknown } | undefined)?.cardId

/** What orders, unless they are void, have taken from a card. */
const usesOf = (cardId: string, goodsId: string) =>
  orderRecords.all
    .filter(({ status }) => status !== 'OBSOLETE')
    .flatMap(({ services, goods }) => [...services, ...goods])
    .filter((line) => String(cardOf(line)) === cardId)
    .filter(
      (line) => String((line['isReplaced'] && line['replaceGoodsId']) || line.goodsId) === goodsId,
    ).length

const remainOf = ({ cardId }: Card, { goodsId, bought, usedBefore }: Item) =>
  bought - usedBefore - usesOf(cardId, goodsId)

/** An item as the pickers get it: with its service, or with its goods. */
function recordOf({ goodsId, cardPrice }: Item, vehicleType = 'A') {
  const service = serviceRecords.find(goodsId)
  const goods = goodsRecords.find(goodsId)
  const hour = `${vehicleType.toLowerCase()}hour` as 'ahour'
  return {
    ...{ id: `1${goodsId}`, goodsId, cardPrice },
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

const ofCustomer = (customerId: unknown) =>
  cardRecords.all.filter((one) => one.customerId === String(customerId))

const withHolder = (one: Card) => {
  const { name, phoneNumber } = customerRecords.find(one.customerId)!
  return { ...one, customerName: name, customerPhoneNumber: phoneNumber, cardStatus: '已激活' }
}

const linesOf = (one: Card, isWanted: (goodsId: string) => boolean) =>
  one.items
    .filter(({ goodsId }) => isWanted(goodsId))
    .map((entry) => {
      const { service, goods, ...rest } = recordOf(entry)
      const remainQuantity = remainOf(one, entry)
      const serviceItemName = service?.serviceName ?? goods?.goodsName
      const usedQuantity = entry.bought - remainQuantity
      return { ...rest, serviceItemName, usedQuantity, remainQuantity }
    })

function detail({ body }: Call) {
  const one = cardRecords.find(body.cardOrderId)
  if (!one) return refuse(20404, '次卡不存在')
  return {
    ...withHolder(one),
    expiryDate: one.date,
    cardServiceItem: linesOf(one, (id) => !!serviceRecords.find(id)),
    cardGoodsItem: linesOf(one, (id) => !!goodsRecords.find(id)),
  }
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
          ...{ ...recordOf(entry!, body.vehicleType), cardId, cardName, cardNo },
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
          ...{ ...entry, id: newId(), name: entry['goodsName'], quantity, inputSource: 'CARD' },
          discountAmount: amount - Number(entry['cardPrice']) * 100,
          requisitionedQuantity: isService ? undefined : 1,
          cardConsumptionReq: { cardId, cardName, cardNo },
        }))
      })
  const [services, goods] = [linesOf('SERVICE'), linesOf('GOODS')]
  const id = newId()
  orderRecords.save({
    ...{ id, serviceOrderNo: orderNo('GD', id), serviceOrderTypeCode: 'GD', status: 'RECEIPT' },
    ...{ customerId, customerName, customerPhoneNumber: customerPhone, services, goods },
    ...{ extraAmount: 0, reduceAmount: 0, createUserName: user.name },
    payedAmount: [...services, ...goods].reduce(
      (sum, line) => sum + Number(line['cardPrice']) * 100,
      0,
    ),
    ...{ createTime: timeAgo(), arrivalTime: timeAgo(), settleTime: timeAgo() },
  })
  return { serviceOrderId: id }
}

function writtenOff({ body }: Call) {
  const { services, goods } = orderRecords.find(body.serviceOrderId)!
  const applyResult: Record<string, number> = {}
  for (const { goodsId } of [...services, ...goods]) {
    applyResult[goodsId] = (applyResult[goodsId] ?? 0) + 1
  }
  // Sold without having been bought.
  const needPurchase = goods.some(({ goodsId }) => !goodsRecords.find(goodsId)?.usedNum)
  return { serviceOrderId: body.serviceOrderId, applyResult, needPurchase }
}

const marketing = '/api/store-saas-marketing/mini'
const workOrder = '/api/store-saas-order/order/mini/workOrder'

export const cards: Handlers = {
  [`POST ${marketing}/cardOrder/query`]: detail,
  // Here a card goes by its own id.
  [`POST ${marketing}/card/query`]: ({ body }: Call) =>
    ofCustomer(body.customerId).map((one) => ({ ...withHolder(one), id: one.cardId })),
  [`POST ${marketing}/card/queryCardItem`]: (call: Call) =>
    itemsOf(
      cardRecords.all.filter(({ cardId }) => cardId === String(call.body.cardId)),
      call,
    ),
  [`POST ${marketing}/card/queryCardItemByCustomer`]: (call: Call) =>
    itemsOf(ofCustomer(call.body.customerId), call),
  [`POST ${marketing}/card/allotCardItem`]: allot,
  [`POST ${workOrder}/directappliedcard`]: writeOff,
  [`POST ${workOrder}/cardconsumption/num`]: writtenOff,
}
