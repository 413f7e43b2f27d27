/*
 * Checks the arrival calls by what they send and what they make of the answers. `openShop` sets
 * the shop's type, 6 being the one that binds orders, and may be given answers keyed by a part of
 * the address. `requests` then lists what was sent, as pairs of a name and its data.
 */
import { expect, rs, test } from '@rstest/core'
import { arriveOperation, bayNumberConfigList, getArriveList } from './api'
import { associateByOrderId } from './bindingApi'
import { useArrivalListStore } from './list/store'
import { updateCarAssociation } from './receptionApi'
import { openShop, requests } from './testShop'

test('without a choice, the list goes back seven days from the day on which it is asked for', async () => {
  // Months count from zero, so this is 3 January, a minute before midnight. Two minutes later the
  // default range has moved by one day, which holds only if the day is read at each call.
  rs.useFakeTimers({ now: new Date(2027, 0, 3, 23, 59) })
  openShop(6)
  await getArriveList({ statusKey: 'Working' })
  rs.setSystemTime(new Date(2027, 0, 4, 0, 1))
  await getArriveList({ statusKey: 'Working' })
  await getArriveList({ statusKey: 'Working', date: ['2026-12-01', '2026-12-02'] })
  rs.useRealTimers()
  expect(requests().map(([, { startDate, endDate }]) => [startDate, endDate])).toEqual([
    ['2026-12-27', '2027-01-03'],
    ['2026-12-28', '2027-01-04'],
    ['2026-12-01', '2026-12-02'],
  ])
})

test('a long answer is drawn page by page, and asked for once', async () => {
  // The 45 rows are drawn 20 at a time. A reload asks once more, but keeps as many rows drawn as
  // before.
  const receiveList = Array.from({ length: 45 }, (_, recId) => ({ recId }))
  openShop(6, { dashboard: { receiveList } })
  const store = useArrivalListStore('IN_STORE')
  await store.find()
  expect(store.list).toHaveLength(20)
  await store.next()
  await store.next()
  expect(store.list).toHaveLength(45)
  expect(store.finished).toBe(true)
  expect(requests()).toHaveLength(1)
  await store.reload()
  expect(store.list).toHaveLength(45)
  expect(requests()).toHaveLength(2)
})

test('only queues in use are offered', async () => {
  openShop(6, { 'bay-number-type': [{ status: 1 }, { status: 0 }] })
  expect(await bayNumberConfigList()).toEqual([{ status: 1 }])
})

test('other shops ask for no binding', async () => {
  openShop(1)
  expect(await associateByOrderId({ orderId: 1 })).toBeNull()
  expect(requests()).toEqual([])
})

// A car without an order gets its text from name and brand, and null when the brand is missing; a
// car of an order keeps the `vehicle` it came with.
test.each([
  [{ licensePlateNumberFlag: '沪A8K326', carName: 'S5', brandType: '北辰' }, 'S5-北辰'],
  [{ licensePlateNumberFlag: '沪A8K326', carName: 'S5' }, null],
  [{ orderId: 1, plateNumber: '沪A8K326', vehicle: '北辰-S5', bizId: 1 }, '北辰-S5'],
])('the car %j goes as %s', async (car, vehicle) => {
  openShop(6)
  await updateCarAssociation({ ...car, plateNoFlag: '沪A8K326' })
  expect(requests()[0]![1].vehicle).toBe(vehicle)
})

test('outside the host there is no host version', async () => {
  openShop(6)
  await arriveOperation({ recId: 1, operation: 'COMPLETE_WITH_DELIVERY' })
  expect(requests()[0]![1].prtAppVersion).toBeNull()
})
