import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { queryTasks } from './api'
import { TASK_STATUS } from './states'

const everyStatus = -1

const taskList = (taskStatus: number = everyStatus) =>
  usePagedList(queryTasks, { search: { taskStatus }, firstPage: 1, rowKey: 'taskId' })

/** The tasks in a state, named as the tabs and routes name it: each has a list of its own. */
export const useTaskListStore = (state: string) =>
  defineStore(`inventorySheet/${state}`, () =>
    taskList(TASK_STATUS.find(({ value }) => value === state)?.status),
  )()

export const useTaskSearch = defineStore('inventorySheet/TOTAL', () => taskList())
