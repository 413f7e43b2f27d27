import { ref } from 'vue'
import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import { isShownKey } from '@shared/useIsShown'
import { firstSupply, supplyIn } from './supply'
import { useGoodsDetail } from './useGoodsDetail'
import { warrantyTags } from './warrantyTags'

const year = { value: 12, unit: '个月' }

test.each([
  [
    JSON.stringify([year, { value: 1 }, { value: 20_000, unit: '公里内免费更换' }, year]),
    ['质保12个月', '质保20000公里内...'],
  ],
  ['[]', []],
  ['[null]', []],
  ['{}', undefined],
  ['一年', undefined],
  [null, undefined],
])('the warranty %j shows as %j', (json, tags) => {
  expect(warrantyTags(json)).toEqual(tags)
})

test.each([
  [undefined, 5, { inventory: 0, count: 1 }],
  [{ inventory: 3, sourceType: 'virtualWareHouse' }, 5, { inventory: 3, count: 1, sendType: 3 }],
  [{ inventory: 5, sourceType: 'new' }, 5, { inventory: 5, count: 5 }],
])('the warehouse %j has %i as %j', (offer, wanted, supply) => {
  const goods = { uid: '1', productName: '', warehousePerformances: offer && [offer] }
  expect(firstSupply(goods, wanted)).toEqual(supply)
})

test.each([
  [{}, { type: 'bigWareHouse', inventory: 0, count: 1 }],
  [
    { productInfo: { count: 2 }, inventory: '7', deliveryType: { fulfillmentSendType: '1' } },
    { type: 'preWareHouse', inventory: 7, count: 2, sendType: 1 },
  ],
])('the dialog’s answer %j means %j', (answer, supply) => {
  expect(supplyIn(answer)).toEqual(supply)
})

test('a covered page asks about a new address when it is shown again', async () => {
  setActivePinia(createPinia())
  enterHost('prt-android')
  const store = useMallStore()
  store.addressInfo = { addressId: '1' }
  const isShown = ref(true)
  const page = () => {
    useGoodsDetail('G1')
    return () => null
  }
  mount({ setup: page }, { global: { provide: { [isShownKey as symbol]: isShown } } })
  const asked = async () => {
    await flushPromises()
    return server.sent.map(({ data }) => JSON.parse(data).addressId)
  }
  isShown.value = false
  store.addressInfo = { addressId: '2' }
  expect(await asked()).toEqual(['1'])
  isShown.value = true
  expect(await asked()).toEqual(['1', '2'])
})
