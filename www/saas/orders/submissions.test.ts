/*
 * Checks the request bodies in which work, wash and sale orders are sent for saving. Each test
 * builds a draft, hands it to the submission function for its kind and compares the result, mostly
 * after a round trip through JSON, which drops undefined fields. The fixtures are shared, so the
 * expected sums can be followed from them. Prices are in fen, a service's quantity is in
 * hundredths of an hour, and computed sums come out as strings.
 */
import { expect, test } from '@rstest/core'
import type { OrderGoodsLine, OrderServiceLine } from './lines/line'
import { saleOrderSubmission } from './sale/submission'
import { washOrderSubmission } from './wash/submission'
import type { WorkOrder } from './work/api'
import { workOrderSubmission } from './work/submission'

/** A body as the backend gets it. */
const sent = (body: object) => JSON.parse(JSON.stringify(body))

const customer = { customerId: 5, customerName: '张先生' }

/**
 * The numbers force a rounding: 3333 fen an hour for 150 hundredths of an hour is 4999.5 fen,
 * expected as 5000; less the discount of 500 that leaves 4500.
 */
const service: OrderServiceLine = {
  name: '四轮定位',
  serviceCode: 'SW',
  price: 3333,
  quantity: 150,
  discountAmount: 500,
}

const byCard: OrderGoodsLine = {
  name: '机油',
  price: 9900,
  quantity: 2,
  discountAmount: 9900,
  inputSource: 'CARD',
  cardId: 3,
  cardName: '保养卡',
  cardNo: 'K3',
  cardPrice: 99,
}

test('a work order is saved in whole fen, with the card that pays', () => {
  const draft = { ...customer, extraAmount: 1000, reduceAmount: 300 }
  // `costHour` disagrees with the quantity here. The body has to carry 150, the quantity, not the
  // 50 of the draft.
  const picked = { ...service, costHour: 50 }
  const lines = { serviceOrderItemResps: [picked], goodsItemResps: [byCard] }
  const body = sent(workOrderSubmission({ ...draft, ...lines }, { car: { vin: 'L1' } }))
  const order = { ...draft, platformSource: 'H5', cardDeductedAmount: 9900 }
  // The lines come to 5000 + 19800, with the extra 1000 that is 25800. Discounts are 500 + 9900 =
  // 10400, and 25800 - 10400 - 300 leaves 15100 to pay.
  expect(body.serviceOrderReq).toEqual({
    ...order,
    amount: '25800',
    discountAmount: '10400',
    actualAmount: '15100',
  })
  // The vehicle part repeats the draft's own fields but none of the computed sums.
  expect(body.serviceOrderVehicleReq).toEqual({ ...order, vin: 'L1' })
  expect(body.serviceOrderItemResps).toEqual([
    {
      ...service,
      costHour: 150,
      goodsCode: 'SW',
      amount: '5000',
      actualAmount: '4500',
      productTypeCode: 'SERVICE',
      orderSource: 'STORE',
      productSource: 'distributor',
      inputSource: 'MANUAL',
      sorting: 1,
    },
  ])
  expect(body.goodsItemResps).toMatchObject([
    {
      quantity: 1,
      amount: '19800',
      actualAmount: '9900',
      inputSource: 'CARD',
      isAdditional: 'NO',
      cardConsumptionReq: {
        ...customer,
        cardId: 3,
        cardName: '保养卡',
        cardNo: 'K3',
        usedQuantity: 1,
      },
    },
  ])
})

test('what was taken off a saved work order travels by its id', () => {
  const saved = {
    serviceOrderItemResps: [
      { ...service, id: 1 },
      { ...service, id: 2 },
    ],
    goodsItemResps: [{ ...byCard, id: 3 }],
    zelvoMdCargoRightsItemList: [{ srvServiceOrderItemId: 4 }],
  } as WorkOrder
  // The id is a string here but a number in the saved order. Both must count as the same service,
  // or service 2 would be reported as removed. The second service has no id and is therefore new.
  const services = [{ ...service, id: '2' }, service]
  const draft = { id: 7, serviceOrderItemResps: services, goodsItemResps: [] }
  const body = sent(workOrderSubmission(draft, { saved, cargoRightsId: 9 }))
  const removed = {
    orderSource: 'STORE',
    productSource: 'distributor',
    inputSource: 'MANUAL',
    sorting: 1,
  }
  const [kept, added, gone] = body.serviceOrderItemResps
  expect([kept.id, added.id]).toEqual(['2', undefined])
  expect(gone).toEqual({ ...removed, id: 1, productTypeCode: 'SERVICE', amount: '0' })
  const goods = { ...removed, productTypeCode: 'GOODS', isAdditional: 'NO' }
  // Id 3 is the saved goods line. Id 4 stands only in `zelvoMdCargoRightsItemList`, whose items
  // travel as removed goods too.
  expect(body.goodsItemResps).toEqual([
    { ...goods, id: 3 },
    { ...goods, id: 4 },
  ])
  expect(body.cargoRightsId).toBe(9)
})

