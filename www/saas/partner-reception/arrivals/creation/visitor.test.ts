/*
 * Plays the start of a visit against the answers that openShop is given, then checks both what the
 * functions return and which requests went out. An occasion goes to findVisitor, whose result and
 * one chosen car go to beginVisit, which links the car to its owner before it creates the record.
 * The tests after the first cover the order of a reservation's cars, a visit that can't begin and
 * one that exists already.
 */
import { expect, test } from '@rstest/core'
import { openShop, requests } from '../testShop'
import { beginVisit, findArrival, findVisitor, type Occasion } from './visitor'

const car = { licensePlateNumberFlag: '沪A8K326', bizId: 51, brandType: '北辰', carName: 'S5' }
/**
 * The phone is Base64 here but plain in the expected owner, so these rows also show that it is
 * decoded on the way. A plate of '-' stands for an order without a known car.
 */
const platformOrder = (plateNumber: string) => ({
  orderCar: {
    plateNumber,
    buyerName: '张先生',
    buyerTel: btoa('13900001234'),
    buyerId: 9,
    vehicle: '北辰 - S5',
    vinCode: 'LSV',
    bizId: 51,
  },
})
const workOrder = {
  id: 71,
  customerName: '张先生',
  customerPhoneNumber: '13900001234',
  customerId: 9,
  licensePlateNo: '沪A8K326',
  vehicleId: 51,
  vin: 'LSV',
  salesName: '豪华型',
}
const reservation = {
  mobile: '13900001234',
  userName: '张先生',
  orderIdList: [880],
  bayNumberType: 'CarWash',
}

const ofOrder = { createWay: 1, orderId: '71', bayNumberTypeList: [] }
/**
 * Expected when the order or reservation hasn't decided the car: 5 is the looked-up customer, 51
 * the bizId of the chosen car, and 'S5-北辰' is joined from its carName and brandType.
 */
const ofCustomer = { customerBizId: 5, vehicleBizId: 51, vehicle: 'S5-北辰' }

// Each row holds the occasion, the answers that differ, the data expected in the link and the
// record expected after it. In the first, customerBizId is 9, from the order; with the plate '-'
// it is 5, because the customer's own cars are looked up instead.
test.each<[Occasion, object, object, object]>([
  [
    { orderId: '71', type: 'work' },
    { 'workOrder/detail': workOrder },
    { vehicleBizId: 51, customerBizId: 9, vinCode: 'LSV', salesName: '豪华型' },
    { ...ofOrder, orderPlatformType: 2 },
  ],
  [
    { orderId: '71', type: 'work' },
    { 'workOrder/detail': { ...workOrder, licensePlateNo: '-' } },
    ofCustomer,
    { ...ofOrder, orderPlatformType: 2 },
  ],
  [
    { orderId: '71', type: 'plate' },
    { 'order/detail': platformOrder('沪A8K326') },
    // What the order tells of its car stays, though the car is known.
    { orderPlateNoFlag: '沪A8K326', orderUserId: 9, vinCode: 'LSV', vehicle: '北辰 - S5' },
    { ...ofOrder, orderPlatformType: 1 },
  ],
  [
    { orderId: '71', type: 'construction' },
    { 'order/detail': platformOrder('-') },
    ofCustomer,
    { ...ofOrder, orderPlatformType: 2 },
  ],
  [
    { reserveId: 'YY1', source: 'zelvo' },
    { 'reserve-detail': reservation },
    ofCustomer,
    {
      createWay: 2,
      orderPlatformType: 2,
      bayNumberTypeList: ['CarWash'],
      reserveId: 'YY1',
      reserveSource: 'zelvo',
      orderIdList: [880],
    },
  ],
])('%j: %j', async (occasion, answers, association, record) => {
  openShop(6, {
    'get-customer-for-receive': { customer: { bizId: 5 }, vehicleList: [car] },
    'association-for-receive': { customerBizId: 1, vehicleBizId: 2 },
    'record/create': 'DD1',
    ...answers,
  })
  const visitor = (await findVisitor(occasion))!
  const queueType = visitor.reservation?.bayNumberType
  expect(await beginVisit(occasion, visitor, visitor.cars[0]!, queueType)).toBe('DD1')
  // The lookups before differ by occasion, so these are counted from the end. The link has to come
  // first, as its answer supplies the record's carId 2 and customerId 1.
  const [linked, created] = requests()
    .slice(-2)
    .map(([, data]) => data)
  const owner = { plateNoFlag: '沪A8K326', name: '张先生', mobile: '13900001234' }
  expect(linked).toMatchObject({ ...association, ...owner })
  expect(created).toEqual({ ...record, carId: 2, customerId: 1 })
})

// The first plate is second in the customer's list and must move up. The second isn't there at
// all, so a car is made from the reservation, with 沪 split off as licensePlateFlag and D99999 left
// as the number.
test.each([
  ['沪B5T901', { bizId: 52 }],
  [
    '沪D99999',
    {
      isAdd: true,
      licensePlateFlag: '沪',
      licensePlateNumber: 'D99999',
      brand: 'B - 北辰',
      brandType: '',
    },
  ],
])('the car that was reserved for, %s, comes first', async (carPlate, expected) => {
  openShop(6, {
    'get-customer-for-receive': {
      vehicleList: [car, { licensePlateNumberFlag: '沪B5T901', bizId: 52 }],
    },
    'reserve-detail': { ...reservation, carPlate, carBrand: 'B - 北辰' },
  })
  const { cars } = (await findVisitor({ reserveId: 'YY1' }))!
  expect(cars[0]).toMatchObject({ ...expected, licensePlateNumberFlag: carPlate })
  // A car that moves to the front must not stay in its old place too: 沪B5T901 leaves two cars,
  // 沪D99999 makes three.
  expect(new Set(cars.map((one) => one.licensePlateNumberFlag)).size).toBe(cars.length)
})

test('somebody unknown may add a car, and without the platform’s ids there is no visit', async () => {
  openShop(6, { 'reserve-detail': reservation })
  const visitor = (await findVisitor({ reserveId: 'YY1' }))!
  expect(visitor).toMatchObject({ cars: [], canAddCar: true })
  expect(await beginVisit({ reserveId: 'YY1' }, visitor, car)).toBeUndefined()
  // The link is the last request, so beginVisit stopped there and asked for no record.
  expect(requests().at(-1)![0]).toContain('association-for-receive')
})

// Where the record's id is found depends on the occasion: in the platform order for 'plate', by
// the order's id for other types, and in receiveId for a reservation.
test.each<[Occasion, Record<string, unknown>]>([
  [{ orderId: '71', type: 'wash' }, { 'has-bind': { recId: 'DD1' } }],
  [{ orderId: '71', type: 'construction' }, { 'has-bind': { recId: 'DD1' } }],
  [{ orderId: '71', type: 'plate' }, { 'order/detail': { orderBindReceive: { recId: 'DD1' } } }],
  [{ reserveId: 'YY1' }, { 'reserve-detail': { receiveId: 'DD1' } }],
])('%j may have its visit already', async (occasion, answers) => {
  openShop(6, answers)
  expect(await findArrival(occasion)).toBe('DD1')
})
