/*
 * Checks how `takingsOf` joins fresh lines with what was entered for the lines before them, by
 * comparing what remained then with what remains now.
 */
import { expect, test } from '@rstest/core'
import { takingsOf } from './takings'

const line = (id: number, quantity: number, requisitionedQuantity: number) => ({
  id,
  goodsId: 4100 + id,
  goodsName: '机油',
  quantity,
  requisitionedQuantity,
})

test('what remains is to be taken, unless it is nothing', () => {
  const takings = takingsOf([line(1, 5, 2), line(2, 1, 1)])
  expect(takings.map((one) => [one.id, one.requisitioningQuantity])).toEqual([[1, 3]])
})

// 5 remained when 3 was entered, and 2 remain now. Less than before means that the entry is
// dropped.
test('what was taken after all, though no answer came, is not ticked again', () => {
  const [known] = takingsOf([line(1, 5, 0)])
  Object.assign(known!, { isTicked: true, requisitioningQuantity: 3 })
  expect(takingsOf([line(1, 5, 3)], [known!])).toMatchObject([
    { isTicked: false, requisitioningQuantity: 2 },
  ])
})

// 3 remained before and 5 do now. An entry of 3 was all, so it grows to 5; an entry of 2 stays.
test.each([
  ['all that remains', 3, 5],
  ['a part', 2, 2],
])('after a record was taken back, %s is still to be taken', (_, entered, quantity) => {
  const [known] = takingsOf([line(1, 5, 2)])
  Object.assign(known!, {
    isTicked: true,
    requisitioningQuantity: entered,
    requisitionName: '李师傅',
  })
  expect(takingsOf([line(1, 5, 0)], [known!])).toEqual([
    {
      ...line(1, 5, 0),
      isTicked: true,
      requisitioningQuantity: quantity,
      requisitionName: '李师傅',
    },
  ])
})
