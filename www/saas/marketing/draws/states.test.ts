/*
 * Pins which actions each draw status offers, and in which order, by joining their names.
 */
import { expect, test } from '@rstest/core'
import { luckyActions } from './states'

test.each([
  [0, '分享 活动海报 短信营销 活动数据 编辑 结束'],
  [1, '分享 活动海报 短信营销 活动数据 结束'],
  [2, '分享 活动海报 活动数据'],
] as const)('a draw of status %i offers %s', (actStatus, names) => {
  const offered = luckyActions({ actStatus }).map(({ name }) => name)
  expect(offered.join(' ')).toBe(names)
})
