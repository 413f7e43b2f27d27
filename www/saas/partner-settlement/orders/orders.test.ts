/*
 * Tests the order logic without a page, from the raw answer to counts, buttons and reasons against
 * installing. Most cases build an order with completeOrder and pass it to one pure function. The
 * last ones go through the request layer to a fake server, which looks up its data in a table
 * shared by the tests.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { Bus } from '@saas/frame/bus'
import { getDispatchState, getZelvoOrderDetail } from './api'
import { completeOrder, countItems, type PlatformOrderAnswer } from './order'
import { missingForInstall, platformOrderActions } from './states'

/**
 * Every order has id 7 and number ZL7 unless the answer overrides the number, which lets results
 * be compared whole.
 */
const order = (answer: Partial<PlatformOrderAnswer>) =>
  completeOrder(7, { orderNo: 'ZL7', ...answer })

const service = { skuId: 's', name: '洗车', type: 2 } as const
const goods = { skuId: 'g', name: '机油', type: 1 } as const
/**
 * The package is itself of type 1 and holds one service and four pieces of goods.
 */
const packed = (num: number) => ({
  packageItem: [
    {
      ...goods,
      num,
      children: [
        { ...service, num: 1 },
        { ...goods, num: 4 },
      ],
    },
  ],
})

test.each([
  ['MTM4MDAwMDY2MjE=', '13800006621'],
  // Not encoded; the second would be valid Base64.
  ['13800006621', '13800006621'],
  ['58900000', '58900000'],
  ['-', ''],
  [null, ''],
])('a phone that comes as %s is %s', (buyerTel, phone) => {
  expect(order({ orderCar: { buyerTel } }).orderCar.buyerTel).toBe(phone)
})

test('an order of which only the number is known is whole', () => {
  const bare = order({ orderItems: null, orderPhotos: null })
  expect(countItems(bare)).toEqual({ goods: 0, services: 0 })
  expect(platformOrderActions(bare)).toEqual({ buttons: [] })
})

test('packages count by what is inside', () => {
  // Two packages hold 2 × 4 = 8 goods and 2 × 1 = 2 services; the packages themselves aren't
  // counted.
  expect(countItems(order({ orderItems: packed(2) }))).toEqual({ goods: 8, services: 2 })
})

// Dispatch needs both the waiting state and a service: the second order has only goods, and the
// third is installed already. The showDispatchingButton flag plays no part in it.
test.each([
  ['待安装', packed(1), ['dispatch', 'install']],
  ['待安装', { commodityItem: [goods] }, ['install']],
  ['已安装', { serviceItem: [service] }, ['install']],
])('an order %s with %j offers %j', (orderStatusVal, orderItems, keys) => {
  const orderButtonResponse = { showInstallButton: true, showDispatchingButton: true }
  const { buttons } = platformOrderActions(
    order({ orderStatusVal, orderItems, orderButtonResponse }),
  )
  expect(buttons.map(({ key }) => key)).toEqual(keys)
})

test.each([
  ['ASSIGN_SOME', {}, '还有服务项目未派工！'],
  ['ASSIGN_OK', { needPhotoStatus: true }, '订单未上传照片，无法安装'],
  ['ASSIGN_OK', { needPhotoStatus: true, photosStatus: true }, undefined],
  ['NOT_NEED_ASSIGN_SHOW', {}, undefined],
] as const)('dispatched as %s, with photos %j, an order lacks: %s', (state, orderPhotos, lack) => {
  expect(missingForInstall(order({ orderPhotos }), state)?.message).toBe(lack)
})

/**
 * Answers are keyed by the last segment of the request's path. Entries outlive a test, so each
 * test sets or deletes those that it depends on.
 */
const answers: Record<string, unknown> = {}
beforeEach(() => {
  setActivePinia(createPinia())
  Bus.emit('CHANGE_STORE')
  Object.assign(answers, { getDravikToken: { accessToken: 'abc', expiresIn: 3600 } })
  server.answer = (url) => {
    const data = answers[url.split('/').pop()!]
    return data === undefined ? 'no answer' : { body: { code: 10000, data } }
  }
})

test('without its dispatch state an order is there all the same', async () => {
  answers['detail'] = { orderNo: 'ZL7' }
  // With no entry the fake server gives no answer, and getZelvoOrderDetail falls back to the order
  // alone.
  delete answers['getDetailByOrderNo']
  await expect(getZelvoOrderDetail(7)).resolves.toEqual(order({}))
})

// Without services, ASSIGN_NOT becomes NOT_NEED_ASSIGN_SHOW, while NOT_NEED_ASSIGN is kept as it
// is. With a service inside a package the backend's word stands.
test.each([
  ['ASSIGN_NOT', {}, 'NOT_NEED_ASSIGN_SHOW'],
  ['NOT_NEED_ASSIGN', {}, 'NOT_NEED_ASSIGN'],
  ['ASSIGN_NOT', packed(1), 'ASSIGN_NOT'],
])('the backend says %s of an order with %j: %s', async (assignStatus, orderItems, state) => {
  answers['getDetailByOrderNo'] = { assignStatus }
  await expect(getDispatchState(order({ orderItems }))).resolves.toBe(state)
})
