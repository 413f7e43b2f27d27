import { expect, test } from '@rstest/core'
import { usableStock } from './goods'
import type { SaleGoodsLine } from './line'
import { type LineKind, lineRights } from './lineKinds'
import { listPriceOf, switchPriceType } from './priceType'

const goods = { name: '机油', price: 29_800, quantity: 3 }

test.each<[string, LineKind, object, ReturnType<typeof rights>]>([
  ['a new line', 'workGoods', {}, 'count remove'],
  ['a card line', 'workService', { inputSource: 'CARD' }, 'replace remove'],
  ['a card line', 'washService', { inputSource: 'CARD' }, 'replace remove'],
  ['goods taken from stock', 'workGoods', { id: 1, requisitionedQuantity: 3 }, 'count'],
  [
    'card goods taken from stock',
    'workGoods',
    { inputSource: 'CARD', requisitionedQuantity: 1 },
    '',
  ],
  ['new goods of the mall', 'workGoods', { cargoSource: 'prt' }, 'remove'],
  ['saved goods of the mall', 'workGoods', { id: 1, cargoSource: 'prt' }, ''],
  ['saved goods without a source', 'workGoods', { id: 1 }, 'count remove'],
  ['new goods of the mall', 'saleGoods', { cargoSource: 'prt' }, 'count remove'],
  ['saved goods of the shop', 'saleGoods', { id: 1, cargoSource: 'saas' }, 'count remove'],
  ['saved goods without a source', 'saleGoods', { id: 1 }, ''],
])('of %s (%s) %j the form can change: %s', (_, kind, line, expected) => {
  expect(rights(kind, line)).toBe(expected)
})

function rights(kind: LineKind, line: object) {
  const { canCount, canReplace, canRemove } = lineRights(kind, { ...goods, ...line })
  return [canCount && 'count', canReplace && 'replace', canRemove && 'remove']
    .filter(Boolean)
    .join(' ')
}

test('a member card buys nothing in the parts mall', () => {
  const stock = { usedNum: 4, zelvoAvailableNum: 6 }
  expect([usableStock(stock), usableStock({ ...stock, inputSource: 'CARD' })]).toEqual([10, 4])
})

test.each([
  ['new', {}, [23_840, 29_800]],
  ['new, without a wholesale price', { wholesalePrice: null }, [0, 29_800]],
  ['new, its price typed', { price: 25_000 }, [25_000, 25_000]],
  ['saved', { id: 1 }, [29_800, 29_800]],
])('a line (%s) goes by the wholesale price and back', (_, more, prices) => {
  const line: SaleGoodsLine = { ...goods, sellPrice: 29_800, wholesalePrice: 23_840, ...more }
  const seen = prices.map(() => {
    switchPriceType(line)
    return [listPriceOf(line).label, line.price]
  })
  expect(seen).toEqual([
    ['批发价', prices[0]],
    ['零售价', prices[1]],
  ])
})
