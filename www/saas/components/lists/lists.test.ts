import { defineComponent, h, nextTick, reactive } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { core } from '@saas/frame/core'
import { useKeepAliveStore } from '@saas/frame/router/keptPages'
import { openPages } from '@saas/frame/router/testApp'
import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'
import { useVisitState } from '@saas/frame/store/visits'
import VkTabsNavs from '../blocks/VkTabsNavs.vue'
import StatusTabs from '../pages/StatusTabs.vue'
import VkPage from '../pages/VkPage.vue'
import ListPage from './ListPage.vue'

interface Row {
  id: number
}
type Query = PageQuery & { search?: string; status?: string }

const rows = (...ids: number[]): Row[] => ids.map((id) => ({ id }))
const slots = { default: ({ item }: { item: Row }) => `[${item.id}]` }

beforeEach(() => {
  // The control kit looks whether the list's end is on the screen: here it always is.
  rs.spyOn(HTMLElement.prototype, 'offsetParent', 'get').mockReturnValue(document.body)
  rs.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, 9, 9))
})
afterEach(() => void rs.restoreAllMocks())

/** A store over a backend with rows from 1 to `total`, two a page. */
function fakeStore(total = 5) {
  const asked: Partial<Query>[] = []
  const backend = { isDown: false }
  async function load({ pageSize, ...query }: Query) {
    asked.push(query)
    if (backend.isDown) return Promise.reject({ status: 600 })
    const ids = [1, 2].map((step) => query.pageNum * pageSize + step)
    return { list: rows(...ids.filter((id) => id <= total)), total }
  }
  const store = reactive(usePagedList(load, { search: { pageSize: 2 } }))
  return { store, asked, backend }
}

async function settle() {
  for (let turn = 0; turn < 8; turn++) await flushPromises()
}

test('a list page loads its first page, then more until the store is finished', async () => {
  const { store, asked } = fakeStore()
  const page = mount(ListPage<Row>, { props: { store }, slots })
  expect(page.text()).toBe('加载中...')
  await settle()
  expect(asked).toEqual([{ pageNum: 0 }, { pageNum: 1 }, { pageNum: 2 }])
  expect(page.text()).toContain('[1][2][3][4][5]- 到底啦 -')
})

test('a failed load is repeated as it was, not followed by the next page', async () => {
  const { store, asked, backend } = fakeStore(2)
  backend.isDown = true
  const page = mount(ListPage<Row, Query>, { props: { store, query: { search: '沪A' } }, slots })
  await settle()
  expect(page.text()).toBe('加载出错了重新加载')
  backend.isDown = false
  await page.get('.empty-state').trigger('click')
  await settle()
  expect(asked).toEqual([
    { pageNum: 0, search: '沪A' },
    { pageNum: 0, search: '沪A' },
  ])
  expect(page.text()).toContain('[1][2]')
})

test('a list without a query waits for one, and begins again with another', async () => {
  const { store, asked } = fakeStore(1)
  const page = mount(ListPage<Row, Query>, { props: { store, query: '' }, slots })
  await settle()
  expect([asked, page.text()]).toEqual([[], ''])
  for (const search of ['a', 'a', 'b']) {
    await page.setProps({ query: { search } })
    await settle()
  }
  expect(asked.map(({ search }) => search)).toEqual(['a', 'b'])
})

test('rows that are all there need no loads; what follows the last one stands after them', () => {
  const end = () => '没有找到？'
  const page = mount(ListPage<Row>, {
    props: { store: { list: rows(1) } },
    slots: { ...slots, end },
  })
  expect(page.text()).toBe('[1]- 到底啦 -没有找到？')
})

test('back on a list, the user finds all its rows, brought up to date; a new visit starts afresh', async () => {
  const { store, asked } = fakeStore()
  const list = defineComponent({
    setup() {
      const filters = useVisitState({ search: '' })
      return () => [
        h('button', { onClick: () => (filters.search = '沪A') }),
        h(ListPage<Row, Query>, { store, query: filters }, slots),
      ]
    },
  })
  const { router, view, go } = await openPages({ suppliersList: list }, '/settings')
  await router.push({ name: 'suppliersList' })
  await settle()
  await view.get('button').trigger('click')
  await settle()
  await router.push({ name: 'suppliersAdd' })
  asked.length = 0
  await go(-1)
  expect(view.text()).toContain('[1][2][3][4][5]')
  await settle()
  expect(asked).toEqual([0, 1, 2].map((pageNum) => ({ pageNum, search: '沪A' })))

  await go(-1)
  asked.length = 0
  await router.push({ name: 'suppliersList' })
  expect(asked).toEqual([{ pageNum: 0, search: '' }])
})

test('a kept page that had to be built again scrolls no more once it is touched', async () => {
  const page = { name: 'goodsList', render: () => h(VkPage) }
  const { router, view, go } = await openPages({ goodList: page }, '/settings')
  const content = () => view.get('.vk-page-content')
  await router.push({ name: 'goodList' })
  await settle()
  content().element.scrollTop = 300
  await content().trigger('scroll')
  await router.push({ name: 'suppliersAdd' })
  useKeepAliveStore().destroy('goodsList')

  // Without its rows it is too short to scroll.
  const scroll = rs.spyOn(Element.prototype, 'scrollTop', 'set').mockImplementation(() => {})
  await go(-1)
  await settle()
  expect(scroll).toHaveBeenCalledWith(300)
  await content().trigger('touchstart')
  scroll.mockClear()
  content().element.append('a row')
  await settle()
  expect(scroll).not.toHaveBeenCalled()
})

