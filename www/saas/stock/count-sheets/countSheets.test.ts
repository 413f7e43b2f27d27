import { beforeEach, expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useAllRows } from '@saas/components/lists/useAllRows'
import { goodsOf, type StockCheck } from '../ProductLine.vue'
import { findCountSheet } from './store'

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
})

test.each<[StockCheck, number | undefined]>([
  [{ stkQty: 5, actualQty: 3 }, -2],
  [{ stkQty: 0, actualQty: 0 }, 0],
  [{ stkQty: 12, actualQty: 12.3 }, 0.3],
  [{ stkQty: 5, actualQty: null }, undefined],
  [{ stkQty: '', actualQty: 3 }, undefined],
])('%j differs by %s', (check, difference) => {
  expect(goodsOf(check).difference).toBe(difference)
})

test('a sheet is found by its whole number', async () => {
  const records = [{ countNo: 'CK10' }, { countNo: 'CK1' }]
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('listBySourceIds') ? [{ id: 'w1' }] : { records } },
  })
  expect(await findCountSheet('CK1')).toEqual({ countNo: 'CK1' })
  expect(JSON.parse(server.sent.at(-1)!.data).stkCouHeaderDto).toEqual({
    ...{ warehouseIds: ['w1'], countNo: 'CK1' },
    ...{ createTimeBegin: null, createTimeEnd: null },
  })
  expect(await findCountSheet('CK')).toBeUndefined()
})

/** A list of three pages, on a page that asks for all of it. */
function pageWithList(onNext: (rows: number) => unknown = () => undefined) {
  const store = {
    list: [1],
    finished: false,
    async next() {
      store.list.push(store.list.length + 1)
      store.finished = store.list.length === 3
      return onNext(store.list.length)
    },
  }
  let loadAll!: () => Promise<number[] | undefined>
  const page = mount({
    setup() {
      loadAll = useAllRows(store)
      return () => null
    },
  })
  return { page, loadAll }
}

test('all rows of a list, or none', async () => {
  expect(await pageWithList().loadAll()).toEqual([1, 2, 3])
  const failing = pageWithList((rows) => rows === 3 && { status: 500 })
  expect(await failing.loadAll()).toBeUndefined()
  const left = pageWithList(() => void left.page.unmount())
  expect(await left.loadAll()).toBeUndefined()
})
