/*
 * Runs the task store against a fake server and checks that the list and the counts end up in the
 * same getters.
 */
import { expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useTaskStore } from './store'

const rows = [1, 2, 3, 4, 5, 6, 7].map((id) => ({ id }))

test('the home page shows five tasks and how many there are; counts come in any letter case', async () => {
  setActivePinia(createPinia())
  const tasks = useTaskStore()
  expect([tasks.first5List, tasks.taskNumbers]).toEqual([[], { TOTAL: 0, DPG: 0, SGZ: 0, DBC: 0 }])

  // The counts name no total, so the expected 7 comes from the list's answer; `other` is no known
  // kind and is dropped.
  server.answer = (url) => ({
    body: {
      code: 10000,
      data: /Count/.test(url) ? { dpg: 3, other: 1 } : { list: rows, total: 7 },
    },
  })
  tasks.getAllFirstPage()
  await expect.poll(() => tasks.first5List.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5])
  await tasks.getTaskTotalNumber()
  expect(tasks.taskNumbers).toEqual({ TOTAL: 7, DPG: 3, SGZ: 0, DBC: 0 })
})
