/*
 * Checks what a user may do with a visit: the actions offered for its car, and which of its orders
 * can be unbound. Both follow from the visit's status together with the state of its lines or
 * orders.
 */
import { expect, test } from '@rstest/core'
import { boundOrders } from './detail/boundOrders'
import { arrivalActions } from './states'

const waiting = { id: 1, bayNumberTypeName: '保养', bayNumber: 'M01', status: 0 }
const received = { ...waiting, status: 1 }

// One line still waiting is enough to offer 开始接车 to a car in work. Null lines count as none, and a
// finished visit offers nothing even with a line left over.
test.each([
  ['InTheLine', [], ['取消排队', '开始接车']],
  ['Working', [waiting, received], ['取车离店', '开始接车']],
  ['Working', [received], ['取车离店']],
  ['Working', null, ['取车离店']],
  ['Finished', [waiting], []],
  ['ClosedLeave', [], []],
] as const)('a car that is %s with the lines %j can be …', (status, bayNumbers, texts) => {
  const lines = bayNumbers && [...bayNumbers]
  expect(arrivalActions({ status, bayNumbers: lines }).map(({ text }) => text)).toEqual(texts)
})

test("only what hasn't been begun can be taken from a visit that isn't over", () => {
  const order = (status: string, serviceOrderTypeCode = 'GD') => ({
    id: status,
    serviceOrderNo: status,
    status,
    serviceOrderTypeCode,
  })
  const shopOrders = {
    serviceOrderList: [order('INIT', 'XMD'), order('EDITING'), order('OBSOLETE')],
    isCanPickCar: false,
  }
  const orderList = ['待安装', '已安装'].map((status) => ({ orderId: 1, orderNo: status, status }))
  const found = (status: 'Working' | 'Finished') =>
    boundOrders({ status, orderList }, shopOrders).map((one) => [one.number, one.canUnbind])
  // OBSOLETE is missing because void orders are dropped. These two rows hold for both visits,
  // while the platform's 待安装 can be unbound only during 'Working'.
  const own = [
    ['INIT', true],
    ['EDITING', false],
  ]
  expect(found('Working')).toEqual([...own, ['待安装', true], ['已安装', false]])
  expect(found('Finished')).toEqual([...own, ['待安装', false], ['已安装', false]])
})
