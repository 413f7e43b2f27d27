/*
 * Drives `usePagedList` inside stores, mostly with a backend whose requests wait in `asked` until
 * a test answers or refuses them. Answers can so come late, in the wrong order or after a reset,
 * and the tests compare the rows, the queries sent and whether the list is finished. Every test
 * begins with no requests and a fresh pinia. The last two tests use loaders of their own that
 * answer at once, to try other field names and other ways to tell the end.
 */
import { createApp } from 'vue'
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, defineStore, setActivePinia } from 'pinia'
import { createMemoryHistory, createRouter } from 'vue-router'
import { lifecycle, resetStores } from './lifecycle'
import { type PageData, type PageQuery, usePagedList } from './pagedList'

interface Order {
  id: number
  state?: string
}
type Query = PageQuery & { status?: number; keyword?: string }

/** Requests that the test answers by hand, in any order. */
let asked: {
  query: Query
  answer: (ids: number[], total?: number) => Promise<void>
  fail: () => Promise<void>
}[]

/**
 * The list takes an answer in over several promise steps; a timer turn lets them all pass before
 * the test looks.
 */
const settled = () => new Promise<void>((resolve) => setTimeout(resolve))

const getOrders = (query: Query) =>
  new Promise<PageData<Order> & { paid?: number }>((resolve, reject) => {
    asked.push({
      query,
      // The default total of 5 is more than the tests load with it, so such a list stays
      // unfinished.
      answer(ids, total: number | null = 5) {
        resolve({ list: ids.map((id) => ({ id })), total, paid: ids.length })
        return settled()
      },
      fail() {
        // A plain object and no Error, as a refused request rejects with the answer.
        reject({ code: 600 })
        return settled()
      },
    })
  })

/**
 * Each status has a store id of its own, so two statuses give two separate lists and the same one
 * gives the same list again.
 */
const useOrders = (status: number) =>
  defineStore(`orders/${status}`, () =>
    usePagedList(getOrders, { search: { status, pageSize: 2 } }),
  )()

const ids = (orders: Order[]) => orders.map(({ id }) => id)

beforeEach(() => {
  asked = []
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', redirect: '' }],
  })
  const pinia = createPinia().use(lifecycle(router))
  // Pinia holds its plugins back until an app uses it; without this the stores would get no
  // lifecycle and no `$reset`.
  createApp({}).use(pinia)
  setActivePinia(pinia)
})

test('pages follow each other until the total is there; a failed one is asked for again', async () => {
  const orders = useOrders(1)
  void orders.next()
  await asked[0]!.answer([1, 2], 3)
  // The call resolves with what the request was refused with, so callers need no catch.
  const failing = expect(orders.next()).resolves.toEqual({ code: 600 })
  await asked[1]!.fail()
  await failing
  expect([ids(orders.list), orders.finished]).toEqual([[1, 2], false])
  void orders.retry()
  // The failed page did not count, so page 1 is asked for again. Its one row makes 3 of 3, which
  // finishes the list, and `paid` is 1 because `rest` holds the newest answer only.
  await asked[2]!.answer([3], 3)
  expect(asked.map(({ query }) => query.pageNum)).toEqual([0, 1, 1])
  expect([ids(orders.list), orders.finished, orders.rest.paid]).toEqual([[1, 2, 3], true, 1])
  expect(asked[0]!.query).toEqual({ status: 1, pageSize: 2, pageNum: 0 })
})

test('filters lie over the list’s own, in place of those before; an older answer is dropped', async () => {
  const orders = useOrders(1)
  void orders.find({ keyword: 'a', status: 3 })
  // Filters replace those of the search before: status 3 is gone, and the list's own status 1
  // holds again.
  void orders.find({ keyword: 'ab' })
  await asked[1]!.answer([7])
  // The answer for 'a' arrives after the one for 'ab' and must not take its place.
  await asked[0]!.answer([1])
  expect(ids(orders.list)).toEqual([7])
  void orders.next()
  expect(asked[2]!.query).toEqual({ status: 1, keyword: 'ab', pageSize: 2, pageNum: 1 })
  await asked[2]!.answer([8])
  // Rows of both pages are kept by id, while row 1 of the dropped answer never got in.
  expect(Object.keys(orders.byId)).toEqual(['7', '8'])
})

test('the same filters leave the rows until newer ones are there, others do not', async () => {
  const [open, paid] = [useOrders(1), useOrders(2)]
  void open.find({ keyword: 'a' })
  void paid.find()
  await asked[0]!.answer([1])
  await asked[1]!.answer([2])
  // These are the filters the list has already, so it is only refreshed, and the failure leaves
  // row 1 in sight.
  void open.find({ keyword: 'a' })
  await asked[2]!.fail()
  expect(ids(open.list)).toEqual([1])
  // Another keyword starts the list over: its rows go at once, before any answer, and the other
  // store keeps its own.
  void open.find({ keyword: 'b' })
  expect([ids(open.list), ids(paid.list)]).toEqual([[], [2]])
})

test('a sign-out empties the list for good, though a page was on its way', async () => {
  const orders = useOrders(1)
  void orders.find({ keyword: 'a' })
  // The request is still open here; its answer comes after the reset and must not fill the list
  // again.
  resetStores()
  await asked[0]!.answer([1])
  expect([ids(orders.list), orders.loading]).toEqual([[], false])
  void orders.next()
  // The keyword went with the reset, and the pages begin at 0 again.
  expect(asked[1]!.query).toEqual({ status: 1, pageSize: 2, pageNum: 0 })
})

test('backends with other names for things', async () => {
  const queries: unknown[] = []
  const load = async (query: { pageIndex: number; pageCount: number }) => {
    queries.push(query)
    // One row a page and a total of 2, so the second page finishes the list.
    return { orderList: { results: [{ orderNo: `${query.pageIndex}` }], total: 2 } }
  }
  const bills = defineStore('bills', () =>
    usePagedList(load, {
      firstPage: 1,
      pageKey: 'pageIndex',
      sizeKey: 'pageCount',
      rowKey: 'orderNo',
      // Here the rows and the total lie one level deeper than where the list looks by default.
      read: ({ orderList }) => ({ list: orderList.results, total: orderList.total }),
    }),
  )()
  await bills.find()
  await bills.next()
  expect(queries).toEqual([
    { pageIndex: 1, pageCount: 20 },
    { pageIndex: 2, pageCount: 20 },
  ])
  expect([bills.byId['2']!.orderNo, bills.finished]).toEqual(['2', true])
})

test('a backend that tells whether more follows, and no total', async () => {
  // Without a total the list goes by `hasNextPage`: true for page 0, false for page 1.
  const load = async ({ pageNum }: PageQuery) => ({
    list: [{ id: pageNum }],
    hasNextPage: pageNum < 1,
  })
  const withdrawals = defineStore('withdrawals', () => usePagedList(load))()
  await withdrawals.find()
  expect(withdrawals.finished).toBe(false)
  await withdrawals.next()
  expect([withdrawals.list.length, withdrawals.finished]).toEqual([2, true])
})
