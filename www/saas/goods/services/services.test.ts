import { afterEach, expect, rs, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { flushPromises } from '@vue/test-utils'
import { core } from '@saas/frame/core'
import { answer } from '@saas/frame/router/busAnswer'
import { openPages } from '@saas/frame/router/testApp'
import ShopInfo from '@saas/frame/shop-info/ShopInfo.vue'
import { useStoreStore } from '@saas/frame/session/shops/store'
import { SERVICES_SELECTED } from '../pickers/picked'
import CommonServices from './CommonServices.vue'

afterEach(() => void rs.restoreAllMocks())

const codesTo = (last: number) => Array.from({ length: last }, (_, index) => `F${index + 1}`)

/** The tab "常规服务" of a shop with these services; `save` answers its changes. */
async function openShop(clientCommonService: string, save = () => ({ code: 10000 }) as object) {
  server.sent.length = 0
  server.answer = (url) => {
    if (url.includes('updateCommonService')) {
      ;({ clientCommonService } = JSON.parse(server.sent.at(-1)!.data))
      return { body: save() }
    }
    if (url.includes('/store/detail')) {
      return { body: { code: 10000, data: { id: 1, clientCommonService } } }
    }
    const { codeList } = JSON.parse(server.sent.at(-1)!.data)
    const list = String(codeList).split(',')
    const data = { list: list.map((code) => ({ code, name: `服务${code}` })), total: list.length }
    return { body: { code: 10000, data } }
  }
  const app = await openPages({ storeInfo: ShopInfo, storeService: CommonServices }, '/settings')
  core.router = app.router
  useStoreStore().initStore({ storeList: [{ id: 1 } as never], orgId: 1 })
  await app.router.push('/storeInfo/service')
  await flushPromises()
  const names = () => app.view.findAll('.service').map((row) => row.find('.text').text())
  const saved = () =>
    server.sent
      .filter(({ url }) => url.includes('updateCommonService'))
      .map(({ data }) => JSON.parse(data).clientCommonService.split(','))
  return { ...app, names, saved }
}

test('of more services than a page holds, one is taken off the list and all others stay', async () => {
  const { view, names, saved } = await openShop(codesTo(45).join())
  await expect.poll(() => names().length).toBe(45)
  await view.get('[aria-label=删除服务F3]').trigger('click')
  await flushPromises()
  const others = codesTo(45).filter((code) => code !== 'F3')
  expect(saved()).toEqual([others])
  expect(names()).toEqual(others.map((code) => `服务${code}`))
})

test('a change that cannot be saved leaves the order as it was', async () => {
  const { view, names } = await openShop('F1,F2', () => ({ code: 20000, message: '服务繁忙' }))
  await expect.poll(names).toEqual(['服务F1', '服务F2'])
  await view.get('[aria-label=删除服务F1]').trigger('click')
  await flushPromises()
  expect(names()).toEqual(['服务F1', '服务F2'])
})

test('a shop without common services asks for none, and takes the picked ones in their order', async () => {
  const { view, names, saved } = await openShop('')
  await expect.poll(() => view.text()).toContain('服务为空')
  expect(server.sent.filter(({ url }) => url.includes('local/list'))).toEqual([])
  answer(SERVICES_SELECTED, [
    { code: 'F9', name: '' },
    { code: 'F2', name: '' },
  ])
  await expect.poll(names).toEqual(['服务F9', '服务F2'])
  expect(saved()).toEqual([['F9', 'F2']])
})
