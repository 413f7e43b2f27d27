import { expect, test } from '@rstest/core'
import { arriveOperation, bayNumberConfigList, getArriveList } from './api'
import { associateByOrderId } from './bindingApi'
import { updateCarAssociation } from './receptionApi'
import { openShop, requests } from './testShop'

test('the list has as many rows as the platform sent, whatever was asked for', async () => {
  const list = [{ recId: 1 }, { recId: 2 }, { recId: 3 }]
  openShop(6, { dashboard: { receiveList: list } })
  const search = { date: ['2027-01-01', '2027-01-02'] as [string, string], pageNum: 0, pageSize: 2 }
  expect(await getArriveList(search)).toEqual({ list, total: 3, statusInfo: [] })
  expect(requests()[0]).toEqual(['dashboard', { startDate: '2027-01-01', endDate: '2027-01-02' }])
})

test('only queues in use are offered', async () => {
  openShop(6, { 'bay-number-type': [{ status: 1 }, { status: 0 }] })
  expect(await bayNumberConfigList()).toEqual([{ status: 1, disabled: false }])
})

test('other shops ask for no binding', async () => {
  openShop(1)
  expect(await associateByOrderId({ orderId: 1 })).toBeNull()
  expect(requests()).toEqual([])
})

test.each([
  [{ bizId: 1, carName: 'S5', brandType: '北辰' }, 'S5-北辰'],
  [{ isAdd: true, carName: 'S5' }, null],
  // An order's car has the platform's field names already.
  [{ carName: 'S5', brandType: '北辰' }, undefined],
])('the car %j goes as %s', async (car, vehicle) => {
  openShop(6)
  await updateCarAssociation(car)
  expect(requests()[0]![1].vehicle).toBe(vehicle)
})

test('outside the host there is no host version', async () => {
  openShop(6)
  await arriveOperation({ recId: 1, operation: 'COMPLETE_WITH_DELIVERY' })
  expect(requests()[0]![1].prtAppVersion).toBeNull()
})
