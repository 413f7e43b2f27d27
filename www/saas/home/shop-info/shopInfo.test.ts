import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import type { RouteName } from '@saas/allPages'
import VkButton from '@saas/components/pages/VkButton.vue'
import { core } from '@saas/frame/core'
import { androidHost } from '@saas/frame/host/fakeHost'
import { openPages } from '@saas/frame/router/testApp'
import { useShopStore } from '@saas/frame/session/shops/store'
import ChangePictures from './ChangePictures.vue'
import ShopDetail from './ShopDetail.vue'
import ShopInfo from './ShopInfo.vue'

rs.mock('@saas/frame/request/errorHandler', () => ({ handleBizError: rs.fn() }))

const known = {
  id: 1,
  accountId: 11,
  storeName: '城东店',
  type: 6,
  provinceId: 31,
  cityId: 3101,
  regionId: 310115,
  provinceName: '上海市',
  cityName: '上海市',
  regionName: '浦东新区',
  address: '川沙路 88 号',
  contactName: '王师傅',
  clientAppointPhone: '021',
  openingEffectiveDate: '08:00',
  openingExpiryDate: '18:00',
  imagePaths: 'a',
}

let detail: object
let refuses: RegExp | undefined
const saved = () =>
  server.sent.filter(({ url }) => url!.endsWith('/update')).map(({ data }) => JSON.parse(data))

// jsdom lays nothing out.
Element.prototype.scrollIntoView = () => {}

beforeEach(() => {
  document.body.innerHTML = ''
  detail = known
  refuses = undefined
  server.sent = []
  server.answer = (url) => {
    if (refuses?.test(url)) return { body: { code: 500 } }
    return { body: { code: 10000, data: /detail/.test(url) ? detail : null } }
  }
  androidHost({
    htmlimage: () => ({ data: [{ url: 'local', sizeLength: 1 }] }),
    uploadImg: () => ({ data: ['b'] }),
    trackSA: () => ({}),
  })
})

/** Comes to the shop's form from another page. */
async function openShop(from: RouteName = 'userCenter') {
  const pages = {
    storeInfo: ShopInfo,
    storeDetail: ShopDetail,
    storeInfo_changeImg: ChangePictures,
  }
  const { router, view, go } = await openPages(pages)
  Object.assign(core, { router })
  useShopStore().initStore({ storeList: [{ ...known, imagePaths: undefined }], orgId: 1 })
  await router.push({ name: from, params: { id: 1 } })
  await router.push({ name: 'storeInfo' })
  await flushPromises()

  const field = (label: string) =>
    view.findAll('.van-field').find((one) => one.find('label').text() === label)
  const type = (label: string, text: string) =>
    field(label)!.get('.van-field__control').setValue(text)
  async function tap(text: string) {
    await view
      .findAll('button')
      .find((button) => button.text() === text)!
      .trigger('click')
    await flushPromises()
  }
  return { router, view, go, field, type, tap, at: () => router.currentRoute.value.name }
}

test('what has been typed outlives the choice of pictures; both are saved together', async () => {
  const { view, type, tap, field, go, at } = await openShop()
  await type('店铺地址', '南京路 1 号 ')
  await tap('更换')
  await view.get('[aria-label=添加图片]').trigger('click')
  await flushPromises()
  await tap('保存')
  await rs.waitFor(() => expect(at()).toBe('storeDetail'))
  expect(saved()).toEqual([])
  // Pictures that the user goes back on are forgotten, and nothing else.
  await tap('更换')
  await view.get('[aria-label=删除图片]').trigger('click')
  await go(-1)
  await flushPromises()
  expect(field('店铺地址')!.get('textarea').element.value).toBe('南京路 1 号')
  await tap('保存')
  const paths = { imagePaths: 'a,b', pathUrl: [{ url: 'a' }, { url: 'b' }] }
  expect(saved()).toEqual([
    { ...known, ...paths, fullAddress: '上海市上海市浦东新区', address: '南京路 1 号' },
  ])
})

test('edits that were neither saved nor left for the pictures are gone', async () => {
  const { router, type, field } = await openShop()
  await type('店铺地址', '南京路 1 号')
  await router.push({ name: 'home' })
  await router.push({ name: 'storeInfo' })
  await flushPromises()
  expect(field('店铺地址')!.get('textarea').element.value).toBe(known.address)
})

test('a form that was left before it came does not come back later', async () => {
  const { router, field } = await openShop()
  await router.push({ name: 'home' })
  const { answer } = server
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  server.answer = (url) => released.then(() => answer(url))
  await router.push({ name: 'storeInfo' })
  await router.push({ name: 'home' })
  release()
  await flushPromises()
  detail = { ...known, address: '南京路 1 号' }
  await router.push({ name: 'storeInfo' })
  await flushPromises()
  expect(field('店铺地址')!.get('textarea').element.value).toBe('南京路 1 号')
})

test.for([
  ['couponAdd', 'couponAdd'],
  ['userCenter', 'storeDetail'],
] as const)('from %s a save leads to %s, also by way of the pictures', async ([from, to]) => {
  const { at, tap, go } = await openShop(from)
  await tap('更换')
  await go(-1)
  await flushPromises()
  await tap('保存')
  await rs.waitFor(() => expect(at()).toBe(to))
})

test('a shop that could not be loaded cannot be saved over; a refused save keeps the form', async () => {
  refuses = /detail/
  const { view, tap, field, type, at } = await openShop('couponAdd')
  expect([view.find('form').exists(), view.text()]).toEqual([
    false,
    expect.not.stringContaining('保存'),
  ])
  refuses = /update/
  await tap('重新加载')
  await type('预约电话', '138')
  await tap('保存')
  expect([at(), field('预约电话')!.get('input').element.value]).toEqual(['storeDetail', '138'])
})

test('a shop without a contact gets one here, and only such a shop', async () => {
  detail = { ...known, contactName: '' }
  const { view, field, type } = await openShop()
  const save = async () => {
    view.getComponent(VkButton).vm.$emit('click', new MouseEvent('click'))
    await flushPromises()
  }
  await save()
  expect(saved()).toEqual([])
  await type('联系人', '李师傅')
  await save()
  expect([saved()[0].contactName, useShopStore().complete]).toEqual(['李师傅', true])
  expect(field('联系人')).toBeUndefined()
})
