/*
 * Keeps one paged list for each kind of task and derives from them what the home page shows.
 * Counts fetched separately are written into the `total` of those same lists, so a number is known
 * before its list has been loaded.
 */
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getTaskNumbers, getTasks } from './api'

/** The kinds of tasks, as the task pages and the backend name them. */
const kinds = { TOTAL: 0, DPG: 1, SGZ: 2, DBC: 3 }

export type TaskKind = keyof typeof kinds

const isKind = (code: string): code is TaskKind => code in kinds

export const useTaskListStore = (kind: TaskKind) =>
  defineStore(`task/${kind}`, () =>
    usePagedList(getTasks, { search: { status: kinds[kind] }, firstPage: 1 }),
  )()

/**
 * Zero stands in until a list or a count has arrived.
 */
const countOf = (kind: TaskKind) => useTaskListStore(kind).total ?? 0

export const useTaskStore = defineStore('task', {
  getters: {
    first5List: () => useTaskListStore('TOTAL').list.slice(0, 5),
    taskNumbers: () => ({
      TOTAL: countOf('TOTAL'),
      DPG: countOf('DPG'),
      SGZ: countOf('SGZ'),
      DBC: countOf('DBC'),
    }),
  },

  actions: {
    async getTaskTotalNumber() {
      const counts = await getTaskNumbers()
      for (const [code, count] of Object.entries(counts ?? {})) {
        // The keys of `kinds` are upper case, so "dpg" has to become "DPG" before the check.
        const kind = code.toUpperCase()
        if (isKind(kind)) useTaskListStore(kind).total = count
      }
    },

    getAllFirstPage: () => useTaskListStore('TOTAL').refresh(),
  },
})
