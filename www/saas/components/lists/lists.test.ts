import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { nextTick, reactive } from 'vue'
import ListPage from './ListPage.vue'
import VkList from './VkList.vue'
import VkWrappedList from './VkWrappedList.vue'

interface Row {
  id: number
}
const rows = (...ids: number[]): Row[] => ids.map((id) => ({ id }))
const slots = { default: ({ item }: { item: Row }) => `[${item.id}]` }

beforeEach(() => {
  rs.spyOn(console, 'warn').mockImplementation(() => {})
  // The control kit looks whether the list's end is on the screen: here it always is.
  rs.spyOn(HTMLElement.prototype, 'offsetParent', 'get').mockReturnValue(document.body)
  rs.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, 9, 9))
})
afterEach(() => void rs.restoreAllMocks())

/** A store that answers page by page, as the lists' stores do. */
function fakeStore(total = 5) {
  const asked: object[] = []
  const store = reactive({
    list: [] as Row[],
    finished: false,
    broken: false,
    async getList(params: { pageNum?: number }) {
      asked.push(params)
      if (store.broken) throw new Error('no network')
      const start = params.pageNum === 0 ? 0 : store.list.length
      const next = rows(...[1, 2].map((step) => start + step).filter((id) => id <= total))
      store.list = [...store.list.slice(0, start), ...next]
      store.finished = store.list.length >= total
    },
  })
  return { store, asked }
}

test('a list page loads its first page, then more until the store is finished', async () => {
  const { store, asked } = fakeStore()
  const page = mount(ListPage<Row>, { props: { store }, slots })
  for (let turn = 0; turn < 5; turn++) await flushPromises()
  expect(asked).toEqual([{ pageNum: 0 }, {}, {}])
  expect(page.text()).toContain('[1][2][3][4][5]- 到底啦 -')
})

test('a failed load is repeated as it was, not followed by the next page', async () => {
  const { store, asked } = fakeStore()
  store.broken = true
  const page = mount(ListPage<Row>, { props: { store, immediateCheck: false }, slots })
  void page.vm.refresh({ search: '沪A' })
  await flushPromises()
  expect(page.text()).toContain('加载出错了')
  expect(page.text()).not.toContain('暂时没有记录')
  store.broken = false
  await page.get('.empty-state').trigger('click')
  expect(asked.slice(0, 2)).toEqual([
    { pageNum: 0, search: '沪A' },
    { pageNum: 0, search: '沪A' },
  ])
})

test('an older load that fails late leaves the newer one alone', async () => {
  const answers: ((reason?: unknown) => void)[] = []
  const action = () => new Promise<void>((_, reject) => answers.push(reject))
  const list = mount(VkList<Row>, { props: { action, immediateCheck: false } })
  void list.vm.fetch({ search: 'a' })
  void list.vm.fetch({ search: 'ab' })
  answers[0]!(new Error('aborted'))
  await flushPromises()
  expect(list.text()).toBe('加载中...')
})

test('rows that are all there need no loads, not even without `finished`', async () => {
  const onLoad = rs.fn(() => list.unmount())
  const list = mount(VkList<Row>, { props: { dataSource: rows(1), onLoad } })
  await flushPromises()
  expect(onLoad).not.toHaveBeenCalled()
})

test('a list page that is opened again tells what its rows were searched by', async () => {
  const store = { ...fakeStore().store, search: { pageSize: 20, search: '沪A' } }
  const page = mount(ListPage<Row>, { props: { store, searchPlaceHolder: '车牌号' }, slots })
  expect(page.get('input').element.value).toBe('沪A')
})

test('pulling down asks for the first page under the name that the list gives it', async () => {
  const action = rs.fn(async () => {})
  const list = mount(VkWrappedList<Row>, {
    props: { action, finished: true, pageNumKey: 'pageIndex', pageNum: 1 },
  })
  await list.vm.onRefresh({ status: 3 })
  expect(action).toHaveBeenCalledWith({ pageIndex: 1, status: 3 })
  expect(list.emitted('refresh')).toHaveLength(1)
})

test('ticks respect the limit and keep what a search has taken off the list', async () => {
  const { store } = fakeStore(4)
  const page = mount(ListPage<Row>, {
    props: { store, select: 'checkbox', maxNum: 3, selected: rows(99, 1) },
    slots,
  })
  for (let turn = 0; turn < 4; turn++) await flushPromises()
  const chosen = () =>
    page
      .emitted<[Row[]]>('update:selected')
      ?.at(-1)?.[0]
      .map(({ id }) => id)
  const tap = async (index: number) => {
    await page.findAll('.van-checkbox')[index]!.trigger('click')
    await page.setProps({ selected: rows(...(chosen() ?? [99, 1])) })
    await nextTick()
  }
  await tap(2)
  await tap(3)
  expect(chosen()).toEqual([99, 1, 3])
  await tap(0)
  expect(chosen()).toEqual([99, 3])
})
