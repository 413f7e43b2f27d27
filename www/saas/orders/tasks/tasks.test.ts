/*
 * Mounts the card of a task in a faked shop, presses its button or the card itself, and checks
 * what follows: a change of route, a request to the backend or the `finish` event. `openShop`
 * comes first in each test, as it sets the shop and the answers by path. Confirmations are mocked
 * to agree, so no test waits for a dialog.
 */
import { expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { core } from '@saas/frame/core'
import { useUserStore } from '@saas/frame/session/user/store'
import { openShop, requests } from '@saas/partner-reception/arrivals/testShop'
import type { TaskRecord } from './api'
import TaskItem from './TaskItem.vue'

/** The user agrees to everything. */
rs.mock('@shared/confirmed', () => ({ confirmed: async () => true }))

/**
 * A construction still to be dispatched; the tests override single fields to reach the other
 * actions.
 */
const task = {
  id: 1,
  taskType: 'service_work',
  status: '0',
  statusDescription: '待派工',
  businessTypeCode: 'GD',
  businessId: 71,
  businessNo: 'SG1',
  licensePlateNo: '沪A8K326',
  customerPhoneNumber: '-',
  createTime: '2027-01-01 08:42:00',
} as const

const lines = [1, 2, 3].map((id) => ({
  id,
  goodsId: id * 10,
  name: '精洗',
  productTypeCode: 'SERVICE',
}))
/**
 * One answer for each kind of order, all with technicians fully assigned, which finishing
 * requires. The platform's construction tells this under a different field.
 */
const orders = {
  'workOrder/detail': { id: 71, assignStatus: 'ASSIGN_OK', serviceOrderItemResps: lines },
  queryDetail: { id: '71', assignStatus: 'ASSIGN_OK', serviceOrderItemResps: lines },
  getInfoAndWorkers: { workOrderCode: 'SG1', shopOrderId: 71, workerAssignStatusCode: 'ASSIGN_OK' },
}

const show = (more: Partial<TaskRecord>) =>
  mount(TaskItem, { props: { info: { ...task, ...more } } })

/**
 * Presses the button and lets the pending promises settle, so that requests, routes and events can
 * be checked right after.
 */
async function act(more: Partial<TaskRecord>) {
  const card = show(more)
  await card.get('button').trigger('click')
  await flushPromises()
  return card
}

test.each([
  ['GD', 'work'],
  ['XMD', 'wash'],
  ['MID', 'construction'],
])('a new %s order goes to its technicians', async (businessTypeCode, type) => {
  openShop(1)
  await act({ businessTypeCode })
  expect(core.router.push).toHaveBeenCalledWith({
    name: 'dispathTransfer',
    params: { type, id: 71 },
    query: { operate: 'self', cId: 'SG1' },
  })
  // Outside a brand shop the way to the technicians needs no request, since the task already holds
  // the id and the number.
  expect(requests()).toEqual([])
})

test.each([
  ['a bound', { recId: 5 }, 'dispathTransfer'],
  ['an unbound', null, 'createArriveRecord'],
])('in a brand shop, %s construction goes on by its own kind', async (_, binding, name) => {
  openShop(6, { 'has-bind': binding })
  await act({ businessTypeCode: 'MID' })
  // Only the unbound case has its query checked: the arrival record must know which order it is
  // for.
  const query = binding ? {} : { query: { orderId: 71, type: 'construction' } }
  expect(core.router.push).toHaveBeenCalledWith(expect.objectContaining({ name, ...query }))
})

test('a work order is finished by its quality check', async () => {
  openShop(1, orders)
  await act({ status: '1' })
  expect(core.router.push).toHaveBeenCalledWith({ name: 'orderQc', params: { id: 71 } })
})

test('a wash order is finished with a check of all its services', async () => {
  openShop(1, orders)
  useUserStore().$patch({ profile: { id: 3001, name: '王师傅' } })
  const card = await act({ status: '1', businessTypeCode: 'XMD' })
  // The order is loaded first, so the check is the last request. Its id is the string "71" from
  // the loaded order, not the task's number 71.
  const [path, { serviceOrderId, qcV0List }] = requests().at(-1)!
  expect([path, serviceOrderId, qcV0List.length]).toEqual(['qcAuto', '71', 3])
  // The second of three lines: `goodsId` is 2 × 10, and the user's profile supplies the inspector.
  expect(qcV0List[1]).toEqual({
    serviceOrderItemId: 2,
    goodsId: 20,
    name: '精洗',
    productTypeCode: 'SERVICE',
    inspectorId: 3001,
    inspectorName: '王师傅',
    status: 'OK',
  })
  expect(card.emitted('finish')).toHaveLength(1)
})

test("the platform's construction is finished by its number", async () => {
  openShop(1, orders)
  const card = await act({ status: '1', businessTypeCode: 'MID' })
  expect(requests().at(-1)).toEqual(['finish', { serviceWorkNo: 'SG1' }])
  expect(card.emitted('finish')).toHaveLength(1)
})

// Each kind reports its assignment in its own answer, and a partial one has to stop the finishing.
test.each([
  ['GD', { 'workOrder/detail': { assignStatus: 'ASSIGN_SOME' } }],
  ['XMD', { queryDetail: { id: 71, assignStatus: 'ASSIGN_SOME' } }],
  ['MID', { getInfoAndWorkers: { workerAssignStatusCode: 'ASSIGN_SOME' } }],
])('a %s order that lacks technicians is not finished', async (businessTypeCode, answers) => {
  openShop(1, answers)
  await act({ status: '1', businessTypeCode })
  expect(document.body.textContent).toContain('还有服务项目未派工')
  // The one request is the loading of the order; a second would mean that it was finished
  // regardless.
  expect(requests()).toHaveLength(1)
  expect(core.router.push).not.toHaveBeenCalled()
})

// The task still says under construction while the loaded order has moved on. The order's own
// state decides, and the user is told which it is.
test.each([
  ['GD', { 'workOrder/detail': { status: 'RECEIPT' } }, '该订单已结算'],
  ['XMD', { queryDetail: { status: 'OBSOLETE' } }, '该订单已作废'],
  ['MID', { getInfoAndWorkers: { sourceOrderTypeCode: 'MID', flowStatus: '2' } }, '该订单已完工'],
])('a stale task does not finish a %s order once more', async (businessTypeCode, answers, text) => {
  openShop(1, answers)
  const card = await act({ status: '1', businessTypeCode })
  expect(document.body.textContent).toContain(text)
  expect(requests()).toHaveLength(1)
  // `finish` is emitted although nothing was sent, because the order is done with as far as the
  // task goes.
  expect(card.emitted('finish')).toHaveLength(1)
})

// A purchase order already raised, `cgdId` 9, is opened to receive its goods; without one a new
// purchase begins for order 71.
test.each([
  [
    { businessTypeCode: 'GD', cgdId: 9 },
    { name: 'purchaseWarehouse', params: { id: 9 }, query: { type: 'workOrder' } },
  ],
  [
    { businessTypeCode: 'XSD' },
    { name: 'purchaseDetail_add', query: { type: 'saleOrder', otherOrderId: 71 } },
  ],
])('for missing goods, %j leads to their purchase', async (more, page) => {
  openShop(1)
  await act({ taskType: 'stock_supplement', status: 1, ...more })
  expect(core.router.push).toHaveBeenCalledWith(page)
})

// For missing goods status "0" is the done one, whereas for a construction "0" still waits for
// dispatch.
test('the card opens the order, a done task nothing', async () => {
  openShop(1)
  await show({ taskType: 'stock_supplement', status: '0' }).trigger('click')
  expect(core.router.push).not.toHaveBeenCalled()
  await show({ taskType: 'stock_supplement', status: '1' }).trigger('click')
  expect(core.router.push).toHaveBeenCalledWith({ name: 'orderWorkDetail', params: { id: 71 } })
})
