import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, defineStore, setActivePinia } from 'pinia'
import { createApp } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { lifecycle, resetStores } from './lifecycle'
import { type PageData, type PageQuery, usePagedList } from './pagedList'

interface Order {
  id: number
  state?: string
}
type Query = PageQuery & { status?: number; customerId?: string; keyword?: string }

/** Requests that the test answers by hand, in any order. */
let asked: {
  query: Query
  answer: (ids: number[], total?: number) => Promise<void>
  fail: () => Promise<void>
}[]

const settled = () => new Promise<void>((resolve) => setTimeout(resolve))

const getOrders = (query: Query) =>
  new Promise<{ data: PageData<Order> & { paid?: number } }>((resolve, reject) => {
    asked.push({
      query,
      answer(ids, total = 5) {
        resolve({ data: { list: ids.map((id) => ({ id })), total, paid: ids.length } })
        return settled()
      },
      fail() {
        reject({ code: 600 })
        return settled()
      },
    })
  })

let keyword = ''
const useOrders = (status: number) =>
  defineStore(`orders/${status}`, () =>
    usePagedList(getOrders, {
      search: { status, pageSize: 2 },
      shared: () => ({ keyword }),
      owner: 'customerId',
    }),
  )()

const ids = (orders: Order[]) => orders.map(({ id }) => id)

beforeEach(() => {
  asked = []
  keyword = ''
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', redirect: '' }],
  })
  const pinia = createPinia().use(lifecycle(router))
  createApp({}).use(pinia)
  setActivePinia(pinia)
})

test('pages follow each other until the total is there; a failed one is asked for again', async () => {
  const orders = useOrders(1)
  void orders.getList()
  await asked[0]!.answer([1, 2], 3)
  const failing = expect(orders.getList()).rejects.toEqual({ code: 600 })
  await asked[1]!.fail()
  await failing
  expect([ids(orders.list), orders.finished]).toEqual([[1, 2], false])
  void orders.getList()
  await asked[2]!.answer([2, 3], 3)
  expect(asked.map(({ query }) => query.pageNum)).toEqual([0, 1, 1])
  expect([ids(orders.list), orders.finished, orders.rest.paid]).toEqual([[1, 2, 3], true, 2])
  expect(asked[0]!.query).toEqual({ status: 1, keyword: '', pageSize: 2, pageNum: 0 })
})

test('a failed refresh leaves the list as it was; under another filter the rows go', async () => {
  const orders = useOrders(1)
  void orders.getList()
  await asked[0]!.answer([1, 2])
  orders.getList({ pageNum: 0 }).catch(() => {})
  await asked[1]!.fail()
  expect(ids(orders.list)).toEqual([1, 2])

  keyword = 'brakes'
  orders.getList().catch(() => {})
  await asked[2]!.fail()
  expect(ids(orders.list)).toEqual([])
  void orders.getList()
  expect(asked.slice(2).map(({ query }) => [query.keyword, query.pageNum])).toEqual([
    ['brakes', 0],
    ['brakes', 0],
  ])
})

test('the answer to an older search is dropped, and filters stay for the next page', async () => {
  const orders = useOrders(1)
  void orders.getList({ keyword: 'a' })
  void orders.getList({ keyword: 'ab' })
  await asked[1]!.answer([7])
  await asked[0]!.answer([1])
  expect(ids(orders.list)).toEqual([7])
  void orders.getList()
  expect(asked[2]!.query).toMatchObject({ keyword: 'ab', pageNum: 1 })
  await asked[2]!.answer([8])
  expect(Object.keys(orders.byId)).toEqual(['7', '8'])
})

test("another customer's rows are gone at once, and each status keeps its own", async () => {
  const [open, paid] = [useOrders(1), useOrders(2)]
  void open.getList({ customerId: 'A' })
  void paid.getList()
  await asked[0]!.answer([1])
  await asked[1]!.answer([2])
  void open.getList({ customerId: 'B' })
  expect([ids(open.list), ids(paid.list)]).toEqual([[], [2]])
})

test('a sign-out empties the list for good, though a page was on its way', async () => {
  const orders = useOrders(1)
  void orders.getList({ customerId: 'A' })
  resetStores()
  await asked[0]!.answer([1])
  expect([ids(orders.list), orders.loading]).toEqual([[], false])
  void orders.getList()
  expect(asked[1]!.query).toEqual({ status: 1, keyword: '', pageSize: 2, pageNum: 0 })
})

test('backends with other names for things', async () => {
  const queries: unknown[] = []
  const load = async (query: { pageIndex: number; pageCount: number }) => {
    queries.push(query)
    return { data: { orderList: { results: [{ orderNo: `${query.pageIndex}` }], total: 2 } } }
  }
  const bills = defineStore('bills', () =>
    usePagedList(load, {
      firstPage: 1,
      pageKey: 'pageIndex',
      sizeKey: 'pageCount',
      rowKey: 'orderNo',
      read: ({ orderList }) => ({ list: orderList.results, total: orderList.total }),
    }),
  )()
  await bills.getList({ pageIndex: 0 })
  await bills.getList()
  expect(queries).toEqual([
    { pageIndex: 1, pageCount: 20 },
    { pageIndex: 2, pageCount: 20 },
  ])
  expect([bills.byId['2']!.orderNo, bills.finished]).toEqual(['2', true])
})
