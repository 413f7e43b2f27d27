import { expect, test } from '@rstest/core'
import { wmsPagedList, type WmsPage, type WmsPaging } from './wmsPagedList'

type Query = WmsPaging & { sku: string; warehouses: number[] }

test.each([undefined, null, 0])(
  'a list whose total is %s ends with an empty page',
  async (total) => {
    const pages = [[{ id: 1 }, { id: 2 }], [{ id: 3 }], []]
    const stock = wmsPagedList({
      request: async ({ pagination }: WmsPaging) => ({
        records: pages[pagination.current - 1]!,
        total,
      }),
      body: () => ({}),
      size: 2,
    })
    await stock.find()
    while (!stock.finished.value) await stock.next()
    expect(stock.list.value).toHaveLength(3)
  },
)

test('each page waits for the warehouses, each visit starts empty, a user who comes back keeps the rows', async () => {
  const sent: Query[] = []
  const answers: (WmsPage<{ id: number }> | null)[] = [
    { records: [{ id: 1 }, { id: 2 }], total: 3 },
    { records: [{ id: 3 }], total: 3 },
    { records: [{ id: 1 }, { id: 2 }, { id: 3 }], total: 3 },
    null,
  ]
  let warehouses: number[] = []
  const stock = wmsPagedList({
    request: async (query: Query) => {
      sent.push(query)
      return answers.shift()!
    },
    ready: async () => {
      warehouses = [7]
    },
    body: ({ sku = '' }: { sku?: string }) => ({ sku, warehouses }),
    size: 2,
  })
  const ids = () => stock.list.value.map(({ id }) => id)

  await stock.find({ sku: 'oil' })
  await stock.next()
  expect([ids(), stock.finished.value]).toEqual([[1, 2, 3], true])
  expect(sent).toEqual([
    { sku: 'oil', warehouses: [7], pagination: { current: 1, size: 2 } },
    { sku: 'oil', warehouses: [7], pagination: { current: 2, size: 2 } },
  ])

  const back = stock.find({ sku: 'oil' }, true)
  expect(ids()).toEqual([1, 2, 3])
  await back

  const anew = stock.find({ sku: 'oil' })
  expect(ids()).toEqual([])
  await anew
  expect([ids(), stock.finished.value]).toEqual([[], true])
})
