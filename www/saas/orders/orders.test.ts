/*
 * Takes orders of several kinds through loading, opening in a form, submission and navigation,
 * against a shop with prepared answers. openShop sets these by a part of the request's path, and a
 * second call within a case replaces them. The cases check what the order code returns and, where
 * the number or content of requests matters, also what requests() has recorded. Navigation is read
 * from the calls of core.router.push.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { core } from '@saas/frame/core'
import { getGoodsList } from '@saas/goods/offer'
import { openShop, requests } from '@saas/partner-reception/arrivals/testShop'
import { openNewOrder, openOrder } from './openOrder'
import { getSaleOrder } from './sale/api'
import { getWashOrder } from './wash/api'
import { beginWashOrder } from './wash/begin'
import { washOrderSubmission } from './wash/submission'
import { getWorkOrder, getWorkOrderAfterObsolete, saveWorkOrder } from './work/api'
import { reopenWorkOrder } from './work/begin'
import { workOrderSubmission } from './work/submission'

const plain = { id: 1, name: '打蜡', inputSource: 'MANUAL' }
/**
 * Both marks are needed: a line that has isReplaced but was entered by hand isn't treated as a
 * replaced card item below.
 */
const replaced = (id: number, more: object) => ({
  id,
  inputSource: 'CARD',
  isReplaced: true,
  ...more,
})

const paths = () => requests().map(([path]) => path)

beforeEach(() => openShop(1))
afterEach(() => {
  rs.restoreAllMocks()
})

test('a work order without replaced card items takes one request, and loses its adviser', async () => {
  const lines = [{ ...plain, adviserName: '李师傅' }]
  openShop(1, {
    'workOrder/detail': {
      id: 7,
      adviserId: 3,
      adviserName: '王师傅',
      serviceOrderItemResps: lines,
    },
  })
  // The order's own adviser is emptied while the line keeps 李师傅, and the goods list that the
  // answer lacks comes as an empty one.
  expect(await getWorkOrder(7)).toEqual({
    id: 7,
    adviserId: '',
    adviserName: '',
    serviceOrderItemResps: lines,
    goodsItemResps: [],
  })
  // With no replaced line there is nothing to look up, so no request for offers follows.
  expect(paths()).toEqual(['detail'])
})

test('replaced card items come first, with what the shop offers today', async () => {
  const services = [plain, replaced(2, { replaceGoodsCode: 'X' }), { ...plain, isReplaced: true }]
  const goods = [plain, replaced(4, { replaceGoodsId: 40 }), replaced(5, { replaceGoodsId: 50 })]
  openShop(1, {
    'workOrder/detail': {
      id: 7,
      vehicleType: 'B',
      serviceOrderItemResps: services,
      goodsItemResps: goods,
    },
    getServiceGoodsByCode: [{ id: 9, serviceCode: 'X', serviceName: '精洗' }],
    'goods/query': { list: [{ goodsId: '40', usedNum: 3 }] },
  })
  const order = await getWorkOrder(7)
  expect(order.serviceOrderItemResps).toEqual([
    { ...services[1], replaceItemInfo: { serviceCode: 'X', serviceName: '精洗' } },
    services[0],
    services[2],
  ])
  expect(order.goodsItemResps).toMatchObject([
    { id: 4, replaceItemInfo: { goodsId: '40', showUsedNum: 3 } },
    { id: 5 },
    { id: 1 },
  ])
  // Just X is asked for, since the other two services have no replacement code; the car's class
  // goes along because services are priced by it.
  expect(requests()).toContainEqual([
    'getServiceGoodsByCode',
    { pageSize: 9999, pageNum: 0, vehicleType: 'B', codeList: ['X'] },
  ])
})

test('a wash order keeps its lines when nobody knows what was replaced', async () => {
  const lines = [plain, replaced(2, { replaceGoodsCode: 'X' })]
  openShop(1, { queryDetail: { id: 7, serviceOrderItemResps: lines }, getServiceGoodsByCode: [] })
  // When no offer is found, the sequence isn't touched either: the replaced line stays second.
  expect((await getWashOrder(7)).serviceOrderItemResps).toEqual(lines)
})

test('a line that is replaced in the form of a saved wash order is taken off', async () => {
  openShop(1, { queryDetail: { id: 7, serviceOrderItemResps: [plain] } })
  const { draft, saved } = (await beginWashOrder({ id: 7 }))!
  draft.serviceOrderItemResps[0] = { name: '精洗', price: 6800, quantity: 100 }
  const { carWashOrderItemReqs } = washOrderSubmission(draft, { saved })
  expect(carWashOrderItemReqs.map(({ id }) => id)).toEqual([undefined, 1])
})

test.each(['无', null])(
  "an order keeps its customer's phone when their record is %j",
  async (name) => {
    const customer = { customerId: 5, customerName: '张先生', customerPhoneNumber: '13900001234' }
    const answers = { queryDetail: { id: 7, ...customer }, detail: { id: 7, ...customer } }
    openShop(1, { 'customer/detailInfo': name && { name }, ...answers })
    const opened = await Promise.all([beginWashOrder({ id: 7 }), reopenWorkOrder({ id: 7 })])
    // The customer's record has no phone, so the order's number stays. The name comes from the
    // record if there is one: '无' replaces 张先生, null leaves it.
    const kept = { ...customer, customerName: name ?? '张先生' }
    expect(opened).toMatchObject([{ draft: kept }, { draft: kept }])
  },
)

