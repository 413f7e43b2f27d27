import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { ActionSheet } from 'vant'
import { server } from '@shared/testServer'
import { androidHost, setUserAgent } from '@saas/frame/host/fakeHost'
import { useShopStore } from '@saas/frame/session/shops/store'
import PurchaseSync from './PurchaseSync.vue'
import ShopQrCode from './ShopQrCode.vue'

enableAutoUnmount(afterEach)
afterEach(() => void rs.restoreAllMocks())

beforeEach(() => void setActivePinia(createPinia()))

async function tap(text: string) {
  const buttons = [...document.querySelectorAll('button')]
  buttons.find((button) => button.textContent!.trim() === text)?.click()
  await flushPromises()
}

test.for([
  [6, 1, '已开启'],
  [5, 2, '已关闭'],
] as const)(
  'a shop of type %i that turns the sync off has the flag %i',
  async ([type, flag, text]) => {
    server.answer = () => ({ body: { code: 10000 } })
    const stores = useShopStore()
    stores.initStore({
      storeList: [{ id: 1, accountId: 11, storeName: '城东店', type, prtOrderFlag: 1 }],
      orgId: 1,
    })
    const sync = mount(PurchaseSync)
    await sync.get('.van-cell').trigger('click')
    await tap('关闭')
    expect([stores.currentStore.prtOrderFlag, sync.text()]).toEqual([
      flag,
      expect.stringContaining(text),
    ])
  },
)

test('the sheet stays while nobody knows whether the sync could be turned off', async () => {
  const stores = useShopStore()
  stores.initStore({
    storeList: [{ id: 1, accountId: 11, storeName: '城东店', type: 5 }],
    orgId: 1,
  })
  const sync = mount(PurchaseSync)
  const sheet = () => sync.getComponent(ActionSheet).props('show')
  await sync.get('.van-cell').trigger('click')
  server.answer = () => ({ body: { code: 500, message: '服务忙' } })
  await tap('关闭')
  expect(sheet()).toBe(true)
  server.answer = () => ({ body: { code: 10000 } })
  await tap('关闭')
  expect(sheet()).toBe(false)
})

test.for([
  ['PRT/ANDROID-3.79', 0, '请升级app版本'],
  ['PRT/ANDROID-3.80', 1, '保存成功'],
  ['PRT/ANDROID', 1, '保存成功'],
] as const)('%s saves the QR code %i times', async ([host, times, notice]) => {
  const downloadImage = rs.fn(() => ({}))
  androidHost({ downloadImage, trackSA: () => ({}) })
  setUserAgent(host)
  const dialog = mount(ShopQrCode)
  server.answer = () => 'no answer'
  dialog.vm.open()
  await flushPromises()
  server.answer = () => ({ body: { code: 10000, data: 'code.png' } })
  await tap('二维码加载失败，点击重试')
  await tap('保存二维码')
  expect(downloadImage.mock.calls).toEqual(Array(times).fill([{ url: 'code.png' }]))
  expect(document.body.textContent).toContain(notice)
})
