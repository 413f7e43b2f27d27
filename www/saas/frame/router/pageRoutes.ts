import type { Component } from 'vue'
import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'

type Inputs = Record<string, unknown>

/** Of a parameter and a query field of one name, the later wins. */
type InputMode = 'query' | 'params, query' | 'query, params'

export interface PageRoute<Name extends string = string> {
  path: string
  /** The document's title. */
  title?: string
  /** `() => import('./transfers/TransferReceipt.vue')`; a route that leads on needs none. */
  page?: () => Promise<unknown>
  /** The route whose page shows this one inside itself. */
  parent?: Name
  /** Keeps the page while others are shown; keptPages.ts tells until when. */
  keepAlive?: true
  /** Where the page's properties come from, if not from the parameters alone. */
  props?: InputMode | ((route: RouteLocationNormalized) => Inputs)
  /** The path to go on to, with the parameters of this one. */
  redirect?: string
}

export type PageTable = Record<string, PageRoute>

/** Checks a route table and keeps its names and paths as types. */
export const definePages = <const Pages extends PageTable>(
  pages: Pages & Record<keyof Pages, PageRoute<keyof Pages & string>>,
): Pages => pages

const nothing = async () => ({ default: {} })

function inputsOf(to: RouteLocationNormalized, props: PageRoute['props']): Inputs {
  if (typeof props === 'function') return props(to)
  if (props === 'query') return to.query
  if (props === 'params, query') return { ...to.params, ...to.query }
  return { ...(props && to.query), ...to.params }
}

/** Puts parameters into a path; one that is missing goes with its slash. */
export const fillPath = (path: string, params: Inputs) =>
  path.replace(/\/:(\w+)\??/g, (_, name: string) =>
    params[name] ? `/${encodeURIComponent(String(params[name]))}` : '',
  )

function toRecord(name: string, route: PageRoute) {
  const { path, title, keepAlive, page = nothing, props, redirect } = route
  let declared: string[] = []
  return {
    name,
    path,
    children: [] as RouteRecordRaw[],
    meta: { title, keepAlive },
    redirect:
      redirect && ((to: RouteLocationNormalized) => ({ path: fillPath(redirect, to.params) })),
    component: async () => {
      const { default: component } = (await page()) as { default: Component & { props?: object } }
      const { props: known = {} } = component
      declared = Array.isArray(known) ? known : Object.keys(known)
      return component
    },
    // What a page doesn't declare would land on its root element: an address could set its markup.
    props: (to: RouteLocationNormalized) =>
      Object.fromEntries(
        Object.entries(inputsOf(to, props)).filter(([input]) => declared.includes(input)),
      ),
  }
}

/** The table as the router wants it: every page inside its parent, which stands before it. */
export function toRecords(pages: PageTable): RouteRecordRaw[] {
  const records: Record<string, ReturnType<typeof toRecord>> = {}
  const top: RouteRecordRaw[] = []
  for (const [name, route] of Object.entries(pages)) {
    const record = (records[name] = toRecord(name, route))
    const siblings = route.parent ? records[route.parent]!.children : top
    siblings.push(record as RouteRecordRaw)
  }
  return top
}
