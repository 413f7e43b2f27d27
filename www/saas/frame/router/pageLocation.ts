import type { LocationQueryRaw, RouteLocationNormalized } from 'vue-router'
import type { allPages, RouteName } from '@saas/allPages'

export type Params = Record<string, unknown>

type Parameter<Part extends string> = Part extends `:${infer Name}?`
  ? { [key in Name]?: unknown }
  : Part extends `:${infer Name}`
    ? { [key in Name]: unknown }
    : unknown

/** What a path asks for: `/order/:id/edit/:step?` makes `{ id: unknown; step?: unknown }`. */
type PathParams<Path extends string> = Path extends `${infer Part}/${infer Rest}`
  ? Parameter<Part> & PathParams<Rest>
  : Parameter<Path>

type ParamsOf<Name extends RouteName> = PathParams<(typeof allPages)[Name]['path']>

/**
 * A page by its name, with the parameters of its path. Further ones reach the page as they are:
 * records and lists are welcome. Without a name the shown page is meant.
 */
export type PageLocation<Name extends RouteName = RouteName> = {
  name?: Name
  query?: LocationQueryRaw
} & (object extends ParamsOf<Name>
  ? { params?: Params & ParamsOf<Name> }
  : { params: Params & ParamsOf<Name> })

/**
 * Picks the parameters that a path names. A required one that the caller leaves out comes from
 * `current`; `missing` are those that nobody gave. An optional one behind a gap stays out of the path:
 * read from there, it would be taken for the one before it.
 */
export function pathParams(path: string, given: Params, current: Params = {}) {
  const known: Record<string, string> = {}
  const missing: string[] = []
  let hasGap = false
  for (const [, name = '', optional] of path.matchAll(/:(\w+)(\?)?/g)) {
    const value = name in given || optional ? given[name] : current[name]
    if (value != null && value !== '' && !(optional && hasGap)) known[name] = String(value)
    else if (optional) hasGap = true
    else missing.push(name)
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
