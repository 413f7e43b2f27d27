/*
 * Checks the name under a day; months count from 0, so `[2027, 1, 6]` is 6 February 2027.
 */
import { expect, test } from '@rstest/core'
import { festivalOf } from './festivals'

test.each([
  ['a lunar one', [2027, 1, 6], '春节'],
  ['the one that follows the sun', [2027, 3, 5], '清明节'],
  ['a solar one', [2027, 9, 1], '国庆节'],
  ['a name without room', [2027, 2, 29], undefined],
] as const)('%s stands under its day', (_, [year, month, day], name) => {
  expect(festivalOf(new Date(year, month, day))).toBe(name)
})
