/*
 * Pins the arithmetic of an order in fen, from single lines through the order's sums to what is
 * still to be paid. Services are counted in hundredths of an hour and goods by the piece, and the
 * expected numbers show where halves are rounded and where they are kept.
 */
import { expect, test } from '@rstest/core'
import { toHours } from '@saas/frame/utils/hours'
import { toFen } from '@saas/frame/utils/money'
import { goodsLineOf, serviceLineOf } from '../lines/newLine'
import { cardDeduction, goodsSums, orderPrices, paymentOf, serviceSums } from './prices'

// Floating point makes 1.15 × 100 slightly less than 115, so cutting off the fraction instead of
// rounding would lose a fen.
test.each([
  [toFen(0.29), 29],
  [toFen(1.15), 115],
  [toFen(12.345), 1235],
  [toHours(150), 1.5],
  [toHours(10), 0.1],
])('of another unit: %s is %s', (converted, expected) => {
  expect(converted).toBe(expected)
})

// In the first row 3333 × 1.5 = 4999.5 becomes 5000, and 500 off leaves 4500. A saved discount
// with a fraction is rounded as well, so that a line given away in full comes to exactly 0. A
// missing price counts as 0.
test.each([
  [{ price: 3333, quantity: 150, discountAmount: 500 }, [5000, 500, 4500]],
  // As orders were saved before.
  [{ price: 3333, quantity: 150, discountAmount: 4999.5 }, [5000, 5000, 0]],
  [{ price: 333, quantity: 110, discountAmount: 366.3 }, [366, 366, 0]],
  [{ price: 800, quantity: 50 }, [400, 0, 400]],
  [{ price: 800, quantity: 0 }, [0, 0, 0]],
  [{ quantity: 150 }, [0, 0, 0]],
] as const)('a service %j comes to %j', (line, expected) => {
  const { amount, discount, subtotal } = serviceSums(line)
  expect([amount, discount, subtotal]).toEqual(expected)
})

test('goods are counted by the piece', () => {
  expect(goodsSums({ price: 1250, quantity: 3, discountAmount: 500 })).toEqual({
    amount: 3750,
    discount: 500,
    subtotal: 3250,
  })
})

test('each service is rounded before the sum, the list price never', () => {
  const service = { price: 3333, sellPrice: 3333, quantity: 150 }
  // Two lines of 4999.5 give 5000 + 5000 when rounded one by one, but 9999 when summed as they
  // are.
  expect(orderPrices({}, [service, service])).toMatchObject({
    servicePrice: 10_000,
    sumservicePrice: 9999,
  })
  expect(orderPrices({}, [service]).sumservicePrice).toBe(4999.5)
})

/**
 * These come to 15000 + 5000 = 20000 in full; the discounts of 1000 and 500 leave 18500.
 */
const services = [{ price: 10_000, quantity: 150, discountAmount: 1000 }]
const goods = [{ price: 2500, sellPrice: 3000, quantity: 2, discountAmount: 500 }]

// In the second row 20000 + 2000 - 1500 - 5000 = 15500, and the card's 3000 leaves 12500 to pay.
// The largest possible reduction ignores the one already given: 12500 + 5000 = 17500. A reduction
// beyond the total is not cut off, so the last row goes below zero.
test.each([
  [{}, { fullPrice: 20_000, totalPrice: 18_500, unPayPrice: 18_500, maxDiscountPrice: 18_500 }],
  [
    { extraAmount: 2000, reduceAmount: 5000, cardDeductedAmount: 3000 },
    { fullPrice: 22_000, totalPrice: 15_500, unPayPrice: 12_500, maxDiscountPrice: 17_500 },
  ],
  [{ cardDeductedAmount: 18_500 }, { unPayPrice: 0, maxDiscountPrice: 0 }],
  [{ reduceAmount: 20_000 }, { totalPrice: -1500, unPayPrice: -1500, maxDiscountPrice: 18_500 }],
])('an order with %j comes to %j', (order, expected) => {
  expect(orderPrices(order, services, goods)).toMatchObject(expected)
})

test('a card pays its price in yuan, else what the saved line came to', () => {
  const lines = [
    { inputSource: 'CARD', cardPrice: 19.9, actualAmount: 5 },
    { inputSource: 'CARD', cardPrice: 0, actualAmount: 3000 },
    { inputSource: 'MANUAL', actualAmount: 9999 },
  ] as const
  // 19.9 yuan are 1990 fen; the price of 0 gives way to the saved 3000, and the line entered by
  // hand is not counted.
  expect(cardDeduction(lines)).toBe(4990)
})

// An order with nothing paid has both flags false: the first one is for a payment in part.
test.each([
  ['PAYMENT_NOT', 0, [8800, false, false]],
  ['PAYMENT_SOME', 5000, [3800, true, false]],
  ['PAYMENT_OK', 8800, [0, false, true]],
] as const)('%s with %i fen leaves %j', (paymentStatus, payedAmount, expected) => {
  const { unpayedAmount, notAllPayed, allPayed } = paymentOf({
    paymentStatus,
    actualAmount: 8800,
    payedAmount,
  })
  expect([unpayedAmount, notAllPayed, allPayed]).toEqual(expected)
})

test('what was just picked costs what the shop asks for it', () => {
  const service = { id: 1, serviceName: '打蜡', serviceCode: 'S1', hourPrice: 9000, costHour: 50 }
  const stock = { usedNum: 3, zelvoAvailableNum: 0, showUsedNum: 3 }
  const goods = { id: 2, goodsId: 2, goodsName: '机油', sellPrice: 29_800, ...stock }
  const lines = [[serviceLineOf(service)], [goodsLineOf(goods, 2)]] as const
  // 9000 an hour for 50 hundredths is 4500, and two pieces at 29800 are 59600.
  expect(orderPrices({}, ...lines)).toMatchObject({
    servicePrice: 4500,
    sumservicePrice: 4500,
    goodsPrice: 59_600,
    sumgoodsPrice: 59_600,
  })
  // A new line has no id of its own yet; the id of what was picked goes into goodsId, for services
  // too.
  expect(lines.flat().map(({ id, goodsId }) => [id, goodsId])).toEqual([
    [undefined, 1],
    [undefined, 2],
  ])
})
