import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { androidHost } from '@saas/frame/host/fakeHost'
import { openPages } from '@saas/frame/router/testApp'
import DamagePhotos from './DamagePhotos.vue'
import DifferenceReport from './DifferenceReport.vue'
import TransferDetail from './TransferDetail.vue'
import TransferList from './TransferList.vue'
import TransferReceipt from './TransferReceipt.vue'
import TransferTabs from './TransferTabs.vue'

const pages = {
  transferOrder: TransferTabs,
  transferOrderList: TransferList,
  transferOrderDetail: TransferDetail,
  transferOrderReceipt: TransferReceipt,
  transferOrderDiffReport: DifferenceReport,
}

const line = (pid: string, waitingNum: number) => ({
  pid,
  waitingNum,
  status: waitingNum > 0,
  differStatus: 1,
})

beforeEach(() => {
  server.sent = []
})
afterEach(() => {
  rs.restoreAllMocks()
})

const answer = (data: unknown) => {
  server.answer = () => ({ body: { code: 10000, data } })
}

async function open(path: string) {
  const { router, view } = await openPages(pages, '/settings')
  core.router = router
  await router.push(path)
  await flushPromises()
  const buttons = () => view.findAll('button').map((button) => button.text())
  return {
    view,
    buttons,
    pageName: () => router.currentRoute.value.name,
    async tap(text: string) {
      await view.findAll('button')[buttons().lastIndexOf(text)]!.trigger('click')
      await flushPromises()
    },
  }
}

/** Taps a button of the question over the page. One that was answered goes slowly. */
async function reply(text: string) {
  const buttons = [...document.querySelectorAll<HTMLElement>('.van-dialog button')].reverse()
  buttons.find(({ textContent }) => textContent === text)!.click()
  await flushPromises()
}

/** The bodies of the requests so far, by the end of their paths. */
const sent = () => server.sent.map(({ url, data }) => [url!.split('/').pop(), JSON.parse(data)])

test('each tab asks for the orders in its state; the way back leads past the tabs', async () => {
  answer({ list: [], total: 0 })
  const { view, pageName } = await open('/transferOrder/list')
  await view.findAll('.van-tab')[1]!.trigger('click')
  await flushPromises()
  const page = { pageNum: 1, pageSize: 20 }
  expect(sent()).toEqual([
    ['orderList', { status: 1, ...page }],
    ['orderList', { status: 2, ...page }],
  ])
  core.router.back()
  await expect.poll(pageName).toBe('settings')
})

const filter = ''

test.each([
  [{ status: 1 }, []],
  [{ status: 2 }, ['收货']],
  [{ status: 3, skuNum: 1, skuTotalNum: 2 }, [filter, '收货', '上报差异', '收货']],
  [{ status: 4, skuNum: 2, skuTotalNum: 2, headDifferStatus: 2 }, ['收货', '上报差异']],
])('an order %j offers %j', async (order, offered) => {
  answer({ ...order, distributionItems: [line('41', 5)] })
  const { buttons } = await open('/transferOrder/detail/7')
  expect(buttons()).toEqual(offered)
})

test.each([
  ['type=1', 1, { distributionItems: [line('41', 5), line('42', 3)] }],
  ['type=3&pid=41', 2, line('41', 5)],
])('the receipt %s asks first, sends what has come, and goes back', async (query, type, found) => {
  answer(found)
  const { view, tap, pageName } = await open(`/transferOrder/receipt?distributionId=7&${query}`)
  await view.get('.van-stepper__minus').trigger('click')
  await tap('确认收货')
  expect(sent()).toHaveLength(1)
  await reply('确认')
  const [path, body] = sent()[1]!
  expect([path, body.type, body.distributionItems[0].receiptNum]).toEqual(['confirm', type, 4])
  await expect.poll(pageName).toBe('settings')
})

