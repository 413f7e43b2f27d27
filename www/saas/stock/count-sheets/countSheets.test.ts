/*
 * Checks the logic behind count sheets without a browser: differences, offered actions, finding a
 * sheet by number, loading all rows, and choosing a warehouse. `server` stands in for the backend:
 * a test sets `server.answer` and reads the requests from `server.sent`, while the paging tests
 * use a list of their own.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import OptionPickerField from '@saas/components/fields/OptionPickerField.vue'
import { useAllRows } from '@saas/components/lists/useAllRows'
import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'
import { findGainLossSheet, useGainLossLinesStore } from '../gains-losses/store'
import { goodsOf, type StockCheck } from '../ProductLine.vue'
import { useWarehouseStore } from '../warehouses/store'
import ScopeFields from './ScopeFields.vue'
import { sheetActions } from './states'
import { findCountSheet, useCountLinesStore } from './store'

// Stores keep their rows and warehouses, so each test gets a new Pinia and an empty record of
// requests.
beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
})

// An empty count or stock gives no difference at all, which is not the same as 0. Plain
// subtraction makes 12.3 - 12 slightly more than 0.3, so the result has to be rounded for `toBe`
// to hold.
test.each<[StockCheck, number | undefined]>([
  [{ stkQty: 5, actualQty: 3 }, -2],
  [{ stkQty: 0, actualQty: 0 }, 0],
  [{ stkQty: 12, actualQty: 12.3 }, 0.3],
  [{ stkQty: 5, actualQty: null }, undefined],
  [{ stkQty: '', actualQty: 3 }, undefined],
])('%j differs by %s', (check, difference) => {
  expect(goodsOf(check).difference).toBe(difference)
})

test.each([
  ['00', ['作废', '盘点']],
  ['01', ['盘点']],
  ['10', []],
])('a sheet with the status %s offers %j', (status, offered) => {
  expect(sheetActions({ status }).map(({ text }) => text)).toEqual(offered)
})

// The backend's answer may hold similar numbers: CK10 comes first here, yet CK1 must be found, and
// CK alone must match neither.
test('a sheet is found by its whole number', async () => {
  const records = [{ countNo: 'CK10' }, { countNo: 'CK1' }]
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('listBySourceIds') ? [{ id: 'w1' }] : { records } },
  })
  expect(await findCountSheet('CK1')).toEqual({ countNo: 'CK1' })
  expect(JSON.parse(server.sent.at(-1)!.data).stkCouHeaderDto).toEqual({
    warehouseIds: ['w1'],
    countNo: 'CK1',
    createTimeBegin: null,
    createTimeEnd: null,
  })
  expect(await findCountSheet('CK')).toBeUndefined()
})

/** Pages of a list, the third being the last, and a page that asks for all of them. */
function pageWithList(onPage: (page: number) => unknown = () => undefined) {
  const list = usePagedList(
    async ({ pageNum }: PageQuery) => {
      // A truthy result of `onPage` makes the page fail; a promise that never settles keeps it
      // waiting.
      if (await onPage(pageNum)) return Promise.reject({ status: 500 })
      return { list: [{ id: pageNum }], total: 3 }
    },
    { firstPage: 1 },
  )
  // Filled in by `setup`, because `useAllRows` has to run inside a component: unmounting that
  // component ends the loading.
  let loadAll!: () => Promise<{ id: number }[] | undefined>
  const page = mount({
    setup() {
      loadAll = useAllRows(list)[0]
      return () => null
    },
  })
  return { page, list, loadAll }
}

test('all rows of a list, or none; the list shows no more of them than before', async () => {
  const { list, loadAll } = pageWithList()
  await list.next()
  expect(await loadAll()).toEqual([{ id: 1 }, { id: 2 }, { id: 3 }])
  expect(list.list.value).toEqual([{ id: 1 }])

  const failing = pageWithList((page) => page === 3)
  expect(await failing.loadAll()).toBeUndefined()
  // The page is unmounted while its first request is under way. The rows do arrive, but the result
  // is still undefined.
  const left = pageWithList(() => void left.page.unmount())
  expect(await left.loadAll()).toBeUndefined()

  // Nobody waits for hundreds of pages one by one.
  const asked: number[] = []
  // `push` returns the new length, so page 1 is answered and the later ones hang. Page 3 is asked
  // for all the same, which shows that it doesn't wait for page 2.
  const slow = pageWithList((page) => asked.push(page) > 1 && new Promise(() => {}))
  void slow.loadAll()
  await flushPromises()
  expect(asked).toEqual([1, 2, 3])
})

// The gain or loss sheet SY1 names no warehouse; its name comes from the count sheet CK1. '二号仓'
// has the id 1, its index in the array, and both line requests must carry that id rather than the
// first warehouse's. The entry with the empty path comes last because it matches any address.
test('the goods of a sheet, and of what it has found, are asked for in its own warehouse', async () => {
  const answers: [string, object][] = [
    ['listBySourceIds', ['门店仓', '二号仓'].map((name, id) => ({ id, name }))],
    ['findGalHeaderPage', { records: [{ galNo: 'SY1', countNo: 'CK1' }] }],
    ['selectCouHeaderPage', { records: [{ countNo: 'CK1', warehouseName: '二号仓' }] }],
    ['', { records: [] }],
  ]
  server.answer = (url) => ({
    body: { code: 10000, data: answers.find(([path]) => url.includes(path))![1] },
  })
  const sheet = await findGainLossSheet('SY1')
  const key = { headerId: 7, warehouseName: sheet!.warehouseName }
  await useGainLossLinesStore().find(key)
  await useCountLinesStore().find(key)
  const sent = server.sent.slice(-2).map(({ data }) => JSON.parse(data))
  expect([sent[0].galDetailDto, sent[1].couDetail]).toEqual([
    { headerId: 7, warehouseId: 1 },
    { headerId: 7, warehouseId: 1 },
  ])
})

// With no warehouse chosen yet, confirming w1, the first one, counts as no change, so 'A-01'
// stays; w2 clears it. The two updates together give a single `search` event, without arguments.
test('a warehouse that is confirmed as it was keeps the chosen location; another one drops it', () => {
  const [first, other] = ['w1', 'w2'].map((id) => ({ id, name: id, sourceId: id }))
  useWarehouseStore().$patch({ warehouses: [first, other] })
  const scope = { warehouseId: '', locationId: 'A-01', skuName: '' }
  const fields = mount(ScopeFields, { props: { scope, countBlind: '0' } })
  const [, warehouse] = fields.findAllComponents(OptionPickerField)
  const places = ['w1', 'w2'].map((id) => {
    warehouse!.vm.$emit('update:value', id)
    return scope.locationId
  })
  expect([places, fields.emitted('search')]).toEqual([['A-01', ''], [[]]])
})
