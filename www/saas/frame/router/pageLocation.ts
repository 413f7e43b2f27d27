import type { LocationQueryRaw, RouteLocationNormalized } from 'vue-router'
import type { RouteName } from './allPages'

export type Params = Record<string, unknown>

export interface PageLocation {
  /** Without a name the shown page is meant. */
  name?: RouteName
  /** Those that the path doesn't name reach the page as they are: records and lists are welcome. */
  params?: Params
  query?: LocationQueryRaw
}

/**
 * Picks the parameters that a path names. A required one that the caller leaves out comes from
 * `current`; `missing` are those that nobody gave.
 */
export function pathParams(path: string, given: Params, current: Params = {}) {
  const known: Record<string, string> = {}
  const missing: string[] = []
  for (const [, name = '', optional] of path.matchAll(/:(\w+)(\?)?/g)) {
    const value = name in given || optional ? given[name] : current[name]
    if (value != null && value !== '') known[name] = String(value)
    else if (!optional) missing.push(name)
  }
  return { known, missing: missing.length ? missing : undefined }
}

function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false
  const keys = Object.keys(one)
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => isSame((one as Params)[key], (other as Params)[key]))
  )
}

export const isSameLocation = (one: RouteLocationNormalized, other: RouteLocationNormalized) =>
  one.name === other.name && isSame(one.params, other.params) && isSame(one.query, other.query)
