/*
 * Runs the shop store against a test server: how details merge into a known shop, how late answers
 * are dropped, and what saves leave behind. `answer` is the data that the server gives, and
 * undefined makes it refuse with code 500. A test that needs control over timing replaces the
 * server's handler and settles the requests through `late`.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import type { StoreRecord } from './api'
import { useShopStore } from './store'

const shop = { id: 1, accountId: 11, storeName: '城东店', type: 6, clientCommonService: 'A' }

let answer: object | undefined

beforeEach(() => {
  server.answer = () => ({ body: answer ? { code: 10000, data: answer } : { code: 500 } })
  // Gives each test an empty store; the counters that order questions and saves belong to the
  // module and run on.
  setActivePinia(createPinia())
  answer = {}
})

test('a detail asked for before the sign-in comes with it', async () => {
  const stores = useShopStore()
  // The null id must not replace the one that was asked for, and the null city adds nothing to the
  // joined address.
  answer = { id: null, provinceName: '上海市', cityName: null, regionName: '浦东新区' }
  const loaded = stores.getDetailById()
  stores.initStore({ storeList: [shop], orgId: 1 })
  await loaded
  expect(stores.currentStore).toMatchObject({ id: 1, accountId: 11, fullAddress: '上海市浦东新区' })
})

test('without the costing in it a shop’s detail asks nobody for it again', async () => {
  const stores = useShopStore()
  stores.initStore({ storeList: [{ ...shop, accountingWay: 0 }], orgId: 1 })
  // Null falls back to the known 0, which is a valid choice; a plain overwrite would make the
  // store ask again.
  answer = { id: 1, accountingWay: null }
  await stores.getDetailById()
  expect(stores.needsAccountingWay).toBe(false)
})

test('an answer that was asked for before a newer one, or before a save, changes nothing', async () => {
  const stores = useShopStore()
  stores.initStore({ storeList: [shop], orgId: 1 })
  const late: (() => void)[] = []
  const load = () => {
    const stored = answer
    server.answer = () =>
      new Promise((resolve) => late.push(() => resolve({ body: { code: 10000, data: stored } })))
    return stores.getDetailById()
  }
  answer = { id: 1, address: 'first' }
  const first = load()
  answer = { id: 1, address: 'second' }
  const second = load()
  // Both questions have to be under way before the newer one is answered first.
  await expect.poll(() => late.length).toBe(2)
  late[1]!()
  await second
  // Serves the repeated question: if the two were numbered 5 and 6, the second answer sets the
  // mark to 6, so 5 is discarded and asked again as 7.
  server.answer = () => ({ body: { code: 10000, data: answer } })
  late[0]!()
  await first
  expect(stores.currentStore.address).toBe('second')

  const third = load()
  // The question must have taken its number before the save takes a higher one.
  await expect.poll(() => late.length).toBe(3)
  server.answer = () => ({ body: { code: 10000, data: { ...answer, clientCommonService: 'A,B' } } })
  await stores.editServiceInfo({ clientCommonService: 'A,B' })
  late[2]!()
  await third
  expect(stores.currentStore.clientCommonService).toBe('A,B')
})

test('what is saved is what the next save starts from; a refused save changes nothing', async () => {
  const stores = useShopStore()
  stores.initStore({ storeList: [shop], orgId: 1 })
  await stores.editServiceInfo({ clientCommonService: 'A,B' })
  await stores.editStoreInfo({ id: 1, contactName: '王师傅' })
  answer = undefined
  await expect(stores.updateStoreOrderFlag({ flag: 2 })).rejects.toMatchObject({ code: 500 })
  // The refused flag is absent because the store is updated only after a save succeeds. Merging
  // also leaves an undefined `accountingWay`, which toEqual ignores.
  expect(stores.currentStore).toEqual({
    ...shop,
    clientCommonService: 'A,B',
    contactName: '王师傅',
  })
})

const complete: StoreRecord = {
  ...shop,
  provinceId: 1,
  cityId: 2,
  regionId: 3,
  contactName: '王师傅',
  clientAppointPhone: '021',
  openingEffectiveDate: '08:00',
  openingExpiryDate: '18:00',
  address: '川沙路 88 号',
}

// An empty text counts as missing, and selecting shop 2, which isn't in the list, yields an empty
// record.
test.for([
  [complete, 1, true],
  [{ ...complete, contactName: '' }, 1, false],
  [complete, 2, false],
] as const)('%j with %s selected: complete is %s', ([record, orgId, expected]) => {
  const stores = useShopStore()
  stores.initStore({ storeList: [record], orgId })
  expect(stores.complete).toBe(expected)
})
