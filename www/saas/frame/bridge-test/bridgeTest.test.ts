import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { androidHost } from '../host/fakeHost'
import BridgeTest from './BridgeTest.vue'

test('what came back is shown, but not the token', async () => {
  androidHost({
    getSaasInfo: () => ({ data: { accessToken: 'secret', requestId: '' } }),
    showCloseBtn: () => ({}),
    trackSA: () => ({}),
  })
  const page = mount(BridgeTest, { global: { plugins: [createPinia()] } })
  const call = async (name: string) => {
    const button = page.findAll('button').find((one) => one.text() === name)
    await button!.trigger('click')
    await flushPromises()
    return page.get('.info').text()
  }
  expect(JSON.parse(await call('获取用户token'))).toEqual({
    accessToken: '(received)',
    requestId: '(missing)',
  })
  expect(await call('展示/隐藏Webview关闭按钮')).toBe('调用成功')
})
