/*
 * Tests how goods are filtered, listed and put into the cart. The first tests let a mounted filter
 * bar send queries to an owner that hands them back; the next ones run `useGoods` inside a small
 * component, because it follows the store's address and whether the page is shown. The last ones
 * mount single rows, check their words and taps, and follow a tap through the cart to its count.
 * Requests are plain functions, so their arguments and answers are under the test's control.
 */
import { defineComponent, h, ref } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { isShownKey } from '@shared/useIsShown'
import { useMallStore } from '../store'
import { createCart } from './cart'
import FilterBar from './FilterBar.vue'
import type { Goods, GoodsPage, GoodsQuery, SortType } from './goods'
import GoodsRow from './GoodsRow.vue'
import { type FacetRequests, useCategories } from './useFacets'
import { useGoods } from './useGoods'

enableAutoUnmount(afterEach)
// Gives each test a fresh store, so an address set in one doesn't start a search in another.
beforeEach(() => void setActivePinia(createPinia()))
afterEach(() => {
  document.body.innerHTML = ''
})

/**
 * For rows whose test isn't about counting: adding succeeds at once and the count stays 0.
 */
const cart = createCart({ count: async () => 0, open: () => {}, add: async () => true })

/**
 * Equals what `useGoods` asks for at address 1 with nothing chosen; a later test compares a whole
 * request with it.
 */
const usual: GoodsQuery = {
  addressId: '1',
  sortType: 'COMPOSITE',
  filterCondition: { hourReach: false },
  queryCondition: { category: [], brand: [], attr: [] },
  pageNum: 1,
  pageSize: 10,
}

/**
 * Plays the page that owns the query. It records what the bar sends and hands it back as a prop,
 * so that a second tap builds on the first.
 */
function openBar(facets?: FacetRequests, query = usual) {
  const queries: GoodsQuery[] = []
  const bar = mount(FilterBar<GoodsQuery>, {
    props: {
      query,
      facets,
      overall: true,
      'onUpdate:query': (next: GoodsQuery) => {
        queries.push(next)
        void bar.setProps({ query: next })
      },
    },
    attachTo: document.body,
  })
  return {
    queries,
    /** The chips of the sheet, those chosen marked. */
    chips: () =>
      [...document.querySelectorAll('.chips button')].map(
        (chip) => chip.textContent!.trim() + (chip.className.includes('chosen') ? '*' : ''),
      ),
    // Chips carry a count, as in 轮胎(4), so the beginning of the text has to do; 旧轮胎 doesn't match
    // 轮胎 that way. Flushing lets the recounts that a tap starts come in.
    async tap(text: string) {
      const buttons = [...document.querySelectorAll('button')]
      buttons.find((one) => one.textContent!.trim().startsWith(text))!.click()
      await flushPromises()
    },
  }
}

// A second tap on the price turns its direction. Going to sales and back counts as such a tap too:
// the third step gives PRICE_DESC, not PRICE_ASC again.
test.each<[taps: string, sorts: SortType[]]>([
  ['价格 价格', ['PRICE_ASC', 'PRICE_DESC']],
  ['价格 销量 价格', ['PRICE_ASC', 'SALES_DESC', 'PRICE_DESC']],
  ['销量 销量 综合', ['SALES_DESC', 'SALES_DESC', 'COMPOSITE']],
])('taps on %s sort by %j', async (taps, sorts) => {
  const bar = openBar()
  for (const text of taps.split(' ')) await bar.tap(text)
  expect(bar.queries.map(({ sortType }) => sortType)).toEqual(sorts)
})

