/*
 * Checks what happens to the lines of an order when more are picked: services by way of
 * `addPicked`, card items by way of `replaceCardItem` and `withCardItems`. The user's answer to
 * the question about doubles is mocked, so each test that asks has to queue one first. The line
 * fixtures build on `saved`, and replaced lines are made with the real `replaceCardItem`.
 */
import { ref } from 'vue'
import { expect, rs, test } from '@rstest/core'
import { chosenWay } from '@shared/chosenWay'
import {
  replaceCardItem,
  usableCardCount,
  withCardItems,
} from '@saas/finance/cards/items/orderLines'
import { serviceSums } from '../amounts/prices'
import { addPicked } from './addPicked'
import type { OrderServiceLine } from './line'

rs.mock('@shared/chosenWay', () => ({ chosenWay: rs.fn() }))

const wash = { name: '精洗', goodsId: 2, serviceCode: 'FW2', price: 5000, quantity: 100 }
const saved = { name: '标准洗车', id: 71, goodsId: 9, goodsCode: 'FW1', price: 3500, quantity: 100 }
/**
 * The same service as `saved`, but the way a picker gives it: without an id and with its code in
 * `serviceCode`. `isSameItem` looks in both fields, so the two match by `FW1`.
 */
const again = { ...saved, id: undefined, goodsCode: undefined, serviceCode: 'FW1' }

test.each([
  ['confirm', ['标准洗车', '精洗', '标准洗车']],
  ['cancel', ['标准洗车', '精洗']],
  // The phone's back.
  [undefined, ['标准洗车']],
] as const)('a service is on the order already, and the user answers "%s"', async (way, names) => {
  const lines = ref<OrderServiceLine[]>([saved])
  rs.mocked(chosenWay).mockResolvedValueOnce(way)
  // Without a `wait` each case sits out the default 500 ms before the question.
  await addPicked(lines, [wash, again], '是否重复添加该服务项目？')
  expect(lines.value.map(({ name }) => name)).toEqual(names)
})

const card = { cardId: 5, cardName: '十次卡', cardNo: 'CK5', cardPrice: 30, inputSource: 'CARD' }
const cardItem = { ...saved, ...card } as OrderServiceLine

test('what replaces a card item costs the customer what the card pays, however often it changes', () => {
  const once = replaceCardItem(cardItem, { ...wash, price: 8000 }, serviceSums)
  const twice = replaceCardItem(once, wash, serviceSums)
  // The second change starts from "精洗", yet the replaced names still tell of "标准洗车", the card's
  // own item. The discount is what the card doesn't pay: 5000 − 30 × 100 = 2000. Nothing is left
  // of the 8000 in between.
  expect(twice).toMatchObject({
    ...wash,
    ...card,
    id: undefined,
    discountAmount: 2000,
    isReplaced: true,
    replaceName: '标准洗车',
    replaceGoodsId: 9,
    replaceGoodsCode: 'FW1',
  })
})

test('card items that are picked again keep their technicians and their replacement', () => {
  const assignees = [{ assigneeId: 1, assigneeName: '王师傅', orderNumber: 1 as const }]
  const known = { assignees, assigneeNames: ['王师傅'], assigneeId: 1, assigneeName: '王师傅' }
  // A replacement loses its id, so this one gets its own to pass for a saved line.
  const replaced = { ...replaceCardItem(cardItem, wash, serviceSums), id: 72 }
  const before: OrderServiceLine[] = [{ ...cardItem, ...known }, replaced, wash]
  const newCard = { cardId: 6, cardNo: 'CK6', cardPrice: 20 }
  const li = { assigneeId: 2, assigneeName: '李师傅' }
  const item: OrderServiceLine = { ...cardItem, ...newCard, ...li, id: undefined }

  // Three equal picks meet two card lines: the first takes over the technicians, the second the
  // replacement, and the third comes in as picked. The new card pays 20, so the discount grows to
  // 5000 − 20 × 100 = 3000. `wash` belongs to no card and stays, even when nothing is picked.
  expect(withCardItems(before, [item, item, item], serviceSums)).toEqual([
    wash,
    { ...item, ...known },
    { ...replaced, ...newCard, discountAmount: 3000 },
    item,
  ])
  expect(withCardItems(before, [], serviceSums)).toEqual([wash])
})

test('what is done for one card stays with it when the cards come in another order', () => {
  const ofCard = (cardId: number): OrderServiceLine => ({ ...cardItem, id: undefined, cardId })
  const before = [replaceCardItem(ofCard(5), wash, serviceSums), ofCard(6)]
  // Both lines are for the same item, so only `cardId` can tell which of them was replaced.
  const lines = withCardItems(before, [ofCard(6), ofCard(5)], serviceSums)
  expect(lines.map(({ cardId, name }) => [cardId, name])).toEqual([
    [6, '标准洗车'],
    [5, '精洗'],
  ])
})

test('a saved card line stays as the form has it, whatever else is picked', () => {
  const taken = { ...cardItem, requisitionedQuantity: 1 }
  const replaced = { ...replaceCardItem(cardItem, wash, serviceSums), id: 72 }
  // The form has taken its technician off.
  const free = { ...cardItem, id: 73, assignees: [], assigneeId: '' }
  const picked = [cardItem, { ...cardItem, id: 72 }, { ...cardItem, id: 73, assigneeId: 1 }]
  const before = [replaced, free, taken]
  const added = { ...cardItem, id: undefined, goodsId: 3 }
  const lines = withCardItems(before, [...picked, added], serviceSums)
  // Saved lines are matched by id and follow the order of the picks: 71, 72, 73. The pick with id
  // 73 still names technician 1, but the emptied line of the form wins.
  expect(lines).toEqual([taken, replaced, free, added])
})

test('a card counts once, whether the customer has it or the saved order uses it', () => {
  const use = { cardId: 5, usedQuantity: 1 as const }
  const lines = [
    { ...saved, cardConsumptionReq: use },
    { ...saved, cardConsumptionReq: null },
  ]
  // Card 5 comes as text from the customer and as a number from the line, and still counts once;
  // card 6 makes it 2.
  expect(usableCardCount([{ id: '5' }, { id: '6' }], lines)).toBe(2)
})
