import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useWarehouseStore } from './store'

const warehouse = { id: 'w1', name: '门店仓', sourceId: '12' }

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
})

test.each([
  ['one answer', [true], ['w1'], 1],
  ['a failure, then an answer', [false, true], ['w1'], 2],
  ['failures only', [false, false], [], 2],
])('two lists wait for the warehouses: %s', async (_, answers, expected, requests) => {
  server.answer = () =>
    answers.shift() ? { body: { code: 10000, data: [warehouse] } } : { status: 500 }
  const store = useWarehouseStore()
  store.getWarehouse().catch(() => {})
  await Promise.all([store.awaitWareHouseId(), store.awaitWareHouseId()])
  expect([store.warehouseIds, server.sent.length]).toEqual([expected, requests])
})

test("another shop's warehouses win over those asked for before", async () => {
  const waiting: ((id: string) => void)[] = []
  server.answer = () =>
    new Promise((resolve) => {
      waiting.push((id) => resolve({ body: { code: 10000, data: [{ ...warehouse, id }] } }))
    })
  const store = useWarehouseStore()
  void store.getWarehouse()
  const list = store.awaitWareHouseId()
  void store.getWarehouse()
  await expect.poll(() => waiting.length).toBe(2)
  waiting[0]!('old')
  waiting[1]!('new')
  await list
  expect(store.warehouseIds).toEqual(['new'])
})