test('each facet is counted under the others; what is chosen stays in sight', async () => {
  const facet = (codeId: string, codeName: string, productCount: number) => ({
    codeId,
    codeName,
    productCount,
  })
  // Once a brand is chosen this answer holds 机油 alone, so 轮胎, chosen by then, is missing from it.
  const categories = rs.fn<FacetRequests['categories']>(async ({ queryCondition }) =>
    queryCondition.brand.length
      ? [facet('9', '机油', 1200)]
      : [facet('9', '机油', 3), facet('705', '轮胎', 4), facet('301', '旧轮胎', 1)],
  )
  // Both values belong to attribute 7, so choosing 冬季 after 四季 replaces it instead of adding a
  // second entry.
  const attributes = rs.fn<FacetRequests['attributes']>(async () => ({
    attrGroups: [
      {
        attrName: '季节',
        items: ['四季', '冬季'].map((value) => ({ attributeId: '7', attributeValue: value })),
      },
    ],
  }))
  const brands = rs.fn<FacetRequests['brands']>(async () => [
    facet('A', '远驰', 2),
    facet('B', '联峰', 1),
  ])
  const bar = openBar({ categories, brands, attributes })

  await bar.tap('更多')
  // No category is chosen yet, and attributes need one: 705 has the largest count of the first
  // answer, 4 against 3 and 1.
  expect(attributes.mock.lastCall![0].catalogId).toBe('705')
  await bar.tap('轮胎')
  await bar.tap('四季')
  await bar.tap('冬季')
  await bar.tap('远驰')
  await bar.tap('联峰')
  const attr = [{ key: '7', value: '冬季' }]
  // Categories are asked for without the chosen category and brands without the chosen brands.
  // Otherwise a choice would hide its own alternatives.
  expect(
    [categories, brands, attributes].map(({ mock }) => mock.lastCall![0].queryCondition),
  ).toEqual([
    { category: [], brand: ['A', 'B'], attr },
    { category: ['705'], brand: [], attr },
    { category: ['705'], brand: ['A', 'B'], attr },
  ])
  // Leaves out the first three chips. 轮胎 is kept with 0 because it is chosen, while 旧轮胎, neither
  // chosen nor in the last answer, is gone. 1200 is written as 999+.
  expect(bar.chips().slice(3)).toEqual([
    '全部(999+)',
    '轮胎(0)*',
    '机油(999+)',
    '远驰(2)*',
    '联峰(1)*',
    '四季',
    '冬季*',
  ])

  await bar.tap('仅看有货')
  // Choices in the sheet stay inside it until 确定 sends them as one query.
  expect(bar.queries).toEqual([])
  await bar.tap('确定')
  expect(bar.queries).toEqual([
    {
      ...usual,
      filterCondition: { hourReach: false, selfOnly: false, stockOnly: true, promotionOnly: false },
      queryCondition: { category: ['705'], brand: ['A', 'B'], attr },
    },
  ])
})

test('attributes count as long as the category is theirs', () => {
  const attr = [{ key: '30101', value: '205' }]
  const query = { ...usual, queryCondition: { category: [], brand: [], attr } }
  const facet = async () => []
  const requests = { categories: facet, brands: facet, attributes: async () => null }
  const { chosen, toggleCategory, reset } = useCategories(query, requests)
  // Another category has other attributes, so the ones from the query stop counting. They are set
  // aside rather than lost: taking the choice back restores them.
  toggleCategory('9')
  expect(chosen.attr).toEqual([])
  toggleCategory('9')
  expect(chosen.attr).toEqual(attr)
  reset()
  expect(chosen.attr).toEqual(attr)
})

