import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { queryTasks } from './api'
import { TASK_STATUS } from './states'

const everyStatus = -1

/** A list for each state, named as the tabs and routes name it; `ALL` has any task. */
export const useTaskListStore = (state: string) => {
  const taskStatus = TASK_STATUS.find(({ value }) => value === state)?.status ?? everyStatus
  return defineStore(`inventorySheet/${state}`, () =>
    usePagedList(queryTasks, { search: { taskStatus }, firstPage: 1, rowKey: 'taskId' }),
  )()
}