test('the categories at the side and the rows beside them keep a place each', async () => {
  const page = { name: 'goodsList', render: () => h(VkTabsNavs, { navs: [{ text: '保养' }] }) }
  const { router, view, go } = await openPages({ goodList: page }, '/settings')
  await router.push({ name: 'goodList' })
  await settle()
  const panes = () => ['.navs', '.content'].map((name) => view.get(name))
  const places = [20, 300]
  for (const [index, pane] of panes().entries()) {
    pane.element.scrollTop = places[index]!
    await pane.trigger('scroll')
  }
  await router.push({ name: 'suppliersAdd' })
  await go(-1)
  await settle()
  expect(panes().map(({ element }) => element.scrollTop)).toEqual(places)
})

test('the header of status tabs filters the lists under all of them', async () => {
  const { store, asked } = fakeStore(1)
  const tabs = defineComponent({
    props: ['status'],
    setup(props) {
      const filters = useVisitState({ search: '' })
      const header = () => h('input', { onInput: () => (filters.search = '沪A') })
      const fixed = { tabs: [], page: 'transferOrderList' as const, query: filters }
      return () => h(StatusTabs, { ...fixed, status: props.status }, { header })
    },
  })
  const list = defineComponent({
    props: ['status'],
    setup:
      ({ status }) =>
      () =>
        h(ListPage<Row, Query>, { store, query: { status } }, slots),
  })
  const pages = { transferOrder: tabs, transferOrderList: list }
  const { router, view } = await openPages(pages, '/transferOrder/list/A')
  core.router = router
  await settle()
  await view.get('input').trigger('input')
  await settle()
  await router.replace({ name: 'transferOrderList', params: { status: 'B' } })
  await settle()
  expect(asked.map(({ status, search }) => [status, search])).toEqual([
    ['A', ''],
    ['A', '沪A'],
    ['B', '沪A'],
  ])
})

test('ticks respect the limit and keep what a search has taken off the list', async () => {
  const { store } = fakeStore(4)
  const props = {
    store,
    select: 'checkbox' as const,
    maxNum: 3,
    selected: rows(99, 1),
    disabled: ({ id }: Row) => id === 2,
  }
  const plus = ({ item }: { item: Row }) => h('button', item.id)
  const page = mount(ListPage<Row>, { props, slots: { default: plus } })
  await settle()
  const chosen = () =>
    page
      .emitted<[Row[]]>('update:selected')
      ?.at(-1)?.[0]
      .map(({ id }) => id)
  const tap = async (index: number, inside = '') => {
    const row = page.findAll('.van-checkbox')[index]!
    await (inside ? row.get(inside) : row).trigger('click')
    await page.setProps({ selected: rows(...(chosen() ?? [99, 1])) })
    await nextTick()
  }
  await tap(1)
  await tap(0, 'button')
  expect(chosen()).toBeUndefined()
  await tap(2)
  await tap(3)
  expect(chosen()).toEqual([99, 1, 3])
  expect(document.body.textContent).toContain('最多选择3项')
  await tap(0)
  expect(chosen()).toEqual([99, 3])
})

test('a tick draws its own row anew, not thousands', async () => {
  const drawn = new Set<number>()
  const props = { store: { list: rows(1, 2, 3) }, select: 'checkbox' as const, selected: rows(1) }
  const note = ({ item }: { item: Row }) => void drawn.add(item.id)
  const page = mount(ListPage<Row>, { props, slots: { default: note } })
  drawn.clear()
  await page.findAll('.van-checkbox')[1]!.trigger('click')
  await page.setProps({ selected: rows(1, 2) })
  expect([...drawn]).toEqual([2])
})

test('whoever comes back to a long list waits for no more rows than at the first time', async () => {
  const drawn = new Set<number>()
  const list = () =>
    h(
      ListPage<Row>,
      { store: { list: rows(...Array(100).keys()) } },
      { default: ({ item }: { item: Row }) => void drawn.add(item.id) },
    )
  const { router, go } = await openPages({ suppliersList: list }, '/settings')
  await router.push({ name: 'suppliersList' })
  expect(drawn.size).toBeLessThan(50)
  await router.push({ name: 'suppliersAdd' })
  drawn.clear()
  await go(-1)
  expect(drawn.size).toBeGreaterThan(0)
  expect(drawn.size).toBeLessThan(50)
})

test('a second tap takes a single choice back where none is a choice', async () => {
  const choices = async (clearable: boolean) => {
    const props = { store: { list: rows(1, 2) }, select: 'radio' as const, clearable }
    const page = mount(ListPage<Row>, { props, slots })
    for (const place of [0, 1, 1]) {
      await page.findAll('.van-checkbox')[place]!.trigger('click')
      await page.setProps({ selected: page.emitted<[Row | null]>('update:selected')!.at(-1)![0] })
    }
    return page.emitted<[Row | null]>('update:selected')!.map(([row]) => row?.id)
  }
  expect(await choices(true)).toEqual([1, 2, undefined])
  expect((await choices(false)).at(-1)).toBe(2)
})
