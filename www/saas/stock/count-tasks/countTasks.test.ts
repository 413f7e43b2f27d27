import { expect, test } from '@rstest/core'
import { isWaiting, taskState } from './states'

test.each([
  [undefined, '待盘点', true],
  [0, '待盘点', true],
  [1, '盘点中', false],
  [3, '盘点中', false],
  [10, '盘点中', false],
  [2, '已完成', false],
  [7, '已关闭', false],
])('a task with the status %s is "%s"', (status, label, waits) => {
  const task = { taskId: 1, planId: 2, status, statusName: '已关闭' }
  expect([taskState(task).label, isWaiting(task)]).toEqual([label, waits])
})
