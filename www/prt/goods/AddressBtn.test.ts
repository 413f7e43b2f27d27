import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { bus } from '@mall/bus'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import AddressBtn from './AddressBtn.vue'

test('an address is in the store before anyone hears of it; giving up changes nothing', async () => {
  setActivePinia(createPinia())
  const store = useMallStore()
  const heard: unknown[] = []
  const tell = () => void heard.push(store.addressInfo.addressId)
  bus.addressInfoChanged.on(tell)
  const button = mount(AddressBtn, { props: { onChange: tell } })
  for (const data of [null, { addressId: '7' }]) {
    enterHost('prt-android', { answers: { selectAddress: { data } } })
    void button.trigger('click')
    void button.trigger('click')
    await flushPromises()
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(window.hostCalls.length).toBe(1)
  }
  expect(heard).toEqual(['7', '7'])
})
