/*
 * Pins which actions a sale offers, and in which order, by its own status together with the tab it
 * is listed on.
 */
import { expect, test } from '@rstest/core'
import { seckillActions } from './states'

test.each([
  [1, 1, '分享 活动海报 短信营销 活动数据 下架'],
  [0, 0, '分享 活动海报 短信营销 活动数据 编辑 下架'],
  [9, 9, '分享 活动海报 活动数据 编辑上架'],
  [1, 9, '分享 活动海报 活动数据 上架'],
] as const)('a sale of status %i on the tab %i offers %s', (status, tab, names) => {
  expect(
    seckillActions({ status }, tab)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(names)
})
