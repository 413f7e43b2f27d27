/*
 * Tests the search logic without its page: useSearch runs in an empty component against a fake
 * server, and the tyre size helpers are called directly. The server answers goods requests at once
 * but holds each synonym request until the test calls suggest, so a test decides which answer
 * comes late. What was asked, and in which order, is read from server.sent.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { routeLocationKey } from 'vue-router'
import { server } from '@shared/testServer'
import { middleOf, sizeOptions, withSize } from './tyreSizes'
import { useSearch } from './useSearch'

// Each test gets its own store and an empty request log, as sent() reports everything logged since
// then.
beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
})

const nameOf = (address: string) => address.split('/').pop()!

/** Opens the search with an address; synonyms come when the test says so. */
async function open(query: Record<string, string>) {
  // One resolver for each synonym request, in the order of asking: suggest(1, …) answers the
  // second one.
  const suggestions: ((synonym: string) => void)[] = []
  server.answer = (address) => {
    if (nameOf(address) !== 'getSuggestBySearchWord')
      return { body: { code: 10000, data: { results: [], hasNext: false } } }
    return new Promise((resolve) => {
      suggestions.push((synonym) => resolve({ body: { code: 10000, data: { synonym } } }))
    })
  }
  let search!: ReturnType<typeof useSearch>
  // The composable reads the route by injection, so it has to run inside the setup of a mounted
  // component.
  const setup = () => {
    search = useSearch()
    return () => null
  }
  mount({ setup }, { global: { provide: { [routeLocationKey as symbol]: { query } } } })
  await flushPromises()
  return {
    search,
    async suggest(place: number, synonym: string) {
      suggestions[place]!(synonym)
      await flushPromises()
    },
    /** The requests so far, with the words that they carry. */
    sent: () =>
      server.sent.map(({ url, data }) => [nameOf(url!), JSON.parse(data).searchWord ?? null]),
  }
}

// A synonym is asked for only when the address has a word and neither brand nor category;
// otherwise the goods are asked for at once.
test.each([
  [{}, [['searchProduct', null]]],
  [{ searchWord: '轮胎' }, [['getSuggestBySearchWord', '轮胎']]],
  [{ searchWord: '轮胎', brandId: 'A' }, [['searchProduct', '轮胎']]],
  [{ traderId: 'T1', categoryId: '301' }, [['searchProductByTrader', null]]],
])('an address with %j first asks for %j', async (query, sent) => {
  expect((await open(query)).sent()).toEqual(sent)
})

test('a synonym that comes late never takes the place of a newer word', async () => {
  const { search, suggest, sent } = await open({ searchWord: '车胎', couponId: 'C1' })
  await suggest(0, '轮胎')
  expect([search.synonym.value, search.typed.value]).toEqual(['轮胎', '车胎'])
  // An order other than the first one, to show below which kind of search keeps it.
  search.query.value = { ...search.query.value, sortType: 'SALES_DESC' }

  void search.search('机滤')
  // This makes the pending request for 机滤 outdated. Its answer 滤清器 is dropped, the typed word is
  // searched, and the chosen order stays.
  search.searchTyped()
  await suggest(1, '滤清器')
  expect([search.synonym.value, sent().at(-1)]).toEqual(['', ['searchProduct', '机滤']])
  expect(search.query.value.sortType).toBe('SALES_DESC')

  void search.search('机油')
  // An empty synonym means that the typed word itself is searched. The order falls back to
  // COMPOSITE, while the coupon from the address stays.
  await suggest(2, '')
  const { sortType, searchWord, filterCondition } = search.query.value
  expect([sortType, searchWord, filterCondition.couponId]).toEqual(['COMPOSITE', '机油', 'C1'])
})

// Of four widths the one at floor(3 / 2) = 1 is taken, 215; of three ratios the one at 1, 50; the
// single rim is 17.
test('a tyre size begins in the middle of each column, and replaces the one before', () => {
  const rims = (...all: string[]) => all.map((rim) => ({ rim }))
  const ratios = ['45', '50', '55'].map((aspectRatio) => ({ aspectRatio, rimList: rims('17') }))
  const widths = ['205', '215', '225', '235'].map((width) => ({ width, aspectRatioList: ratios }))
  expect(middleOf(sizeOptions(widths))).toEqual(['215', '50', '17'])
  // A width without ratios takes none over from the one before.
  expect(middleOf(sizeOptions([{ width: '205' }]))).toEqual(['205', '', ''])

  const season = { key: '季节', value: '冬季' }
  const attr = [{ key: '30103', value: '18' }, season]
  // The old rim 18 goes although the new size has none, and the season stays because its key is no
  // part of a size.
  expect(withSize({ attr }, ['205', '', ''])).toEqual([season, { key: '30101', value: '205' }])
})
