import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import type { StoreRecord } from './api'
import { useShopStore } from './store'

const shop = { id: 1, accountId: 11, storeName: '城东店', type: 6, clientCommonService: 'A' }

let answer: object | undefined
server.answer = () => ({ body: answer ? { code: 10000, data: answer } : { code: 500 } })

beforeEach(() => {
  setActivePinia(createPinia())
  answer = {}
})

test('a detail asked for before the sign-in comes with it', async () => {
  const stores = useShopStore()
  answer = {
    id: null,
    provinceName: '上海市',
    cityName: null,
    regionName: '浦东新区',
    imagePaths: 'a,b',
  }
  const loaded = stores.getDetailById(true)
  stores.initStore({ storeList: [shop], orgId: 1 })
  await loaded
  expect(stores.currentStore).toMatchObject({ id: 1, accountId: 11, fullAddress: '上海市浦东新区' })
  expect(stores.imageList).toEqual([{ url: 'a' }, { url: 'b' }])
  answer = { id: 1, imagePaths: '' }
  await stores.getDetailById(true)
  expect(stores.imageList).toEqual([])
})

test('what is saved is what the next save starts from; a refused save changes nothing', async () => {
  const stores = useShopStore()
  stores.initStore({ storeList: [shop], orgId: 1 })
  await stores.editServiceInfo({ clientCommonService: 'A,B' })
  await stores.editStoreInfo({ id: 1, contactName: '王师傅' })
  answer = undefined
  await expect(stores.updateStoreOrderFlag({ flag: 2 })).rejects.toMatchObject({ code: 500 })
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

test.for([
  [complete, 1, true],
  [{ ...complete, contactName: '' }, 1, false],
  [complete, 2, false],
] as const)('%j with %s selected: complete is %s', ([record, orgId, expected]) => {
  const stores = useShopStore()
  stores.initStore({ storeList: [record], orgId })
  expect(stores.complete).toBe(expected)
})
