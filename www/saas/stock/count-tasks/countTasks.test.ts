import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useCountLines } from './countLines'
import { isWaiting, taskState } from './states'

const goods = { taskId: 1, planId: 2, taskProId: 3, pid: 'P1', proName: '机油', stockNum: 36 }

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

test('after a lost answer the count that was saved before is sent again', async () => {
  setActivePinia(createPinia())
  const counts = useCountLines()
  const [line] = counts.open([{ ...goods, inventoryStockMum: 36 }])
  const answers = ['no answer', { body: { code: 10000 } }, 'no answer', { status: 500 }] as const
  let asked = 0
  server.answer = () => answers[asked++]!
  const count = async (pieces: number) => {
    line!.count = pieces
    await counts.save()
    return line!.count
  }
  await count(63)
  await count(36)
  expect(server.sent.map(({ data }) => JSON.parse(data).inventoryStockNum)).toEqual([63, 36])

  // What the backend has after another lost answer and a refusal, nobody knows.
  await count(63)
  expect(await count(99_999)).toBe('')
})