test('another address or filter begins the list anew, once the page is shown', async () => {
  const store = useMallStore()
  store.addressInfo = { addressId: '1' }
  // There are two pages for an address, and each row's uid names address and page, so the rows
  // show which requests they came from.
  const search = rs.fn(async ({ addressId, pageNum }: GoodsQuery) => ({
    results: [{ uid: `${addressId}-${pageNum}`, productName: '机油' }],
    hasNext: pageNum < 2,
  }))
  const isKnown = ref(false)
  const isShown = ref(true)
  let goods!: ReturnType<typeof useGoods<{ searchWord: string }>>
  const page = () => {
    // The last argument holds the first request back until it gives true.
    goods = useGoods({ searchWord: '机油' }, search, () => isKnown.value)
    return () => h('p')
  }
  mount(defineComponent(page), { global: { provide: { [isShownKey as symbol]: isShown } } })
  await flushPromises()
  expect(search).not.toBeCalled()
  isKnown.value = true
  await flushPromises()
  const [query, list] = goods
  const uids = () => list.rows.map(({ uid }) => uid)
  await list.next()
  expect([uids(), list.finished]).toEqual([['1-1', '1-2'], true])
  isShown.value = false
  store.addressInfo = { addressId: '2' }
  await flushPromises()
  // Still the two requests for address 1: a hidden page takes note of the new address without
  // asking.
  expect(search).toBeCalledTimes(2)
  isShown.value = true
  await flushPromises()
  // The rows of address 1 are replaced, not added to, and the list can go on again although it had
  // been finished.
  expect([uids(), list.finished]).toEqual([['2-1'], false])
  query.value = { ...query.value, sortType: 'SALES_DESC' }
  await flushPromises()
  // A new sorting starts at page 1 and keeps both the new address and the word searched for.
  expect(search.mock.lastCall![0]).toEqual({
    ...usual,
    addressId: '2',
    sortType: 'SALES_DESC',
    searchWord: '机油',
  })
})

test('an answer without data is a failure, and the text "0" no stock', async () => {
  // As a text "0" is truthy and would pass for stock, so the list has to turn it into a number.
  const offer = { inventory: '0' as unknown as number }
  const answers: (GoodsPage | null)[] = [
    null,
    { results: [{ uid: '1', productName: '机油', warehousePerformances: [offer] }] },
  ]
  let list!: ReturnType<typeof useGoods>[1]
  const page = () => {
    list = useGoods({}, async () => answers.shift()!)[1]
    return () => h('p')
  }
  mount(defineComponent(page))
  await flushPromises()
  // Had null counted as an empty last page, the list would be finished and the user would have
  // nothing to retry.
  expect([list.failed, list.finished]).toEqual([true, false])
  await list.retry()
  expect(list.rows[0]!.warehousePerformances).toEqual([{ inventory: 0 }])
})

/**
 * 90 minutes round to 2 hours, 3.456 km to 3.46, and a stock of 1000 is written as 999+.
 */
const front = { type: 'preWareHouse', inventory: 1000, arrivedTime: 90, ridingDistance: 3.456 }
/**
 * The first row shows that sales of "0" go unmentioned and a missing price becomes a dash; the
 * last, that an activity of type `isPro` is left out.
 */
const rows: [Partial<Goods>, shown: string][] = [
  [{ salesVolume: '0', productPrice: {} }, '无货 机油 ¥ -'],
  [
    { isSelf: true, salesVolume: 25_000, warehousePerformances: [front] },
    '小时达 自营 机油 前置仓999+件 · 2小时达 · 3.46km 销量2.5万',
  ],
  [
    {
      warehousePerformances: [
        { ...front, inventory: 0 },
        { type: 'other', inventory: 0 },
      ],
    },
    '小时达 无货 机油 前置仓0件 · 2小时达 · 3.46km 大仓无货',
  ],
  [
    {
      warehousePerformances: [{ inventory: 1 }],
      marketingActivities: [
        { type: 'isPro', name: '返利' },
        { typeWord: '满减', name: '满300免运费' },
      ],
    },
    '机油 大仓有货 满减 满300免运费',
  ],
]

test.each(rows)('a row for %j says %s', (facts, shown) => {
  const goods = { uid: '1', productName: '机油', ...facts }
  const row = mount(GoodsRow, { props: { goods, cart } })
  // Collects the text nodes one by one and joins them with single spaces, so words of neighbouring
  // elements don't run together and the template's white space doesn't matter.
  const texts = document.createTreeWalker(row.element, NodeFilter.SHOW_TEXT)
  const words: string[] = []
  while (texts.nextNode()) words.push(texts.currentNode.textContent!.trim())
  expect(words.filter(Boolean).join(' ')).toBe(shown)
})

