import type { LocationQueryRaw } from 'vue-router'
import { core } from './core'

export interface LocateOptions {
  type?: 'push' | 'replace' | 'go'
  /** For "push" and "replace". */
  path?: string
  query?: LocationQueryRaw
  /** For "go": how many pages to move, one back by default. */
  step?: number
}

/** Opens a page of the mall, or goes back; back from the first page leaves the mall. */
export function locate({ type = 'push', path = '', query = {}, step = -1 }: LocateOptions) {
  if (type === 'go') core.back(step)
  else void core.router[type]({ path, query })
}