test.each([
  [[line('41', 5), line('42', 2)], ['4', '2'], 'transferOrderReceipt'],
  // The four that had come are booked: the fifth is still missing.
  [[line('41', 1)], ['0'], 'transferOrderReceipt'],
  [[], [], 'settings'],
])('a refused receipt awaits only what is still to come: %j', async (left, counts, page) => {
  let distributionItems = [line('41', 5), line('42', 6), line('43', 3)]
  server.answer = (url) => ({
    body: url.endsWith('confirm')
      ? { code: 20000, message: '已收货' }
      : { code: 10000, data: { distributionItems } },
  })
  const { view, tap, pageName } = await open('/transferOrder/receipt?distributionId=7&type=1')
  await view.get('.van-stepper__minus').trigger('click')
  await tap('确认收货')
  distributionItems = left
  await reply('确认')
  const fields = () => view.findAll<HTMLInputElement>('[role=spinbutton]')
  await expect.poll(() => fields().map(({ element }) => element.value)).toEqual(counts)
  await expect.poll(pageName).toBe(page)
})

test('what was scanned and received is not received again when the next scan is cancelled', async () => {
  androidHost({ scanCode: () => ({ error: { code: 1 } }), trackSA: () => ({}) })
  answer(line('41', 5))
  const { tap, buttons } = await open('/transferOrder/receipt?distributionId=7&type=2&qrcode=69')
  await tap('确认收货')
  answer(line('41', 0))
  await reply('继续扫码')
  expect(buttons()).toEqual(['继续扫码'])
})

test.each([
  ['type=1', { distributionItems: [] }, '当前无可收货商品，请尝试刷新'],
  ['type=2&qrcode=69', null, '未查询到商品'],
])('the receipt %s of nothing says so and goes back', async (query, found, notice) => {
  answer(found)
  const { pageName } = await open(`/transferOrder/receipt?distributionId=7&${query}`)
  await expect.poll(pageName).toBe('settings')
  expect(document.body.textContent).toContain(notice)
})

test('a report accounts for every piece, and needs a line that was loaded', async () => {
  server.answer = () => ({ status: 500 })
  const { view, tap, buttons } = await open('/transferOrder/diff/report/7/41')
  expect(buttons()).toEqual(['重新加载'])
  answer(line('41', 4))
  await tap('重新加载')
  const [missing, damaged] = view.findAll<HTMLInputElement>('[role=spinbutton]')
  await damaged!.setValue('9')
  expect([missing!.element.value, damaged!.element.value]).toEqual(['0', '4'])
  await missing!.setValue('4')
  await tap('上报差异')
  await reply('确认')
  const body = { distributionId: '7', pid: '41', shortNum: 4, damagingNum: 0, damagingUrls: null }
  expect(sent().at(-1)).toEqual(['diffReport', body])
})

const photo = (type: string, size = 1) =>
  Object.defineProperty(new File([], 'photo', { type }), 'size', { value: size })

async function pick(...files: File[]) {
  URL.createObjectURL = () => 'blob:photo'
  const view = mount(DamagePhotos, { props: { maxCount: 3 } })
  const input = view.get('input')
  Object.defineProperty(input.element, 'files', { value: files })
  await input.trigger('change')
  await flushPromises()
  return { view, addresses: () => view.emitted<[string[]]>('update:value')?.at(-1)![0] }
}

const limit = 5 * 1024 * 1024

test.each([
  ['image/heic', 1, '上传图片格式识别不了，请重新尝试'],
  ['image/png', limit + 1, '图片大小超过限制5M'],
])('of two photos, the one with %s and %i bytes is refused', async (type, size, notice) => {
  answer('https://files.test/1.jpg')
  const { addresses } = await pick(photo('image/jpeg', limit), photo(type, size))
  expect(addresses()).toEqual(['https://files.test/1.jpg'])
  expect(document.body.textContent).toContain(notice)
})

test('a photo that was looked at while its upload failed has no address', async () => {
  let fail = () => {}
  server.answer = () => new Promise((resolve) => (fail = () => resolve({ status: 500 })))
  const { view, addresses } = await pick(photo('image/jpeg'))
  await view.get('.van-image').trigger('click')
  fail()
  await flushPromises()
  expect(view.text()).toBe('上传失败')
  expect(addresses()).toEqual([])
})

test('no photo can be deleted while another uploads', async () => {
  const answers = [{ body: { code: 10000, data: '1.jpg' } }, new Promise<never>(() => {})]
  server.answer = () => answers.shift()!
  const { view, addresses } = await pick(photo('image/jpeg'), photo('image/png'))
  await view.get('.van-uploader__preview-delete').trigger('click')
  await flushPromises()
  expect(addresses()).toEqual(['1.jpg'])
  expect(document.body.textContent).toContain('有图片正在上传中')
})
