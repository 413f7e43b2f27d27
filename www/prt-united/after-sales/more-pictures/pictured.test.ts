/*
 * Checks which picture tip `tipFor` picks: the exact reason's if a second text is given, otherwise
 * the group's. An unknown second text gives none, rather than the group's tip.
 */
import { expect, test } from '@rstest/core'
import type { ReasonGroup } from '../reasons/reasons'
import { tipFor } from './pictured'

const reason = (directoryName: string, imageTips: string) => ({
  directoryId: directoryName,
  directoryName,
  imageTips,
})

/**
 * The second group has no title, so its first reason's name, 服务态度, stands for it.
 */
const groups: ReasonGroup[] = [
  { title: '质量问题', imageTips: '问题部位', reasons: [reason('异响', '视频截图')] },
  { imageTips: '聊天记录', reasons: [reason('服务态度', '聊天记录')] },
]

test.each([
  [['质量问题', '异响'], '视频截图'],
  [['质量问题', undefined], '问题部位'],
  [['质量问题', '漏油'], undefined],
  [['服务态度', undefined], '聊天记录'],
  [['异响', undefined], undefined],
] as const)('pictures for %j have to show: %s', ([first, second], tip) => {
  expect(tipFor({ reason: [first, second] }, groups)).toBe(tip)
})
