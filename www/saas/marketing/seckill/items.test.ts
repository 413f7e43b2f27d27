import { expect, test } from '@rstest/core'
import type { PickedGoods } from '@saas/goods/pickers/picked'
import { type SeckillItem, withPicked, withSuggestionFilled } from './items'

const pick = (goodsId: string, count: number) =>
  ({ goodsId, goodsCode: `SP${goodsId}`, name: '机油', type: 2, count, price: 1250 }) as PickedGoods

const suggestItem = { id: 7, goodsType: 0, goodsName: '机油', itemQuantity: 1 } as const
const suggested: SeckillItem = { suggestItem }
const oil = { ...{ goodsId: 1, itemQuantity: 2, originalPrice: 30 }, showName: '好机油' }
const isNew = {
  ...{ goodsId: '1', goodsCode: 'SP1', goodsName: '机油', showName: '机油' },
  ...{ goodsType: 'GOODS', itemQuantity: 3, originalPrice: 12.5 },
}

test('goods that are picked again add to their line, others get one', () => {
  expect(withPicked([suggested], [pick('1', 3)])).toEqual([suggested, isNew])
  expect(withPicked([oil], [pick('1', 3)])).toEqual([{ ...oil, itemQuantity: 5 }])
})

test('a suggestion takes the pick, with the line that the same goods had', () => {
  expect(withSuggestionFilled([suggested], pick('1', 3), '7')).toEqual([{ ...isNew, suggestItem }])
  expect(withSuggestionFilled([oil, suggested], pick('1', 1), 7)).toEqual([
    { ...oil, itemQuantity: 3, suggestItem },
  ])
  expect(withSuggestionFilled([suggested], pick('1', 1), 8)).toEqual([suggested])
})
