import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useWarehouseStore } from './store'

beforeEach(() => {
  rs.useFakeTimers()
  setActivePinia(createPinia())
})
afterEach(() => void rs.useRealTimers())

test.each([
  ['there already', 0, {}, 200],
  ['there after 450 ms', 450, {}, 600],
  ['never there', Infinity, {}, 10_200],
  ['never there', Infinity, { step: 100, span: 1000 }, 1100],
])('warehouses that are %s let a list wait', async (_, arrival, options, expected) => {
  const store = useWarehouseStore()
  const start = Date.now()
  const waiting = store.awaitWareHouseId(options).then(() => Date.now() - start)
  if (arrival < Infinity) {
    setTimeout(() => {
      store.warehouses = [{ id: 'w1', name: '门店仓', sourceId: '12' }]
    }, arrival)
  }
  await rs.advanceTimersByTimeAsync(20_000)
  expect(await waiting).toBe(expected)
})
