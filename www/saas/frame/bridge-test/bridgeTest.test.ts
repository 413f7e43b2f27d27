import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { androidHost } from '../host/fakeHost'
import BridgeTest from './BridgeTest.vue'

test('the token that came back is not shown', async () => {
  androidHost({
    getSaasInfo: () => ({ data: { accessToken: 'secret', requestId: '' } }),
    trackSA: () => ({}),
  })
  const page = mount(BridgeTest, { global: { plugins: [createPinia()] } })
  const button = page.findAll('button').find((one) => one.text() === '获取用户token')
  await button!.trigger('click')
  await flushPromises()
  expect(JSON.parse(page.get('.info').text())).toEqual({
    accessToken: '(received)',
    requestId: '(missing)',
  })
})
