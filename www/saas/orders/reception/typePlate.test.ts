/*
 * Feeds keys one by one through typePlate, each starting from the plate and cursor that the last
 * one left.
 */
import { expect, test } from '@rstest/core'
import { typePlate } from './typePlate'

const type = (plate: string, cursor: number, keys: string[], cells: number) => {
  const typed = keys.reduce((state, key) => typePlate(state, key, cells), { plate, cursor })
  return [typed.plate, typed.cursor]
}

// With delete, delete, B, 9 the first delete blanks the 8 at cell 2, the second steps back and
// blanks the A, then B and 9 fill both cells and leave the cursor at 3. Keys beyond the last cell
// are dropped.
test.each<[string, number, string[], number, [string, number]]>([
  ['', 0, ['沪', 'A'], 8, ['沪A', 2]],
  ['沪A8K326', 7, ['delete'], 8, ['沪A8K32', 6]],
  ['沪A8K326', 7, ['5', '6'], 8, ['沪A8K3265', 8]],
  ['沪A8K326', 7, ['5'], 7, ['沪A8K326', 7]],
  // In the middle of a whole plate nothing moves up.
  ['沪A8K326', 2, ['9', '9'], 7, ['沪A99326', 4]],
  ['沪A8K326', 2, ['delete'], 7, ['沪A K326', 2]],
  ['沪A8K326', 2, ['delete', 'delete', 'B', '9'], 7, ['沪B9K326', 3]],
  ['沪', 1, ['delete'], 7, ['', 0]],
])('"%s", cell %i: %j of %i cells gives %j', (plate, cursor, keys, cells, expected) => {
  expect(type(plate, cursor, keys, cells)).toEqual(expected)
})
