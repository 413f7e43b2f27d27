/*
 * Sends made-up backend answers through `getMaintenance`, `chosenOf` and `fitmentOf` to see what
 * ends up in an order, and checks which packages are open. The answers come from the shared
 * `server`, so `server.answer` has to be set before the call that asks for it. The two line
 * components are mounted alone: what a page does with the count they emit isn't covered here.
 */
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { getMaintenance, type MaintenanceCategory, type MaintenancePackage } from './api'
import { chosenOf, fitmentOf, replaceGoods } from './chosen'
import ChosenGoodsLine from './ChosenGoodsLine.vue'
import ChosenServiceLine from './ChosenServiceLine.vue'
import { firstOpened, toggled } from './packages'

const goodsInfo = { id: 1, code: 'SP1', name: '机油' }
const serviceInfo = { id: 2, serviceName: '换机油', serviceCode: 'FW2', hourPrice: 8000 }

/**
 * Takes the work of a single `xby` package as `unknown`, so that a test can leave lists out, or
 * send null or text where the types want lists and numbers.
 */
async function packagesOf(items: unknown): Promise<MaintenancePackage[]> {
  const data = [{ categoryType: 'cgby', items: [{ packageType: 'xby', items }] }]
  server.answer = () => ({ body: { code: 10000, data } })
  const [category] = await getMaintenance({ distance: 0 })
  return category!.items
}

test('a package has the goods of all its work, and each service once', async () => {
  const [found] = await packagesOf([
    {
      baoYangType: 'jy',
      products: [{ displayName: '机油' }],
      services: [
        { serviceId: 1, displayName: '换机油' },
        { serviceId: 2, displayName: '升级' },
      ],
    },
    { baoYangType: 'jl', products: null, services: [{ serviceId: 1, displayName: '换机滤' }] },
    { baoYangType: 'kl', products: [{ displayName: '空滤' }] },
  ])
  // "升级" is gone because only the first service of each work counts, "换机滤" because id 1 is there
  // already: the first to come keeps its name and its `baoYangType`. An extra line would fail too,
  // as `toMatchObject` compares the length of arrays.
  expect(found).toMatchObject({
    products: [
      { baoYangType: 'jy', displayName: '机油' },
      { baoYangType: 'kl', displayName: '空滤' },
    ],
    services: [{ baoYangType: 'jy', displayName: '换机油' }],
  })
})

const onePackage = (packageType: string): MaintenancePackage => ({
  packageType,
  zhName: packageType,
  products: [],
  services: [],
})
/**
 * The tests of `toggled` need these very objects: it finds an open package by identity, not by its
 * type.
 */
const [xby, dby, brakes] = ['xby', 'dby', 'brakes'].map(onePackage) as [
  MaintenancePackage,
  MaintenancePackage,
  MaintenancePackage,
]
const category = (...items: MaintenancePackage[]): MaintenanceCategory => ({
  categoryType: 'c',
  categoryName: 'c',
  items,
})

// 10 000 km itself already calls for the big one. In the third case the search ends at the first
// category with either regular maintenance; that one has only `dby`, so the `xby` in the next
// isn't reached.
test.each([
  ['the small one below 10000 km', [category(brakes), category(xby, dby)], 9999, [xby]],
  ['the big one from there on', [category(xby, dby)], 10_000, [dby]],
  ['none, when the first category lacks it', [category(dby), category(xby)], 0, []],
  ['none, when nothing fits', [], 0, []],
])('open from the start: %s', (_, categories, distance, opened) => {
  expect(firstOpened(categories, distance)).toEqual(opened)
})

// What is opened goes to the end, so the order of the expected lists counts.
test('one regular maintenance closes the other, and nothing else', () => {
  expect(toggled([xby, brakes], dby)).toEqual([brakes, dby])
  expect(toggled([xby], brakes)).toEqual([xby, brakes])
  expect(toggled([xby, brakes], xby)).toEqual([brakes])
})

test.each([
  ['as many as the car needs', { count: '4', inventory: '9' }, 4],
  ['no more than there are', { count: 4, inventory: 3 }, 3],
  ['none without stock', { count: 4, inventory: null }, 0],
  ['none that the shop does not have', { isDownload: false, count: 4, inventory: 9 }, 0],
])('goods of a package: %s', async (_, figures, count) => {
  // `figures` comes last so that a case can override `isDownload`.
  const goods = { displayName: '机油', isDownload: true, goodsInfo, ...figures }
  const services = [{ serviceId: 1, download: true, serviceInfo }]
  const [chosen] = chosenOf(await packagesOf([{ products: [goods], services }]))
  // The first case sends its stock as the text "9" and expects the number 9 in the order.
  const usedNum = Number(figures.inventory)
  expect(chosen!.products[0]!.quantity).toBe(count)
  expect(fitmentOf([chosen!])).toEqual({
    services: [serviceInfo],
    goods: count ? [{ ...goodsInfo, count, usedNum }] : [],
  })
})

test('other goods come one at a time, if the shop has them; a service without its record waits', async () => {
  const goods = { displayName: '机油', isDownload: true, goodsInfo, count: 4, inventory: 9 }
  const services = [{ serviceId: 1, download: true }]
  const [chosen] = chosenOf(await packagesOf([{ products: [goods], services }]))
  const other = { displayName: '半合成', goodsInfo: { ...goodsInfo, id: 7 }, inventory: 5 }
  // The 4 that the car needed don't carry over: one piece is asked for, and min(1, 5) gives 1.
  replaceGoods(chosen!.products[0]!, { ...other, download: true } as never)
  expect(fitmentOf([chosen!])).toMatchObject({ services: [], goods: [{ id: 7, count: 1 }] })
  // The stock of 5 doesn't help here: without `download` the quantity is 0, and `fitmentOf` drops
  // such a line although it has its `goodsInfo`.
  replaceGoods(chosen!.products[0]!, { ...other, download: false } as never)
  expect(fitmentOf([chosen!]).goods).toEqual([])
})

test('of replaced goods as many can be taken as there are, not as many as of those before', async () => {
  const goods = { displayName: '火花塞', pid: 'P1', isDownload: true, inventory: 9, quantity: 4 }
  const line = mount(ChosenGoodsLine, { props: { goods } })
  // The line stays mounted while its goods change, so a limit remembered from the 9 pieces of `P1`
  // would let the 4 through.
  await line.setProps({ goods: { ...goods, pid: 'P2', inventory: 2, quantity: 1 } })
  await line.get('input').setValue('4')
  await line.get('input').trigger('blur')
  expect(line.emitted('count')!.at(-1)).toEqual([2])
})

test("a service that can't be taken over says why", async () => {
  const service = { serviceId: 1, displayName: '换机油', productId: 'FW1' }
  const line = mount(ChosenServiceLine, { props: { service, reload: async () => {} } })
  server.answer = () => ({ body: { code: 20001, message: '该服务已下架' } })
  await line.get('.download').trigger('click')
  // The toast is looked up in the whole document, not in the mounted line, and polled for because
  // it only shows once the request has failed.
  await expect
    .poll(() => document.querySelector('.van-toast')?.textContent)
    .toContain('该服务已下架')
})