/**
 * The first line covers two translations: the adviser "无" is sent as an empty name, and the source
 * "CLOUD" becomes "jv". Without a source the line falls back to "distributor".
 */
const washLines: OrderServiceLine[] = [
  { ...service, id: 1, adviserName: '无', goodsSource: 'CLOUD' },
  { ...service, id: 2 },
]
const wash = { ...customer, vehicleId: 6, extraAmount: 2000, reduceAmount: 500 }

test('a new wash order counts in fen too, and its lines have no ids', () => {
  const body = sent(washOrderSubmission({ ...wash, serviceOrderItemResps: washLines }))
  // Two services of 5000 make the total of 10000, and the extra 2000 brings the amount to 12000.
  // Taking off 2 × 500 and the reduction of 500 leaves 10500.
  expect(body.carWashServiceOrderReq).toMatchObject({
    ...wash,
    totalAmount: '10000',
    amount: '12000',
    discountAmount: '1000',
    actualAmount: '10500',
    businessCategoryCode: 'XM',
  })
  expect(body.carWashOrderItemReqs).toMatchObject([
    { quantity: 150, amount: '5000', sorting: 1, productSource: 'jv', adviserName: '' },
    { sorting: 2, productSource: 'distributor' },
  ])
  expect(body.carWashOrderItemReqs[0]).not.toHaveProperty('id')
  // For a new order this id is the vehicle's, 6; for a changed one it is the order's, as the test
  // with id 7 expects.
  expect(body.carWashServiceOrderVehicleReq).toEqual({ ...wash, id: 6 })
})

test('whoever is in charge of a wash service is named with the id, also after another was picked', () => {
  const assignees = [
    { assigneeId: 8, assigneeName: '李师傅', orderNumber: 0 },
    { assigneeId: 9, assigneeName: '赵师傅', orderNumber: 1 },
  ] as const
  // Three people compete here: the line's own assignee 3 and the two picked ones. The last of the
  // picked, 9, has to win with both id and name.
  const line = { ...service, assigneeId: 3, assigneeName: '王师傅', assignees: [...assignees] }
  const body = washOrderSubmission({ ...wash, serviceOrderItemResps: [line] })
  expect(body.carWashOrderItemReqs).toMatchObject([{ assigneeId: 9, assigneeName: '赵师傅' }])
})

test('a changed wash order names its user and what was taken off', () => {
  const saved = { serviceOrderItemResps: washLines } as never
  const draft = { ...wash, id: 7, serviceOrderItemResps: washLines.slice(1) }
  expect(sent(washOrderSubmission(draft, { saved, userName: '王师傅' }))).toMatchObject({
    carWashServiceOrderReq: { id: 7, assigneeName: '王师傅' },
    carWashOrderItemReqs: [{ id: 2, name: service.name }, { id: 1 }],
    carWashServiceOrderVehicleReq: { id: 7 },
  })
})

test('a sale order numbers its lines; what was taken off travels by its id alone', () => {
  const line = { name: '玻璃水', price: 1500, quantity: 3, discountAmount: 500 }
  const draft = { ...customer, extraAmount: 100, reduceAmount: 50 }
  // A wholesale price of null and a missing one must both be sent as 0.
  const goodsInfoList = [{ ...line, wholesalePrice: null }, line]
  const entry = {
    ...line,
    priceType: 0,
    showRetailPrice: true,
    wholesalePrice: 0,
    actualAmount: '4000',
  }
  // Sale quantities are plain counts: 3 × 1500 - 500 = 4000 a line, and 2 × 4000 + 100 - 50 =
  // 8050.
  expect(sent(saleOrderSubmission({ ...draft, goodsInfoList }))).toEqual({
    ...draft,
    platformSource: 'H5',
    actualAmount: '8050',
    addSellOrderItemReqs: [
      { ...entry, sorting: 1 },
      { ...entry, sorting: 2 },
    ],
  })
  const saved = { goodsInfoList: [1, 2].map((id) => ({ ...line, id })) } as never
  const changed = [{ ...line, id: 2, quantity: 1 }]
  // With an id the lines go under another key, and a kept line also tells its saved quantity, 3.
  // One piece now costs 1500 - 500 = 1000.
  expect(sent(saleOrderSubmission({ id: 7, goodsInfoList: changed }, { saved }))).toMatchObject({
    id: 7,
    actualAmount: '1000',
    modifySellOrderItemReqs: [{ id: 2, quantity: 1, orginal_num: 3 }, { id: 1 }],
  })
})
