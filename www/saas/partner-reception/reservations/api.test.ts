/*
 * Checks what the reservation calls send and how they complete the answers they get. `openShop`
 * takes the shop's type and the answers by name of the call; `requests()` then lists each call as
 * its name and its data, in order.
 */
import { expect, test } from '@rstest/core'
import { openShop, requests } from '../arrivals/testShop'
import { createReservation, getReservationDetail, modifyReservation } from './api'
import { getReservationTime, getUserInfo } from './form/api'
import { getWaitReserveDetail } from './invitations/api'

const noOrders = { waitReserveOrderList: [] }

test('an empty answer is an unknown customer', async () => {
  openShop(6)
  expect(await getUserInfo({ mobile: '13500000000' })).toEqual({ waitReserveOrder: noOrders })
})

test('a reservation comes whole, and only what is its own goes back', async () => {
  // Deliberately uneven: the status is text, one list is null, another is absent, and `extra` is
  // no field of a form.
  const answer = {
    bizId: 7,
    source: 'SAAS',
    status: '20',
    mobile: '1',
    orderIdList: null,
    extra: 1,
  }
  openShop(6, { 'reserve-detail': answer })
  const found = (await getReservationDetail({ bizId: 7, source: 'SAAS' }))!
  expect(found).toMatchObject({ status: 20, orderIdList: [], reserveOrder: noOrders })
  await modifyReservation(found)
  const sent = { bizId: 7, source: 'SAAS', mobile: '1', orderIdList: [], serviceTypeList: [] }
  // The first request was the reading. `toEqual` passes over undefined fields, so those of the
  // form that the answer lacked need not be listed here.
  expect(requests()[1]).toEqual(['modify-reserve', { ...sent, channel: 101 }])
})

test('without a car there is none on purpose; from an invitation its id goes along', async () => {
  openShop(6)
  // The `null` has to arrive as it is, since an absent `carId` means that no car was chosen yet.
  const form = { mobile: '1', carId: null, serviceTypeList: [], orderIdList: ['8'] }
  await createReservation(form, 'YQ1')
  const more = { channel: 101, teminal: 0, waitReserveId: 'YQ1' }
  expect(requests()[0]).toEqual(['create-reserve', { ...form, ...more }])
})

test('orders of an invitation are like all others', async () => {
  const tags = [{ properties: { text: '待安装' } }]
  const waitingReservedList = [
    { orderNo: 'ZL123', tags },
    { orderNo: 'ZL4', tags: null },
  ]
  openShop(6, { 'wait-reserve-detail': { waitingReservedOrder: { waitingReservedList } } })
  const { waitingReservedOrder } = (await getWaitReserveDetail({ taskId: 1 }))!
  // The id is the order number without its letters, and the status is the text of the tag; without
  // tags there is no status.
  expect(waitingReservedOrder.waitReserveOrderList).toEqual([
    { orderId: '123', orderNo: 'ZL123', status: '待安装', productList: [] },
    { orderId: '4', orderNo: 'ZL4', productList: [] },
  ])
})

test.each([
  ['CarWash', 4],
  ['TireMaintenance', 9],
])('%s can be booked so many days after today: %i', async (type, days) => {
  openShop(6)
  await getReservationTime(type)
  const { startDate, endDate } = requests()[0]![1]
  // Both dates are written without a time and so are parsed as UTC, which keeps a change to summer
  // time out of the difference.
  expect(Date.parse(endDate) - Date.parse(startDate)).toBe(days * 86_400_000)
})
