/*
 * Checks how the lines of a flash sale's bundle merge, how a template's suggestion is filled, and
 * when the bundle can be summed up. The lines at the top are shared by the tests, so the functions
 * must return copies and leave these as they are.
 */
import { expect, test } from '@rstest/core'
import { type SeckillItem, summaryOf, withAdded, withSuggestionFilled } from './items'

const suggestItem = { id: 7, goodsType: 0, goodsName: '机油', itemQuantity: 1 } as const
const suggested: SeckillItem = { suggestItem }
const oil = { goodsId: 1, itemQuantity: 2, originalPrice: 30, showName: '好机油' }
/** As pickers know it. */
const picked = { goodsId: '1', itemQuantity: 3, originalPrice: 12.5, showName: '机油' }

test('what is added again adds to its line, anything else comes last', () => {
  expect(withAdded([suggested], [picked])).toEqual([suggested, picked])
  // The number 1 and the text "1" are the same goods: 2 + 3 = 5, while the older line keeps its
  // price and name.
  expect(withAdded([oil, suggested], [picked])).toEqual([{ ...oil, itemQuantity: 5 }, suggested])
})

test('a suggestion takes the choice, with the line that the same goods had', () => {
  const filled = { ...picked, suggestItem }
  expect(withSuggestionFilled([suggested], picked, '7')).toEqual([filled])
  expect(withSuggestionFilled([oil, suggested], picked, 7)).toEqual([
    { ...oil, itemQuantity: 5, suggestItem },
  ])
  // No line suggests 8, so the choice is dropped.
  expect(withSuggestionFilled([suggested], picked, 8)).toEqual([suggested])
})

// In the second row only one of two lines has goods, so there is no summary yet.
test.each([
  [[oil], [], '服务1 商品0'],
  [[oil], [suggested], ''],
  [[], [], ''],
] as const)('%j and %j are "%s"', (services, goods, summary) => {
  expect(summaryOf({ serviceItems: [...services], goodsItems: [...goods] })).toBe(summary)
})
