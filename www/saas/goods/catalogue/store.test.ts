/*
 * Loads two pages of the cloud catalogue from a fake server and compares the requests sent with
 * the rows kept.
 */
import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useSpuStore } from './store'

test('the cloud catalogue pages from 1, and takes the size of a page as its number', async () => {
  setActivePinia(createPinia())
  const dataList = [{ pid: 'P1' }, { pid: 'P2' }]
  server.answer = () => ({ body: { code: 10000, data: { dataList, totalNum: 3 } } })
  const store = useSpuStore()
  await store.find({ search: '机油' })
  await store.next()
  const param = { search: '机油', type: 'good' }
  expect(server.sent.map(({ data }) => JSON.parse(data))).toEqual([
    { pageIndex: 1, pageNum: 20, param },
    { pageIndex: 2, pageNum: 20, param },
  ])
  // Both pages bring the same two `pid`s, and rows are told apart by it, so 2 remain instead of 4.
  expect([store.total, store.list.length]).toEqual([3, 2])
})
