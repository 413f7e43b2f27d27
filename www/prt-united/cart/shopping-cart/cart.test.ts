import { ref } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { server } from '@shared/testServer'
import type { HostName } from '@sandbox/hosts/names'
import type { CartGroup, CartLine, CartSection } from './api'
import { cart } from './cart'
import { cardsOf, choosableIn, linesOf, mostOf, whyNotTogether } from './lines'
import { expectedText, supplyOf } from './lineTexts'
import { useTicked } from './useTicked'

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
  document.body.innerHTML = ''
})

const line = (id: number, fields: Partial<CartLine> = {}): CartLine => ({
  id,
  cartId: `C${id}`,
  productName: `商品${id}`,
  productStatus: 0,
  productSource: 2,
  productCount: 1,
  ...fields,
})
const group = (id: string, type: string, itemInfos: CartLine[], fields = {}): CartGroup => ({
  id,
  type,
  itemInfos,
  ...fields,
})

const sections: CartSection[] = [
  {
    id: 'S1',
    name: '旗舰仓',
    itemInfos: [
      group('a', 'car', [line(1, { metaPid: 1 }), line(2, { metaPid: 2 })]),
      group('b', 'car', [line(3, { metaPid: 1 })]),
    ],
  },
  { id: 'S2', name: '轮胎', itemInfos: [group('c', 'car', [line(4)])] },
  {
    id: 'S3',
    itemInfos: [group('d', 'enquiry', [line(5), line(6)]), group('e', 'enquiry', [line(7)])],
  },
  { id: 'S4', itemInfos: [group('f', 'promotion', [line(8)])] },
  { id: 'S5', itemInfos: null },
]
const cards = cardsOf(sections)

test('a store has one card for its cars and one for each demand; other kinds have none', () => {
  expect(cards.map(({ groups }) => groups.map(({ id }) => id).join())).toEqual([
    'a,b',
    'c',
    'd',
    'e',
  ])
})

test.each([
  [[1, 2], undefined],
  [[5, 6], undefined],
  [[1, 5], '适配商品和询报价商品不支持同时下单'],
  [[1, 4], '不支持跨门店同时下单'],
  [[5, 7], '不同需求单不支持同时下单'],
  [[1, 3], '暂不支持不同车型的相同商品合并下单'],
])('lines %j together: %s', (ids, hindrance) => {
  const lines = linesOf(cards).filter((placed) => ids.includes(Number(placed.line.id)))
  expect(whyNotTogether(lines)).toBe(hindrance)
})

test('what can be ordered: goods on sale, of its own the mall needs some', () => {
  const none = { inventoryAmount: 0 }
  const lines = [
    line(1),
    line(2, { cartStockInfo: none }),
    line(3, { productSource: 0, cartStockInfo: none }),
    line(4, { productSource: 1 }),
    line(5, { productSource: 3, cartStockInfo: { inventoryAmount: 1 } }),
    line(6, { productStatus: 7 }),
  ]
  expect(choosableIn(group('a', 'car', lines)).map(({ id }) => id)).toEqual([1, 2, 5])
  expect(choosableIn(group('a', 'enquiry', lines, { disabled: true }))).toEqual([])
})

test.each([
  [{}, 99],
  [{ limitMaxNum: 4, cartStockInfo: { inventoryAmount: 9 } }, 4],
  [{ limitMaxNum: null, cartStockInfo: { inventoryAmount: 9 } }, 9],
  [{ limitMaxNum: null, cartStockInfo: { inventoryAmount: 0 } }, 999],
])('of %j one can buy %i', (limits, most) => {
  expect(mostOf(line(1, limits))).toBe(most)
})

test.each([
  [0, ''],
  [59.9, '预计59分钟达'],
  [120, '预计2小时达'],
  [125, '预计2小时5分钟达'],
  [1440, '明天达'],
  [2880, '后天达'],
  [4320, '预计1月4日达'],
])('goods that take %d minutes: %s', (minutes, text) => {
  rs.useFakeTimers({ now: new Date(2027, 0, 1, 12) })
  expect(expectedText(minutes)).toBe(text)
  rs.useRealTimers()
})

const twoDays = { prepareGoodTimespan: 2, prepareGoodTimespanUnit: 'DAY' }

test.each([
  [{ itemArrivalAging: 1, ...twoDays, cityName: '上海' }, undefined, '现货<2天>达 | 上海发货'],
  [{ itemArrivalAging: 2, ...twoDays }, undefined, '订货<2天>'],
  [{ aging: 45, tripDistance: 9999 }, undefined, '<>预计45分钟达 | 10.00km'],
  [{ aging: 45, tripDistance: 15_000 }, {}, '<>'],
  [{ aging: 45 }, { expectedArrivedTime: 50, ridingDistance: 3.5 }, '<>预计50分钟达 | 3.5km'],
  [null, { ridingDistance: 12.6 }, '<>'],
])('a supplier’s goods, %j with arrival %j: %s', (deliveryMethodInfo, arrival, text) => {
  const { state, time, way } = supplyOf(line(1, { deliveryMethodInfo }), arrival)
  expect(`${state}<${time}>${way}`).toBe(text)
})

/** Holds the answers to price requests back; each call answers the next request. */
function holdPrices() {
  const answers: ((body: object) => void)[] = []
  server.answer = () =>
    new Promise((resolve) => answers.push((body) => resolve({ body: { code: 10000, ...body } })))
  return answers
}

const price = (finalProductTotalPrice: number) => ({
  data: { productPriceInfo: { finalProductTotalPrice, orgDeliveryTotalPrice: 12 } },
})

test('the price is that of the lines ticked last, whatever becomes of older requests', async () => {
  const answers = holdPrices()
  const ticked = useTicked(ref(cards))
  ticked.toggle([line(1)])
  ticked.toggle([line(2)])
  await flushPromises()
  answers[1]!(price(104))
  await flushPromises()
  answers[0]!({ code: 500 })
  await flushPromises()
  expect([ticked.ids, ticked.price?.total, ticked.price?.delivery]).toEqual([[1, 2], 104, 12])

  ticked.toggle([line(2)])
  await flushPromises()
  expect(ticked.price).toBeUndefined()
  answers[2]!({ code: 500 })
  await flushPromises()
  expect(ticked.ids).toEqual([])
})

test('while editing, anything can be chosen together, and nothing is priced', async () => {
  const ticked = useTicked(ref(cards))
  ticked.toggle([line(1)])
  ticked.edit(true)
  server.sent = []
  ticked.toggle(ticked.all)
  await ticked.reckon()
  expect([ticked.ids, server.sent]).toEqual([[1, 2, 3, 4, 5, 6, 7], []])
  ticked.edit(false)
  expect(ticked.ids).toEqual([])
})

test('the Partora app has a cart of its own, beside which no old count may stand', async () => {
  const reply = { code: 10000, data: { cartProductCount: 3 } }
  const countIn = async (host: HostName) => {
    enterHost(host, { replies: { '/prt-trade-shop/cart/count': reply } })
    await cart.refresh()
    server.answer = () => ({ status: 500 })
    await cart.refresh()
    return cart.count
  }
  expect([await countIn('olvane-android'), await countIn('prt-android')]).toEqual([3, 0])
  await cart.open()
  const call = { method: 'prtSdk.openLink', params: { url: 'prt://shoppingcart' } }
  expect(window.hostCalls).toEqual([call])
})
