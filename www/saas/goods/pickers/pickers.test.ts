/*
 * Checks the pickers at two levels. The first test runs `usePickList` alone on a plain object in
 * place of a store. The others open real picker pages through the router, tap rows and tabs, and
 * compare what the opener receives over `Bus` with the ticks and the sum in the footer. They share
 * `openPicker`, which also sets up the server's lists.
 */
import { expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import type { RouteName } from '@saas/allPages'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { delay } from '@saas/frame/utils/commonUtils'
import { SERVICE_GOODS_SELECTED, SERVICES_SELECTED } from './picked'
import GoodsTab from './service-goods/GoodsTab.vue'
import ServiceGoodsPicker from './service-goods/ServiceGoodsPicker.vue'
import ServiceTab from './service-goods/ServiceTab.vue'
import ShopServicePicker from './ShopServicePicker.vue'
import { usePickList } from './usePickList'

/**
 * The price is in fen and the time in hundredths of an hour: 8000 for 1.5 hours is 12000 fen, the
 * `originalPrice` of 120 yuan expected below.
 */
const wash = { id: 1, serviceName: '精洗', serviceCode: 'FW1', hourPrice: 8000, costHour: 150 }
const goods = (goodsId: number, goodsName: string, usedNum = 5) => ({
  goodsId,
  goodsName,
  usedNum,
  sellPrice: 1250,
})

test('a tick keeps the other lines as they are, in the order of the ticks', () => {
  const store = { byId: { 1: { id: 1, stock: 9 }, 2: { id: 2, stock: 4 } } }
  const picks = usePickList({
    store,
    key: 'id',
    toLine: ({ id }) => ({ id, name: `${id}`, count: 1 }) as { id: number; name: string; max?: 1 },
    fixed: ({ stock }) => ({ max: stock as 1 }),
    start: [{ id: 7, name: 'not on the list' }],
  })
  // Row 7 isn't in the store but was there at the start, so its line is kept. 99 is neither, and
  // is dropped without an error.
  picks.choose([7, 2, 99])
  picks.setCount(2, 3)
  picks.choose([2, 1, 7])
  expect(picks.lines).toEqual([
    { id: 2, name: '2', count: 3, max: 4 },
    { id: 1, name: '1', count: 1, max: 9 },
    { id: 7, name: 'not on the list' },
  ])
  // 3 + 1 + 1: a line without a count, as 7 here, is one piece.
  expect(picks.count).toBe(5)
})

const lists = [
  ['market/serviceGoods', [wash]],
  ['goods/query', [goods(3, '机油'), goods(4, '雨刮', 0)]],
  ['local/list', [{ code: 'FW1', name: '精洗', hourPrice: 8000 }]],
] as const

async function openPicker(name: RouteName, rest: object = {}) {
  server.answer = (url) => {
    // A request whose address ends in none of these paths throws here, so a page that asks for
    // something else needs an entry in `lists`.
    const list = lists.find(([path]) => url.endsWith(path))![1]
    return { body: { code: 10000, data: { list, total: list.length } } }
  }
  const pages = {
    chooseServiceGoods: ServiceGoodsPicker,
    selectChooseService: ServiceTab,
    selectChooseGoods: GoodsTab,
    selectService: ShopServicePicker,
  }
  const { router, view, go } = await openPages(pages)
  Object.assign(core, { router })
  const open = async (to: RouteName, more = {}) => {
    await router.push({ name: to, ...more })
    await flushPromises()
  }
  await open(name, rest)
  const tap = async (selector: string, text = '') => {
    await view
      .findAll(selector)
      .find((one) => one.text().includes(text))!
      .trigger('click')
    await flushPromises()
  }
  return { view, go, open, tap, ticked: () => view.findAll('.van-checkbox__icon--checked').length }
}

test('services and goods come back in two groups, whatever the user did on the way', async () => {
  const { view, go, open, tap, ticked } = await openPicker('selectChooseGoods')
  await tap('.van-checkbox', '机油')
  await tap('.van-stepper__plus')
  await tap('.van-tab', '服务项目')
  await tap('.van-checkbox', '精洗')
  await open('serviceAdd', { params: { type: 'ADD' } })
  await go(-1)
  await tap('.van-tab', '商品')
  // 80.00 for the service and two of the oil at 12.50.
  expect(view.get('footer').text()).toContain('¥105.00')
  // Listening has to begin before the tap that sends the choice.
  const answer = Bus.take(SERVICE_GOODS_SELECTED)
  await tap('.vk-button', '确定')
  expect((await answer)[1]).toMatchObject([
    { title: '服务项目', items: [{ goodsId: 1, goodsCode: 'FW1', count: 1, originalPrice: 120 }] },
    { title: '商品', items: [{ goodsId: 3, name: '机油', price: 1250, count: 2, quantity: 2 }] },
  ])
  await delay(50)
  await open('selectChooseGoods')
  expect(ticked()).toBe(0)
})

test('in place of a card item one piece is chosen, of what the shop has', async () => {
  const { view, tap, ticked } = await openPicker('selectChooseGoods', {
    params: {
      tabsType: 0,
      isRadio: true,
      isOnlyOne: true,
      relationStore: true,
      selectedEvent: 'replaced',
    },
  })
  expect(view.find('.van-tab').exists()).toBe(false)
  await tap('.van-checkbox', '雨刮')
  // 雨刮 has a stock of 0, so the tap leaves it unticked.
  expect(ticked()).toBe(0)
  await tap('.van-checkbox', '机油')
  await tap('.van-stepper__plus')
  const answer = Bus.take('replaced')
  await tap('.vk-button', '确定')
  // The count is still 1 after a tap on plus, though the stock of 5 would allow more.
  const items = [{ goodsId: 3, count: 1, max: 5 }]
  expect((await answer)[1]).toMatchObject([{}, { items }])
})

test('services that the opener had are ticked, and go back with the new ones', async () => {
  const hasSelected = [{ code: 'FW7', name: '打蜡', hourPrice: 9000 }]
  const { view, tap } = await openPicker('selectService', { params: { hasSelected } })
  await tap('.van-checkbox', '精洗')
  // 90.00 for the opener's 打蜡 and 80.00 for 精洗. The server's list has no FW7, so its price can
  // only come from the line handed in.
  expect(view.get('footer').text()).toContain('¥170.00')
  const answer = Bus.take(SERVICES_SELECTED)
  await tap('.vk-button', '确定')
  expect((await answer)[1]).toMatchObject([{ code: 'FW7' }, { code: 'FW1', name: '精洗' }])
})
