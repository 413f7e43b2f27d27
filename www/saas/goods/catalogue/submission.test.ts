/*
 * Checks that a partial category path keeps its ids, that deeper levels become empty texts, and
 * that the deepest id becomes `categoryId`.
 */
import { expect, test } from '@rstest/core'
import { goodsSubmission, newGoods } from './submission'

test.each([
  [{}, ['', '', ''], ''],
  [{ firstCategory: 1, secondCategory: 12, firstCategoryName: '保养件' }, [1, 12, ''], 12],
])('the path %j in the category tree goes back as it came', (path, levels, categoryId) => {
  const saved = goodsSubmission({ ...newGoods(), ...path })
  expect([saved.firstCategory, saved.secondCategory, saved.thirdCategory]).toEqual(levels)
  expect(saved.categoryId).toBe(categoryId)
})
