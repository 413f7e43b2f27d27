import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import AddressBtn from './AddressBtn.vue'

test.each([
  [null, '1'],
  [{ addressId: '7' }, '7'],
])('two taps ask the host once; its answer %j leaves the address %s', async (data, addressId) => {
  setActivePinia(createPinia())
  const store = useMallStore()
  store.addressInfo = { addressId: '1' }
  enterHost('prt-android', { answers: { selectAddress: { data } } })
  const button = mount(AddressBtn)
  void button.trigger('click')
  void button.trigger('click')
  await flushPromises()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect([window.hostCalls.length, store.addressInfo.addressId]).toEqual([1, addressId])
})
