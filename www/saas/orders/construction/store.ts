import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { getConstructionList } from './api'

/** The states of a construction, as its pages and the workshop name them. */
const states = { INIT: 0, EDITING: 1, FINISH: 2 }

export type ConstructionState = keyof typeof states

export const useConstructionListStore = (state: ConstructionState) =>
  defineStore(`order/construction/${state}`, () =>
    usePagedList(getConstructionList, {
      search: { status: states[state] },
      read: ({ results, total }) => ({ list: results, total }),
    }),
  )()
