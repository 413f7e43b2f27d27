/*
 * Mounts customer pages on a test router and checks where they lead and what they request.
 * Whatever a page asks for, the server gives the one answer set beforehand, so each test sets it
 * before the page that loads it.
 */
import { expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import CustomerDetail from './CustomerDetail.vue'
import SelectCustomer from './SelectCustomer.vue'

const answer = (data: unknown) => {
  server.answer = () => ({ body: { code: 10000, data } })
}

test('back from an order begun for a chosen customer leads past the choice', async () => {
  answer({ list: [{ id: 7, relatedVehicleNum: '1', vehicleV2s: [{ id: 71 }] }], total: 1 })
  const { router, view, go } = await openPages(
    { selectCustomerSingle: SelectCustomer },
    '/settings',
  )
  // Code that navigates through core gets this test's router.
  Object.assign(core, { router })
  await router.push({ name: 'selectCustomerSingle', query: { openType: 'orderWorkAdd' } })
  await expect.poll(() => view.find('.customer-car').exists()).toBe(true)
  await view.get('.customer-car').trigger('click')
  await expect
    .poll(() => router.currentRoute.value.query)
    .toEqual({ customerId: '7', vehicleId: '71' })
  // The order's page takes the place of the form. One step back from here has to reach the
  // settings, not the choice of a customer.
  await router.replace({ name: 'orderWorkDetail', params: { id: 8 } })

  await go(-1)
  await expect.poll(() => router.currentRoute.value.name).toBe('settings')
})

test('the balance leads to the stored value, or back to it when the user came from there', async () => {
  answer({ id: 7, name: '张先生', amount: 1280.5 })
  const { router, view, go } = await openPages({ customerDetail: CustomerDetail }, '/customer/7')
  Object.assign(core, { router })
  const tapBalance = async () => {
    await expect.poll(() => view.text()).toContain('1280.50')
    await view.findAll('.figures button')[1]!.trigger('click')
    await expect.poll(() => router.currentRoute.value.name).toBe('depositDetail')
  }
  await tapBalance()
  await go(-1)
  // Back from there isn't opened from there.
  await tapBalance()

  // The page before the customer is now the stored value, so the tap has to go back to it. The
  // push adds one entry and going back adds none, which gives before + 1; opening it anew would
  // give before + 2.
  const before = history.length
  await router.push({ name: 'customerDetail', params: { id: 7 } })
  await tapBalance()
  await flushPromises()
  expect(history.length).toBe(before + 1)
})

test("a link can't lead the user's requests to other paths", async () => {
  answer({ id: 7 })
  // Drops what earlier tests requested, so that a match can only come from this page.
  server.sent = []
  await openPages({ customerDetail: CustomerDetail }, '/customer/..%2F..%2Fstore%2Fupdate')
  // The router decodes %2F in the id to a slash. The request has to encode it again, so that the
  // id stays a single segment after detailInfo.
  await expect
    .poll(() => server.sent.map(({ url }) => url))
    .toContainEqual(expect.stringMatching(/detailInfo\/\.\.%2F\.\.%2Fstore%2Fupdate$/))
})
