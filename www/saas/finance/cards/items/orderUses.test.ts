/*
 * Checks how an order's card uses are turned into lines, counted, and settled against what the
 * user picked. The fixtures are small: one wash, one oil, and saved lines told apart by id, item
 * and paying card. The tables for settleUses give the wanted counts and the form's lines, then the
 * ids or cards that must stay and how many are still missing.
 */
import { expect, test } from '@rstest/core'
import type { OrderGoodsLine, OrderServiceLine } from '@saas/orders/lines/line'
import { goodsUses, linesOfUses, serviceUses, settleUses, withSavedUses } from './orderUses'

/**
 * In hundredths of a yuan and of an hour: 3333 × 150 / 100 is 4999.5, rounded to 5000. A card
 * price of 19.9 yuan pays 1990 of it and leaves 3010 as discount.
 */
const wash = { id: 31, serviceName: '洗车', serviceCode: 'FW31', hourPrice: 3333, costHour: 150 }
const stock = { usedNum: 3, zelvoAvailableNum: 0, showUsedNum: 3 }
const oil = { id: 41, goodsId: 41, goodsName: '机油', sellPrice: 29_800, ...stock }
const card = { cardId: 9, cardName: '十次卡', cardNo: 'CK9' }

test('each use becomes a line whose price the card pays', () => {
  // A null card price counts as 0, so the whole 29,800 of the oil becomes discount. The third use
  // has neither service nor goods and gives no line.
  const { services, goods } = linesOfUses([
    { ...card, id: 1, goodsId: 31, cardPrice: 19.9, service: wash },
    { ...card, id: 2, goodsId: 41, cardPrice: null, goods: oil },
    { ...card, id: 3, goodsId: 51 },
  ])
  expect(services).toMatchObject([
    { ...card, goodsId: 31, goodsCode: 'FW31', price: 3333, quantity: 150, inputSource: 'CARD' },
  ])
  expect(services).toMatchObject([{ actualAmount: 1990, discountAmount: 3010 }])
  expect(goods).toMatchObject([
    { name: '机油', quantity: 1, actualAmount: 0, discountAmount: 29_800 },
  ])
  // The ids of the use and of its item must not end up on the line, because withCardItems takes an
  // item with an id for a saved line.
  expect([...services, ...goods].some((line) => line.id)).toBe(false)
})

const saved = (id: number, goodsId: number, more: Partial<OrderGoodsLine> = {}) =>
  ({ id, goodsId, name: `${goodsId}`, cardConsumptionReq: card, ...more }) as OrderGoodsLine
/**
 * Three uses of item 41, the second already out of stock, and one of item 42. Taken goods are kept
 * first, hence the order 2, 1, 3 below, and 2 alone when one is wanted.
 */
const uses = [saved(1, 41), saved(2, 41, { requisitionedQuantity: 1 }), saved(3, 41), saved(4, 42)]

test.each([
  ['as before', { 41: 3, 42: 1 }, [2, 1, 3, 4], {}],
  ['fewer: what has left the stock stays', { 41: 1 }, [2], {}],
  ['more than before', { 42: 3 }, [4], { 42: 2 }],
  ['something new', { 50: 2 }, [], { 50: 2 }],
  ['nothing', {}, [], {}],
])('what an order keeps of its uses: %s', (_, wanted, ids, missing) => {
  // The keys come out as strings while the saved lines have numeric ids, so this also relies on
  // ids being compared as strings.
  const picked = Object.entries(wanted).map(([goodsId, count]) => ({ goodsId, count }))
  const settled = settleUses(picked, uses, uses)
  expect([settled.kept.map(({ id }) => id), settled.missing]).toEqual([ids, missing])
})

const ofCard = (cardId: number, id?: number) =>
  saved(id!, 41, { cardConsumptionReq: { cardId, usedQuantity: 1 } })
const ofTwoCards = [ofCard(8, 1), ofCard(8, 2), ofCard(9, 3), ofCard(9, 4)]

// A number in the form is a saved line's id; a word is a line without one. With three lines in the
// form and four wanted, 4 - 3 = 1 dropped use comes back, without its id. A new line of card 9
// stands for the saved use 4, so that use stays as new. A line of card 7 matches no saved use, so
// its card has to be found again.
test.each([
  ['one was taken off', [2, 3, 4], 3, ['8 2', '9 3', '9 4'], 0],
  ['and is wanted again', [2, 3, 4], 4, ['8 2', '9 3', '9 4', '8 new'], 0],
  ['one was taken off, another replaced', [2, 3, 'replaced'], 3, ['8 2', '9 3', '9 new'], 0],
  ['only what was found for the form is left', ['found'], 1, [], 1],
] as const)('the cards that pay for an order stay: %s', (_, form, count, cards, missing) => {
  const anew = { replaced: ofCard(9), found: ofCard(7) }
  const inForm = form.map((one) => (typeof one === 'string' ? anew[one] : ofTwoCards[one - 1]!))
  const settled = settleUses([{ goodsId: 41, count }], ofTwoCards, inForm)
  const kept = settled.kept.map((line) => `${line.cardConsumptionReq!.cardId} ${line.id ?? 'new'}`)
  expect([kept, settled.missing]).toEqual([cards, missing ? { 41: missing } : {}])
})

// Item 42 is no longer among the rows, so it is put in front with 0 + 1 left. Item 41 has 2 + 3 =
// 5, one of them taken.
test('the uses of the order can be had again, also when the cards have no more', () => {
  const rows = [{ goodsId: '41', name: '机油', remainQuantity: 2 }]
  expect(withSavedUses(rows, uses)).toEqual([
    { goodsId: 42, name: '42', remainQuantity: 1, taken: 0 },
    { goodsId: '41', name: '机油', remainQuantity: 5, taken: 1 },
  ])
})

test('what stands in the place of a card item counts as that item', () => {
  const replaced: Partial<OrderServiceLine> = {
    cardConsumptionReq: { ...card, usedQuantity: 1 },
    actualAmount: 2500,
    isReplaced: true,
    replaceGoodsId: 31,
    replaceName: '洗车',
    replaceItemInfo: { ...wash, id: undefined },
  }
  // The second polish has no card use and is left out. The first turns back into the wash but
  // keeps id 7, and its discount is 5000 - 2500.
  const polish = { id: 7, goodsId: 33, goodsCode: 'FW33', name: '打蜡', price: 9000, quantity: 200 }
  expect(serviceUses([{ ...polish, ...replaced }, polish])).toMatchObject([
    {
      id: 7,
      goodsId: 31,
      goodsCode: 'FW31',
      name: '洗车',
      price: 3333,
      quantity: 150,
      actualAmount: 2500,
      discountAmount: 2500,
      isReplaced: false,
    },
  ])
  // One use is one piece whatever the line's quantity, so the discount is 100 - 60 = 40, not 300 -
  // 60.
  expect(goodsUses([saved(5, 41, { price: 100, quantity: 3, actualAmount: 60 })])).toMatchObject([
    { quantity: 1, discountAmount: 40 },
  ])
})
