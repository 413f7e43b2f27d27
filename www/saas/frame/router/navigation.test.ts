import { h } from 'vue'
import { expect, test } from '@rstest/core'
import { onBeforeRouteLeave, RouterLink } from 'vue-router'
import { resetStores } from '../store/lifecycle'
import type { PageLocation } from './pageLocation'
import { openPages } from './testApp'

type App = Awaited<ReturnType<typeof openPages>>

const shown = ({ router }: App) => {
  const { name, params } = router.currentRoute.value
  return { name, params, address: location.hash }
}

const rows = [{ code: 'a' }]

const opened: [
  from: string,
  to: PageLocation | string,
  name: string | undefined,
  params: object,
  address: string,
][] = [
  // Redirects: only what the landing page's path names goes on.
  [
    '/',
    { name: 'cardServiceGoods', params: { cardId: 7, rows } },
    'selectCardService',
    { cardId: '7' },
    '#/select/card/service/7',
  ],
  [
    '/',
    { name: 'order', query: { a: 1 } },
    'workOrderList',
    { status: 'ALL' },
    '#/order/work/ALL?a=1',
  ],
  ['/', '/customer/7', 'car', { id: '7' }, '#/customer/7/car'],
  // A required parameter that is left out comes from the page before, an optional one doesn't.
  [
    '/order/work/dispath/5',
    { name: 'selectTechnician', params: { rows } },
    'selectTechnician',
    { type: 'work', rows },
    '#/order/work/dispath/select',
  ],
  ['/home/workbench/edit', { name: 'workbench' }, 'workbench', {}, '#/home/workbench'],
  // The car's id isn't the phone that this customer lacks.
  [
    '/',
    { name: 'addSaleOrder', params: { customerId: 5, customerName: 'A', vehicleId: 53 } },
    'addSaleOrder',
    { customerId: '5', customerName: 'A', vehicleId: 53 },
    '#/order/sale/add/5/A',
  ],
  ['/customer/7/edit', { query: { a: 1 } }, 'customerEdit', { id: '7' }, '#/customer/7/edit?a=1'],
  // Nobody gave it: the page opens all the same.
  [
    '/customer/7/edit',
    { name: 'customerShow', params: { id: undefined } },
    'customerShow',
    { id: undefined },
    '#/',
  ],
  ['/', { name: 'cardServiceGoods' }, 'selectCardService', { cardId: undefined }, '#/'],
  // The backend's menu may name a page that there isn't.
  ['/settings', { name: 'constructor' as 'home' }, undefined, {}, '#/'],
  // Words that would pass for a status.
  ['/', '/order/work/scan', 'scanAdd', { type: 'work' }, '#/order/work/scan'],
  [
    '/',
    '/order/construction/dispath',
    'dispathTransfer',
    { type: 'construction' },
    '#/order/construction/dispath',
  ],
]

test.each(opened)('from %s to %j', async (from, to, name, params, address) => {
  const app = await openPages({}, from)
  expect(await app.router.push(to)).toBeUndefined()
  expect(shown(app)).toEqual({ name, params, address })
})

test('a menu with a link to a page that there is not can still be shown and used', async () => {
  const menu = { render: () => h(RouterLink, { to: { name: 'gone' } }) }
  const app = await openPages({ settings: menu }, '/settings')
  await app.view.get('a').trigger('click')
  await expect.poll(() => app.view.find('a').exists()).toBe(false)
  expect([document.title, location.hash]).toEqual(['门店管理', '#/'])
})

test('what the path does not name stays with the page through back and forward, until a sign-out', async () => {
  const { router, go } = await openPages()
  await router.push({ name: 'selectService', params: { rows } })
  await router.push('/settings')
  await go(-1)
  expect(router.currentRoute.value.params['rows']).toBe(rows)
  await go(1)
  resetStores()
  await go(-1)
  expect(router.currentRoute.value.params).toEqual({})
})

test('going back finds the page that no address leads to', async () => {
  const app = await openPages()
  await app.router.push({ name: 'reservationAdd', params: { mobile: '', rows } })
  await app.router.push({ name: 'reservationSelectCar' })
  await app.go(-1)
  expect(shown(app)).toMatchObject({ name: 'reservationAdd', params: { rows }, address: '#/' })
  await app.go(-1)
  expect(shown(app)).toMatchObject({ name: 'home' })
})

test('the same location again gives a failure, and is no navigation to anybody', async () => {
  const app = await openPages()
  const { router } = app
  const visits: unknown[] = []
  router.afterEach(({ params }) => void visits.push(params['rows']))
  const picker = (code: string): PageLocation => ({
    name: 'selectService',
    params: { rows: [{ code }] },
  })
  await router.push(picker('a'))
  expect(await router.push(picker('a'))).toBeInstanceOf(Error)
  expect(await router.push(picker('b'))).toBeUndefined()
  expect(visits).toEqual([[{ code: 'a' }], [{ code: 'b' }]])
  await app.go(-2)
  expect(shown(app).name).toBe('home')
})

test('a page being left writes into the location being entered, going back included', async () => {
  const leaving = {
    setup() {
      onBeforeRouteLeave((to) => {
        to.params['phone'] = '2'
        to.query['plate'] = 'A1'
      })
    },
    render: () => null,
  }
  const app = await openPages({ customerEdit: leaving }, '/allWelcome/1')
  await app.router.push({ name: 'customerEdit', params: { id: 7 } })
  await app.go(-1)
  const expected = {
    name: 'allWelcome',
    params: { phone: '2' },
    address: '#/allWelcome/2?plate=A1',
  }
  expect(shown(app)).toEqual(expected)
})

test('a page that fails to load leaves the shown one, and opens when it is tried again', async () => {
  const lost = new Error('no network')
  let tries = 0
  const pages = {
    get feedback() {
      if (tries++ === 0) throw lost
      return { render: () => null }
    },
  }
  const app = await openPages(pages, '/settings')
  expect(await app.router.push('/feedback')).toBe(lost)
  expect(shown(app)).toMatchObject({ name: 'settings', address: '#/settings' })
  await app.router.push('/feedback')
  expect(shown(app).name).toBe('feedback')
})

test('of two navigations at once the newer wins, with what was handed to it', async () => {
  const app = await openPages()
  const older = app.router.push({ name: 'selectService', params: { rows: [] } })
  // Between the older one's last check and its own guard.
  for (let turns = 0; turns < 3; turns++) await Promise.resolve()
  await Promise.all([older, app.router.push({ name: 'goodSelect', params: { value: rows } })])
  expect(shown(app)).toMatchObject({ name: 'goodSelect', params: { value: rows } })
})