test('goods without stock go into the cart where they have no page of their own', () => {
  const goods = { uid: '1', productName: '机油' }
  const hasButton = (onOpen?: () => void) =>
    mount(GoodsRow, { props: { goods, cart, onOpen } }).find('.add').exists()
  expect([hasButton(), hasButton(() => {})]).toEqual([true, false])
})

test('goods without stock are opened by a tap anywhere, others by their picture and name', async () => {
  const inStock = { warehousePerformances: [{ inventory: 1 }] }
  const tapsOn = async (facts: Partial<Goods>) => {
    const onOpen = rs.fn()
    const goods = { uid: '1', productName: '机油', ...facts }
    const row = mount(GoodsRow, { props: { goods, cart, onOpen } })
    // Taps the row itself, then its picture and its name. Three reports for goods without stock
    // mean that a tap on a part isn't reported again by the row around it.
    for (const part of ['.goods', '.goods-picture', 'h3']) await row.find(part).trigger('click')
    return onOpen.mock.calls.flat()
  }
  expect(await tapsOn({})).toEqual(['name', 'img', 'name'])
  expect(await tapsOn(inStock)).toEqual(['img', 'name'])
})

test('the cart is counted again when goods have gone in, and a failed count changes nothing', async () => {
  const count = rs.fn(async () => 2)
  const add = rs.fn(async () => true)
  const held = createCart({ count, open: () => {}, add })
  const row = mount(GoodsRow, {
    props: { goods: { uid: '7', productName: '机油', warehousePerformances: [front] }, cart: held },
  })
  rs.useFakeTimers()
  // Taps are 300 ms apart, and a successful adding keeps the button busy for at least 500. Of the
  // taps at 0, 300, 600, 900 and 1200 ms, the second and fourth are therefore ignored.
  const tap = async () => {
    void row.find('.add').trigger('click')
    await rs.advanceTimersByTimeAsync(300)
  }
  // A double tap.
  await tap()
  await tap()
  expect([add.mock.calls.length, held.count]).toEqual([1, 2])
  count.mockRejectedValueOnce(new Error('no network'))
  await tap()
  await tap()
  add.mockResolvedValueOnce(false)
  await tap()
  rs.useRealTimers()
  // The two counts are the successful one and the failed one, which left the 2 standing. The last
  // tap added nothing, so it caused no count.
  expect([count.mock.calls.length, held.count]).toEqual([2, 2])
})

test('goods that the host adds: it may say nothing, or say it late', async () => {
  const count = rs.fn(async () => 2)
  // Holds the resolvers, so the test decides when the host answers, if at all.
  const answers: ((isAdded: boolean) => void)[] = []
  const add = () => new Promise<boolean>((resolve) => answers.push(resolve))
  const held = createCart({ count, open: () => {}, add, addsInHost: true })
  rs.useFakeTimers()
  const button = mount(GoodsRow, {
    props: { goods: { uid: '8', productName: '机油', warehousePerformances: [front] }, cart: held },
  }).find('.add')
  const tap = async () => {
    document.dispatchEvent(new Event('touchstart'))
    await rs.advanceTimersByTimeAsync(50)
    void button.trigger('click')
  }
  await tap()
  // A double tap.
  await tap()
  expect(answers).toHaveLength(1)
  // The first adding is still unanswered. A button that waited for its answer would stay blocked,
  // so after this time a new tap must get through.
  await rs.advanceTimersByTimeAsync(2000)
  await tap()
  expect(answers).toHaveLength(2)
  // The answer to the first tap comes after the second has begun, and the cart must still be
  // counted.
  answers[0]!(true)
  await rs.advanceTimersByTimeAsync(500)
  rs.useRealTimers()
  expect(held.count).toBe(2)
})