// withPurchase compares strictly with the number 1, so the text '1' takes effect only once it has
// been converted. With 0 the goods keep the names they came with.
test.each([
  [0, { goodsUnit: '桶', goodsSpecification: '4L' }],
  ['1', { unit: '桶', specification: '4L' }],
])('goods to buy (%s) are named as purchases name them', async (purchaseGoodsBut, expected) => {
  const goods = { goodsUnit: '桶', goodsSpecification: '4L' }
  openShop(1, { queryDetail: { id: 7, purchaseGoodsBut, purchaseGoodsInfoResps: [goods] } })
  expect((await getSaleOrder(7)).purchaseGoodsInfoResps).toEqual([expected])
})

test('an order whose cargo-rights sheet was voided comes with the lines of the sheet', async () => {
  const zelvoMdCargoRightsItemList = [{ srvServiceOrderItemId: 4 }]
  const zelvoMdCargoRight = { zelvoMdCargoRightsItemList }
  openShop(1, { getObsolete: { orderDetail: { id: 7, adviserId: 3 }, zelvoMdCargoRight } })
  // The sheet's list is put beside the order's own fields, and adviser 3 is emptied as on a normal
  // load.
  const reopened = { id: 7, zelvoMdCargoRightsItemList, adviserId: '', adviserName: '' }
  expect(await getWorkOrderAfterObsolete(9)).toEqual(reopened)
  openShop(1, { getObsolete: { orderDetail: null } })
  expect(await getWorkOrderAfterObsolete(9)).toBeUndefined()
})

test('a changed order keeps its id, whatever the answer holds; a new one gets it', async () => {
  openShop(1, { 'workOrder/add': 8 })
  const lines = { serviceOrderItemResps: [], goodsItemResps: [] }
  // No answer is prepared for the update, so 7 can come only from the submission itself; the 8
  // below is the answer to the add.
  expect(await saveWorkOrder(workOrderSubmission({ id: 7, ...lines }))).toBe(7)
  expect(await saveWorkOrder(workOrderSubmission(lines))).toBe(8)
  expect(paths()).toEqual(['update', 'add'])
})

test('stock is what the shop has, and what the parts mall holds for it', async () => {
  const list = [
    { goodsId: 1, usedNum: 3 },
    { goodsId: 2, usedNum: 3, zelvoAvailableNum: 4 },
  ]
  openShop(1, { 'goods/query': { list, total: 2 } })
  const page = await getGoodsList({ pageNum: 0, pageSize: 20, keywords: '机油', condition: 0 })
  // Goods 2 show 3 + 4 = 7. Goods 1 have no figure from the parts mall, which must count as
  // nothing and leave 3.
  expect(page.list?.map(({ id, showUsedNum }) => [id, showUsedNum])).toEqual([
    [1, 3],
    [2, 7],
  ])
  expect(requests()).toEqual([
    ['query', { pageNum: 0, pageSize: 20, goodsInfo: '机油', status: 0 }],
  ])
})

// A kind may arrive as its code or as its word. 'constructor' is there because a plain object
// inherits a member of that name, which a careless lookup would take for a kind.
test.each([
  ['GD', { name: 'orderWorkDetail', params: { id: 7 } }],
  ['洗车单', { name: 'washOrderDetail_detail', params: { id: 7 } }],
  ['SALES_ORDER', { name: 'saleOrderDetail', params: { id: 7 } }],
  ['MID', { name: 'zelvoOrderDetail', params: { orderId: 7 } }],
  ['CARD_ORDER', { name: 'cardManageDetail', params: { id: 7 } }],
  ['VALUE_CARD_CHANGE', undefined],
  ['constructor', undefined],
])('an order of kind %s opens %j', async (kind, page) => {
  await openOrder(kind, 7)
  // The outer list holds the calls, the inner one the arguments of a call. A kind without a page
  // must not navigate at all.
  expect(rs.mocked(core.router.push).mock.calls).toEqual(page ? [[page]] : [])
})

test('a new order begins with its customer and car', async () => {
  const customer = { id: 5, name: '张先生', phoneNumber: '13900001234' }
  await openNewOrder('XMD', customer, { id: 6 })
  await openNewOrder('XSD', customer)
  // The wash form gets the two ids in its query, the sale form also name and phone, in params. No
  // car was given for the sale, and toEqual passes over the undefined vehicleId.
  expect(rs.mocked(core.router.push).mock.calls).toEqual([
    [{ name: 'addWashOrder', query: { customerId: 5, vehicleId: 6 } }],
    [
      {
        name: 'addSaleOrder',
        params: { customerId: 5, customerName: '张先生', customerPhoneNumber: '13900001234' },
      },
    ],
  ])
})
