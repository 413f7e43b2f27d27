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

export const useTaskStore = defineStore('task', {
  getters: {
    first5List: () => useTaskListStore('TOTAL').list.slice(0, 5),
    taskNumbers: () =>
      Object.fromEntries(
        Object.keys(kinds).map((kind) => [kind, useTaskListStore(kind as TaskKind).total ?? 0]),
      ) as Record<TaskKind, number>,
  },

  actions: {
    async getTaskTotalNumber() {
      const { data } = await getTaskNumbers()
      for (const [code, count] of Object.entries(data ?? {})) {
        const kind = code.toUpperCase()
        if (isKind(kind)) useTaskListStore(kind).total = count
      }
    },

    /** Resolves at once; the first page of all tasks follows. */
    getAllFirstPage() {
      useTaskListStore('TOTAL')
        .getList({ pageNum: 1 })
        .catch(() => {})
    },
  },
})
