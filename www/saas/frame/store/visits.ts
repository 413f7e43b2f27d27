import { getCurrentInstance, inject, reactive } from 'vue'
import { defineStore } from 'pinia'
import { matchedRouteKey } from 'vue-router'

/** A store, so that a sign-out leaves nothing behind. */
const useVisits = defineStore('visits', { state: () => ({ states: {} as Record<string, object> }) })

/**
 * Names the visit that the shown entry of the browser's history stands for. The router keeps the
 * name with the entry: going back leads to the same visit, opening the page anew begins another.
 */
function currentVisit(): string {
  const state = history.state as { visit?: string } | null
  if (state?.visit) return state.visit
  const visit = `${Date.now()}-${Math.random()}`
  history.replaceState({ ...state, visit }, '')
  return visit
}

/**
 * What stands as it was left when the user comes back to a page, and begins afresh when they open
 * it anew. A list page holds its filters in it:
 *
 *     const filters = useVisitState({ keyword: '', status: undefined as number | undefined })
 *
 * Each component of a page has one such state, or several with a name each.
 */
export function useVisitState<State extends object>(initial: State, name = '') {
  const page = inject(matchedRouteKey, undefined)?.value
  // Outside a page there is nothing to come back to.
  if (!page) return reactive(initial) as State
  const { states } = useVisits()
  const key = [currentVisit(), page.path, getCurrentInstance()!.type.__name, name].join(' ')
  states[key] ??= initial
  return states[key] as State
}
