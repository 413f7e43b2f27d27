import { core } from './core'
import type { PagePath } from './router/pages'
import { queryOf } from './router/query'

export interface LocateOptions {
  type?: 'push' | 'replace' | 'go'
  /** For "push" and "replace". */
  path?: PagePath
  /** Records and lists go as JSON text; `recordIn` reads them. */
  query?: object
  /** For "go": how many pages to move, one back by default. */
  step?: number
}

/** Opens a page of the mall, or goes back; back from the first page leaves the mall. */
export function locate({ type = 'push', path = '/', query = {}, step = -1 }: LocateOptions) {
  if (type === 'go') core.back(step)
  else void core.open(type, { path, query: queryOf(query) })
}
