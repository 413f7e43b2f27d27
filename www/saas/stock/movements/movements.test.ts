import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { type SideName, sides } from './sides'

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
  server.answer = (url) => ({
    body: {
      code: 10000,
      data: url.includes('listBySourceIds') ? [{ id: 'w1' }, { id: 'w2' }] : {},
    },
  })
})

async function sentBy(side: SideName, days: string) {
  const filters = { searchKey: 'CG1', type: '1', status: '10', days }
  await sides[side].useOrders().find!(filters)
  return JSON.parse(server.sent.at(-1)!.data)
}

const pagination = { current: 1, size: 20 }

test('each side sends its filters by names of its own; any time is no bound at all', async () => {
  expect(await sentBy('inBound', '')).toEqual({
    asnHeaderDto: { searchKey: 'CG1', asnType: '1', status: '10' },
    warehouseIds: ['w1', 'w2'],
    pagination,
  })
  expect(await sentBy('outBound', '')).toEqual({
    doHeaderDto: { searchKey: 'CG1', doType: '1', status: '10' },
    pagination,
  })
})

test.each([
  ['inBound', 'asnHeaderDto', 'startCreateTime', 'endCreateTime'],
  ['outBound', 'doHeaderDto', 'createTimeBegin', 'createTimeEnd'],
] as const)('%s: three days are today and the two before', async (side, filter, from, to) => {
  const sent = (await sentBy(side, '3'))[filter]
  const start = new Date()
  start.setDate(start.getDate() - 2)
  expect(sent[from]).toBe(start.setHours(0, 0, 0, 0))
  expect(Math.abs(sent[to] - Date.now())).toBeLessThan(5000)
})
