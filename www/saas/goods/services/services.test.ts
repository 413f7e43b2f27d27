/*
 * Tests the shop's list of common services, which is stored as one text of codes with commas
 * between them, and the defaults of a service's draft. `openShop` plays the backend: it keeps that
 * text, changes it when a save is accepted, and makes up a service for each code asked for. The
 * tests then compare the rows on the page with the codes that were sent.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { answer } from '@saas/frame/router/busAnswer'
import { openPages } from '@saas/frame/router/testApp'
import { useShopStore } from '@saas/frame/session/shops/store'
import ShopInfo from '@saas/home/shop-info/ShopInfo.vue'
import { SERVICES_SELECTED } from '../pickers/picked'
import type { LocalServiceItem } from './api'
import CommonServices from './CommonServices.vue'
import { draftOf } from './submission'

afterEach(() => void rs.restoreAllMocks())

const codesTo = (last: number) => Array.from({ length: last }, (_, index) => `F${index + 1}`)

/** The tab "常规服务" of a shop with these services; `save` answers its changes. */
async function openShop(clientCommonService: string, save = () => ({ code: 10000 }) as object) {
  // The log of requests is shared by the tests, and `saved` reads the whole of it.
  server.sent.length = 0
  server.answer = (url) => {
    if (url.includes('updateCommonService')) {
      const body = save()
      // Only an accepted save changes what the shop holds; after a refused one the next
      // `/store/detail` still gives the old codes.
      if ('code' in body && body.code === 10000) {
        ;({ clientCommonService } = JSON.parse(server.sent.at(-1)!.data))
      }
      return { body }
    }
    if (url.includes('/store/detail')) {
      return { body: { code: 10000, data: { id: 1, clientCommonService } } }
    }
    // Relies on the request being answered standing last in the log. Its codes come back in the
    // order asked for, F3 as 服务F3.
    const { codeList } = JSON.parse(server.sent.at(-1)!.data)
    const list = String(codeList).split(',')
    const data = { list: list.map((code) => ({ code, name: `服务${code}` })), total: list.length }
    return { body: { code: 10000, data } }
  }
  const app = await openPages({ storeInfo: ShopInfo, storeService: CommonServices }, '/settings')
  core.router = app.router
  useShopStore().initStore({ storeList: [{ id: 1 } as never], orgId: 1 })
  await app.router.push('/storeInfo/service')
  await flushPromises()
  const names = () => app.view.findAll('.service').map((row) => row.find('.text').text())
  const saved = () =>
    server.sent
      .filter(({ url }) => url.includes('updateCommonService'))
      .map(({ data }) => JSON.parse(data).clientCommonService.split(','))
  // Changes the shop's list behind the page's back, as a colleague on another device would.
  const store = (codes: string) => {
    clientCommonService = codes
  }
  return { ...app, names, saved, store }
}

test('of more services than a page holds, one is taken off the list and all others stay', async () => {
  // Codes are asked for 20 at a time, so 45 take three requests: 20, 20 and 5. Their answers have
  // to be joined in order, and the save must hold the codes of all three.
  const { view, names, saved } = await openShop(codesTo(45).join())
  await expect.poll(() => names().length).toBe(45)
  await view.get('[aria-label=删除服务F3]').trigger('click')
  await flushPromises()
  const others = codesTo(45).filter((code) => code !== 'F3')
  expect(saved()).toEqual([others])
  expect(names()).toEqual(others.map((code) => `服务${code}`))
})

test('whatever colleagues have added or taken off meanwhile stays so', async () => {
  const { view, names, saved, store } = await openShop('F1,F2,F3')
  await expect.poll(names).toEqual(['服务F1', '服务F2', '服务F3'])
  store('F1,F3,F9')
  await view.get('[aria-label=删除服务F1]').trigger('click')
  // The page still showed F1, F2 and F3. Taking F1 off the codes held by now, F1, F3 and F9,
  // leaves F3 and F9; working from the old rows would bring F2 back and lose F9.
  await expect.poll(names).toEqual(['服务F3', '服务F9'])
  expect(saved()).toEqual([['F3', 'F9']])
})

test('a change that cannot be saved leaves the order as it was', async () => {
  const { view, names } = await openShop('F1,F2', () => ({ code: 20000, message: '服务繁忙' }))
  await expect.poll(names).toEqual(['服务F1', '服务F2'])
  await view.get('[aria-label=删除服务F1]').trigger('click')
  await flushPromises()
  // The row of F1 is there again, and in its old place, after the refusal.
  expect(names()).toEqual(['服务F1', '服务F2'])
})

test('a shop without common services asks for none, and takes the picked ones in their order', async () => {
  const { view, names, saved } = await openShop('')
  await expect.poll(() => view.text()).toContain('服务为空')
  // With no codes there is nothing to ask for, so the page must show its empty state without a
  // request.
  expect(server.sent.filter(({ url }) => url.includes('local/list'))).toEqual([])
  // Stands in for the picker's answer. The names are left empty because the rows take theirs from
  // the server.
  answer(SERVICES_SELECTED, [
    { code: 'F9', name: '' },
    { code: 'F2', name: '' },
  ])
  await expect.poll(names).toEqual(['服务F9', '服务F2'])
  expect(saved()).toEqual([['F9', 'F2']])
})

test('a picked service that cannot be loaded yet is not lost by the next change', async () => {
  const { view, names, saved } = await openShop('F1,F2')
  await expect.poll(names).toEqual(['服务F1', '服务F2'])
  const usual = server.answer
  // Only the loading of services fails; the shop's codes can still be read and saved. The picked
  // F1 and F9 are therefore stored while their rows can't be shown.
  server.answer = (url) => (url.includes('local/list') ? { status: 500 } : usual(url))
  answer(SERVICES_SELECTED, [
    { code: 'F1', name: '' },
    { code: 'F9', name: '' },
  ])
  await expect.poll(() => view.text()).toContain('重新加载')
  server.answer = usual
  await view.get('.retry').trigger('click')
  await expect.poll(names).toEqual(['服务F1', '服务F9'])
  await view.get('[aria-label=删除服务F1]').trigger('click')
  await flushPromises()
  // F9 is still there although its first load failed, and F2, which wasn't picked again, is gone.
  expect(saved().at(-1)).toEqual(['F9'])
})

test('a service without hours for some cars takes the usual one for them', () => {
  const service = { code: 'F1', name: '洗车', goodsSource: 'CLOUD', status: '0', hourPrice: 5000 }
  const draft = draftOf({ ...service, ahour: 50, fhour: null } as unknown as LocalServiceItem)
  // 50 was given and stays. The absent `bhour` and the null `fhour` both become 100, one hour.
  expect([draft.ahour, draft.bhour, draft.fhour]).toEqual([50, 100, 100])
})
